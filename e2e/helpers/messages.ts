import type { Page } from '@playwright/test';
import { expect } from './app';

/** Waits until a message has appeared and disappeared. Only then does the app accept the next press. */
export async function expectMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await expect(page.getByText(text)).toBeHidden();
}
