import type { Page } from '@playwright/test';
import type { LiveDraft } from '#/pages/broadcast/create/liveForm';
import { type App, expect } from './app';
import { press } from './touch';

/** The IDs of the sample login's own lives. */
export const OWN = { giftNotice: 3008, shopNotice: 3009, shopReplay: 3010, giftReplay: 3011 };

/** The draft of a notice, complete but for its time and the choice of who may comment. */
export const DRAFT: LiveDraft = {
  createTime: 1_700_000_000,
  category: 4,
  isGiftLive: true,
  theme: '週日讀書會',
  imageUrl: 'http://127.0.0.1/cover.jpg',
  categoryId: 2,
  kind: 2,
  sitemIds: '',
  isPredict: 1,
  predictTime: null,
};

export const camera = (page: Page) => page.getByLabel('攝像頭畫面');

export const pushed = (page: Page) => page.evaluate(async () => (await globalThis.workbench.services()).pushRecord);

export async function waitForCamera(page: Page) {
  await expect.poll(() => camera(page).evaluate(({ videoWidth }: HTMLVideoElement) => videoWidth)).toBeGreaterThan(0);
}

export async function goOnAir(page: Page) {
  await waitForCamera(page);
  await press(page, '開始直播');
  await expect(page.getByRole('button', { name: '對話' })).toBeVisible();
}

export async function openRoom(app: App, page: Page, kind: 'shop' | 'gift') {
  if (kind === 'shop') await app.open('livePusher', { liveId: String(OWN.shopNotice) });
  else await app.open('livePusherGift', { liveId: OWN.giftNotice });
  await waitForCamera(page);
}

/** Presses a button in a dialog and waits until the dialog has closed. */
export async function reply(page: Page, question: string, button: string) {
  const dialog = page.getByRole('dialog').filter({ hasText: question });
  await dialog.getByRole('button', { name: button }).click();
  await expect(dialog).toBeHidden();
}

export async function choose(page: Page, row: string, option: string) {
  await page.getByRole('button', { name: row }).click();
  await page.getByRole('option', { name: option, exact: true }).click();
  await expect(page.getByRole('option', { name: option, exact: true, selected: true })).toBeVisible();
  await press(page, '確定');
  await expect(page.getByRole('button', { name: row })).toContainText(option);
}
