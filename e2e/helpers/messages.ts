import type { Page } from '@playwright/test';
import { expect } from './app';

/** A message has come and gone; the press that led to it is then over, and the next one counts. */
export async function expectMessage(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible();
  await expect(page.getByText(text)).toBeHidden();
}
