import type { Page } from '@playwright/test';
import { expect } from './app';

/** Waits until a message has appeared and disappeared, for a test that expects the same text again. */
export async function expectMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await expect(page.getByText(text)).toBeHidden();
}
