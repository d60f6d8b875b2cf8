import type { Page } from '@playwright/test';
import { type App, expect } from './app';

/** The time for which the app waits until the services have recorded a payment, or show that there was none. */
const BOOKING_TIME = 3000;

async function answer(page: Page, name: string, vendor: string) {
  const cashier = page.locator(`iframe[title="${vendor}/pay"]`);
  await cashier.contentFrame().getByRole('button', { name }).click();
  await expect(cashier).toHaveCount(0);
}

/** Pays in the simulated payment app. Needs `page.clock.install()`, as `giveUpPayment` does. */
export async function confirmPayment(app: App, page: Page, vendor = 'wechat') {
  await answer(page, '確認支付', vendor);
  await app.letTimePass(BOOKING_TIME);
}

/** Leaves the simulated payment app without paying. */
export async function giveUpPayment(app: App, page: Page, vendor = 'wechat') {
  await answer(page, '放棄支付', vendor);
  await expect(page.getByText('沒有完成支付')).toBeVisible();
  await app.letTimePass(BOOKING_TIME);
}
