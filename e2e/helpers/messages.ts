import type { Page } from '@playwright/test';
import { expect } from './app';

/**
 * Waits until a message has appeared and disappeared. The press that caused it is then finished, and the next one is
 * accepted.
 */
export async function expectMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await expect(page.getByText(text)).toBeHidden();
}
