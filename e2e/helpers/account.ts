import type { Page } from '@playwright/test';
import { signIn } from '../../sandbox/account/login';
import type { Sandbox } from '../../sandbox/server';
import { type App, expect } from './app';
import { press } from './touch';

/** Signs the sample user in on another device. The app hears of it when it comes to the front and asks for notices. */
export async function signInElsewhere(app: App, sandbox: Sandbox) {
  signIn(sandbox.world.users[0]!);
  await app.setActive(false);
  await app.setActive(true);
}

/** Waits until the QR scanner is open, and simulates that it has read a code with this text. */
export async function showCode(app: App, page: Page, text: string) {
  await expect.poll(() => app.routeName()).toBe('scanQR');
  await page.evaluate((code) => {
    const { callback } = globalThis.workbench.route()?.params as { callback: (text: string) => void };
    callback(code);
    // The real scanner also closes after a code.
    window.dispatchEvent(new Event('backkey'));
  }, text);
}

export async function chooseHongKong(page: Page) {
  await press(page, '選擇地區');
  await page.getByPlaceholder('請輸入關鍵字或區號').fill('xianggang');
  await press(page, '搜索');
  // Waits until the list is filtered.
  await expect(page.getByRole('button', { name: /\+\d+$/ })).toHaveCount(1);
  await page.getByRole('button', { name: '香港（中國）' }).click();
}
