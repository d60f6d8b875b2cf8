import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { type App, expect } from './app';
import { OWN } from './broadcast';
import { press } from './touch';

export const LIVES = {
  shop: 3001,
  gift: 3002,
  notice: 3003,
  shopReplay: 3004,
  giftReplay: 3005,
  giftNotice: 3006,
  ownReplay: OWN.shopReplay,
};

export const CHAT_PROMPT = '跟主播聊點啥';

export const liveOf = (sandbox: Sandbox, id: number) => sandbox.world.lives.find((live) => live.id === id)!;

export const danmu = (page: Page) => page.getByRole('log', { name: '彈幕' });

export async function enterRoom(app: App, page: Page, kind: 'shop' | 'gift') {
  await app.open(kind === 'shop' ? 'livePlayer' : 'livePlayerGift', { id: LIVES[kind] });
  await expect(danmu(page)).toContainText('欢迎来到');
}

export async function say(page: Page, text: string) {
  await press(page, CHAT_PROMPT);
  await page.getByPlaceholder(CHAT_PROMPT).fill(text);
  await page.getByPlaceholder(CHAT_PROMPT).press('Enter');
}

/** Enables gifts, which the released app disables, by changing the code that the page loads, minified (`!1`) or not. */
export const switchGiftsOn = (page: Page) =>
  page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace(/(isContains"?: ?)(false|!1)/, '$1true') });
  });
