import type { Page } from '@playwright/test';
import { expect } from './app';

/**
 * Waits for a message and lets its time pass, for a test that expects the same text again. Needs `page.clock.install()`.
 */
export async function expectMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await page.clock.runFor(3000);
  await expect(page.getByText(text)).toBeHidden();
}
