import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

/** Matches the name of a chart that shows a figure for each of these days. */
const chartOf = (days: number) => new RegExp(`^展現量 \\d+(、\\d+){${days - 1}}；`);

test('a published item becomes an NFT through the hidden page', async ({ app, page, sandbox }) => {
  await app.signIn();
  const { ID } = sandbox.world.items.find(({ UserID }) => UserID === sandbox.world.users[0]?.info.ID)!;
  const isMade = await page.evaluate(async (id) => {
    const { mintNft } = await globalThis.workbench.services();
    return mintNft({ id, type: 'news', data: {} });
  }, ID);
  expect(isMade).toBe(true);
  expect(sandbox.requests('/Item/ItemHandler/CreateItemNft')[0]?.body).toMatchObject({ ItemId: ID });
});

test('the current scope is selected, and a tap on another one reports it to the caller', async ({ app, page }) => {
  await app.signIn();
  const chosen = page.evaluate(
    () => new Promise((onConfirm) => globalThis.workbench.push('chooseShareScope', { type: 3, onConfirm })),
  );
  await expect(page.getByRole('radio', { checked: true })).toHaveText('好友相互關註好友可見');
  await page.getByRole('radio', { name: '粉絲' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  expect(await chosen).toMatchObject({ label: '粉絲' });
});

test('the figures of a chosen range replace the old ones', async ({ app, page, sandbox }) => {
  await page.clock.setSystemTime('2026-05-20T12:00+08:00');
  await app.signIn();
  await app.open('dataAssistant');
  const views = page.getByRole('img', { name: /^展現量/ });
  await expect(views).toHaveAttribute('aria-label', chartOf(7));
  await page.getByRole('button', { name: '近7天' }).click();
  await page.getByRole('radio', { name: '近30天' }).click();
  await expect(views).toHaveAttribute('aria-label', chartOf(30));
  const [week, month] = sandbox.requests('/UserHandler/DataCenter').map(({ body }) => body as { DayEnd: string });
  expect(month?.DayEnd).toBe(week?.DayEnd);

  sandbox.answer('/UserHandler/DataCenter', {}, { status: 503 });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('button', { name: '近30天' }).click();
  await page.getByRole('radio', { name: '近7天' }).click();
  await expect(page.getByText('加載失敗，請稍後再試')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: '近30天' })).toBeVisible();

  sandbox.answer('/UserHandler/DataCenter', ({ usual }) => usual());
  await page.getByRole('button', { name: '近30天' }).click();
  await expect(page.getByRole('radio', { name: '近30天' })).toBeChecked();
  await page.getByRole('radio', { name: '自定義時間' }).click();
  await page.getByRole('option', { name: '22日' }).click();
  await expect(page.getByRole('radio', { name: '開始時間' })).toHaveText('2026-04-22');
  await press(page, '確定');
  await expect(page.getByRole('button', { name: '2026-04-22~2026-05-19' })).toBeVisible();
  await expect(views).toHaveAttribute('aria-label', chartOf(28));

  await page.getByRole('switch', { name: '展現量', exact: true }).click();
  await expect(views).toHaveCount(0);
  await page.getByRole('tab', { name: '粉絲' }).click();
  await expect(page.getByText('昨日總粉絲數')).toBeInViewport();
});

test('the credit score leads to a record of its changes and their reasons', async ({ app, page }) => {
  await app.signIn();
  await app.open('creativeRights');
  await press(page, '信用分');
  await press(page, '記錄');
  await expect(page.getByText('連續10天無違規')).toBeVisible();
  await expect(page.getByText('-20', { exact: true })).toBeVisible();
});
