import type { Page } from '@playwright/test';
import { type App, expect } from './app';

/** Milliseconds that the app gives the services to record a payment. */
const BOOKING_TIME = 3000;

/** The simulated payment app. */
export const cashier = (page: Page, vendor = 'wechat') => page.frameLocator(`iframe[title="${vendor}/pay"]`);

async function answer(page: Page, name: string, vendor: string) {
  await cashier(page, vendor).getByRole('button', { name }).click();
  await expect(cashier(page, vendor).owner()).toHaveCount(0);
}

/** Pays in the payment app. Needs `page.clock.install()`, as `giveUpPayment` does. */
export async function confirmPayment(app: App, page: Page, vendor = 'wechat') {
  await answer(page, '確認支付', vendor);
  await app.letTimePass(BOOKING_TIME);
}

export async function giveUpPayment(app: App, page: Page, vendor = 'wechat') {
  await answer(page, '放棄支付', vendor);
  await expect(page.getByText('沒有完成支付')).toBeVisible();
  await app.letTimePass(BOOKING_TIME);
}
