import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { centreOf } from '../helpers/touch';

async function dragLeft(page: Page, [x, y]: [number, number], distance: number) {
  await page.mouse.move(x, y);
  await page.mouse.down();
  // A hand is never quite level.
  await page.mouse.move(x - distance, y + 3, { steps: 8 });
  await page.mouse.up();
}

test('the mouse drags rows and pages like a finger, without opening anything', async ({ app, page }) => {
  await page.clock.install();
  await app.signIn();
  await page.getByRole('tab', { name: '我的' }).click();
  const episodes = page.getByRole('button', { name: /第\d集/ });
  await episodes.first().click({ trial: true });
  await dragLeft(page, await centreOf(episodes.nth(1)), 150);
  await expect(episodes.first()).not.toBeInViewport({ ratio: 0.9 });
  await app.letTimePass();
  expect(await app.routeName()).toBe('HomeMy');

  await page.getByRole('tab', { name: '放映廳' }).click();
  const card = page.getByRole('group', { name: '正在熱播' }).getByRole('button', { name: '潮汐之間' });
  await card.click({ trial: true });
  const [, y] = await centreOf(card);
  // From the page's right edge, so far that the page turns however slow the drag is.
  await dragLeft(page, [330, y], 300);
  await expect(page.getByRole('tab', { name: '電影' })).toHaveAttribute('aria-selected', 'true');
  await app.letTimePass();
  expect(await app.routeName()).toBe('HomeHall');
});
