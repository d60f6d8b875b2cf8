import type { Page } from '@playwright/test';
import { expect } from './app';

/**
 * Waits for a toast and runs the clock until it is hidden, so that a later one with the same text is not mistaken for it.
 * Needs `page.clock.install()`.
 */
export async function expectMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await page.clock.runFor(3000);
  await expect(page.getByText(text)).toBeHidden();
}
