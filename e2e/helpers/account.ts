import type { Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { type App, expect } from './app';

/** Simulates a login on another device, which signs the app out. */
export async function signInElsewhere(app: App, sandbox: Sandbox) {
  sandbox.answer('/UserHandler/GetUserMessageStat', { Code: 20202, Msg: '您的帳號在另一地點登錄' });
  await app.setActive(false);
  await app.setActive(true);
}

/** Waits until the QR scanner is open, and simulates that it has read a code with this text. */
export async function showCode(app: App, page: Page, text: string) {
  await expect.poll(() => app.routeName()).toBe('scanQR');
  await page.evaluate((code) => {
    const { callback } = globalThis.workbench.route()?.params as { callback: (text: string) => void };
    callback(code);
    window.dispatchEvent(new Event('backkey'));
  }, text);
}
