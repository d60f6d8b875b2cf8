import { expect, test } from '../helpers/app';
import { drag } from '../helpers/touch';

test.beforeEach(({ app }) => app.open('kit', { section: 'Lists' }));

test('a list loads its pages as one scrolls and begins again when it is pulled down', async ({ page }) => {
  const pages = page.getByRole('status');
  await expect(page.getByText('第 10 行')).toBeAttached();
  await expect(pages).toHaveText('pages 1');
  for (const row of [10, 20, 25]) await page.getByText(`第 ${row} 行`).scrollIntoViewIfNeeded();
  await expect(pages).toHaveText('pages 1 2 3');
  await expect(page.getByText('沒有更多了')).toBeVisible();

  await page.getByText('第 1 行').scrollIntoViewIfNeeded();
  await drag(page, [200, 260], [200, 330]);
  await expect(pages).toHaveText('pages 1 2 3');
  await drag(page, [200, 260], [200, 500]);
  // After the list was scrolled, it preloads one page.
  await expect(pages).toHaveText('pages 1 2 3 1 2');
  await expect(page.getByText('第 20 行')).toBeAttached();
  await expect(page.getByText('第 21 行')).not.toBeAttached();
});

test('of 2,000 rows only those near the screen are in the page, and the sticky heading stays', async ({ page }) => {
  await page.getByRole('tab', { name: 'FlatList', exact: true }).tap();
  for (let row = 15; row <= 120; row += 15) await page.getByText(`第 ${row} 行`).scrollIntoViewIfNeeded();
  expect(await page.getByText(/^第 \d+ 行/).count()).toBeLessThan(70);
  await expect(page.getByText('這一行留在頂端')).toBeInViewport();
  await expect(page.getByText('這一行會捲走')).not.toBeInViewport();
});

test('a row that was changed in place is drawn again with new extraData', async ({ page }) => {
  await page.getByRole('tab', { name: 'extraData' }).tap();
  await page.getByRole('button', { name: 'change' }).tap();
  await expect(page.getByText('第 2 行')).toBeVisible();
});

test('a jump into a long list finds rows, which follow the scrolling back exactly', async ({ page }) => {
  await page.getByRole('tab', { name: 'FlatList', exact: true }).tap();
  await page.getByText('第 3 行').hover();
  const places = await page.evaluateHandle(() => {
    const tops = new Set<number>();
    requestAnimationFrame(function look() {
      const rows = [...document.querySelectorAll('[data-testid=list-spacer] ~ div')];
      const row = rows.find((one) => one.textContent.startsWith('第 1001 行'));
      if (row) tops.add(row.getBoundingClientRect().top);
      requestAnimationFrame(look);
    });
    return tops;
  });
  await page.mouse.wheel(0, 100_000);
  const rows = page.getByText(/^第 \d{3,} 行/);
  await expect(rows.nth(30)).toBeAttached();
  // Rows above the visible ones render late, with other heights than estimated. The visible rows must not move.
  const tops = await places.evaluate((all) => [...all]);
  expect(tops).not.toEqual([]);
  expect(Math.max(...tops) - Math.min(...tops)).toBeLessThan(2);

  // Each turn of the wheel renders rows above, and replaces their estimated heights.
  for (let turns = 0; turns < 15; turns += 1) {
    const row = page.getByText(
      await rows.evaluateAll((all) => all.find((one) => one.getBoundingClientRect().top > 200)!.textContent),
    );
    const top = async () => (await row.boundingBox())!.y;
    const before = await top();
    await page.mouse.wheel(0, -300);
    await expect.poll(async () => Math.abs((await top()) - before - 300)).toBeLessThan(2);
  }
});
