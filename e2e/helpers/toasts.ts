import type { Page } from '@playwright/test';
import { expect } from './app';

/**
 * Waits for a toast and runs the clock until it is hidden, so that a later one with the same text is not mistaken for it.
 * Needs `page.clock.install()`.
 */
export async function expectToast(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await page.clock.runFor(3000);
  await expect(page.getByText(text)).toBeHidden();
}

/** Checks that a toast is not visible now. `toBeHidden` would wait until the toast has disappeared by itself. */
export async function expectNoToast(page: Page, text: string | RegExp) {
  expect(await page.getByText(text).count()).toBe(0);
}
