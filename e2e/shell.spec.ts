import { expect, test } from './app';

test('starts on the first of five tabs and leads to the sign-in for a private screen', async ({ app, page }) => {
  for (const tab of ['首頁', '短視頻', '放映廳', 'MALL', '我的'])
    await expect(page.getByRole('tab', { name: tab })).toBeVisible();
  await expect(page.getByRole('tab', { name: '首頁' })).toHaveAttribute('aria-selected', 'true');
  await app.open('Cloud');
  await expect.poll(() => app.routeName()).toBe('Login');
});
