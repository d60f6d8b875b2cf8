import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { scrollTo } from '../helpers/news';

const PACKETS = 'GET /c/deduction/list';
const COINS = 'GET /c/pollens';
const createdAt = '2026-12-20T08:30:05+08:00';

/** Records with descending IDs, starting at `first`. */
const records = <Entry extends object>(first: number, count: number, entry: Entry) =>
  Array.from({ length: count }, (_, index) => ({ id: first - index, createdAt, ...entry }));

test.beforeEach(({ app }) => app.signIn());

test('the cash red packet shows its totals, and the records of each kind in pages', async ({ app, page, sandbox }) => {
  const gift = { type: 5, change: 100, amount: 1050 };
  const order = { type: 11, change: -300, amount: 300 };
  const totals = { consumableDeduction: 0, totalDeduction: 5000, lockedDeduction: 1200 };
  sandbox.answer('GET /c/deduction/details', { ...totals, earnList: records(50, 10, gift), payList: [] });
  // The first page takes its ten records from `earnList`, so this call adds none.
  sandbox.answer(PACKETS, ({ query }) => (query.pageNo === '1' ? [] : records(40, 3, gift)));
  const asked = () => sandbox.requests(PACKETS).map(({ query }) => query);

  await app.open('userDeduction');
  for (const text of ['HK$0.00', 'HK$50', 'HK$38', 'HK$12', '其他', '2026/12/20 08:30:05', '+HK$10.5']) {
    await expect(page.getByText(text, { exact: true }).first()).toBeVisible();
  }
  await scrollTo(page, page.getByText('沒有更多了'));
  expect(asked()).toEqual([
    { pageNo: '1', pageSize: '10', minId: '41', type: '1' },
    { pageNo: '2', pageSize: '10', minId: '41', type: '1' },
  ]);

  // The response for a tab that the user has left arrives last.
  const release = holdAnswers(sandbox, PACKETS);
  await page.getByRole('tab', { name: '支出' }).click();
  await expect.poll(() => asked().length).toBe(3);
  sandbox.answer(PACKETS, records(50, 2, gift));
  await page.getByRole('tab', { name: '收入' }).click();
  await expect(page.getByText('+HK$10.5').first()).toBeVisible();
  await page.clock.install();
  release();
  await app.letTimePass();
  await expect(page.getByText('訂單抵扣')).toHaveCount(0);

  sandbox.answer(PACKETS, records(9, 1, order));
  await page.getByRole('tab', { name: '支出' }).click();
  await expect(page.getByText('訂單抵扣')).toBeVisible();
  await expect(page.getByText('-HK$3', { exact: true })).toBeVisible();
  await expect(page.getByText('其他')).toBeHidden();
  expect(asked()[2]).toMatchObject({ minId: '1', type: '0' });

  await page.getByRole('button', { name: '立即使用' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeShop');
});

test('reward coins name their reasons, and pages go on from the last record', async ({ app, page, sandbox }) => {
  const coins = { consumable: 77, total: 120.3, locked: 20.1 };
  sandbox.answer('GET /c/home/pollen', { ...coins, list: records(50, 4, { kind: 'sign', change: 25 }) });
  sandbox.answer(COINS, ({ query }) =>
    query.pageNo === '1' ? records(40, 10, { kind: 'new', change: -8 }) : records(20, 1, { kind: 'sign', change: 0 }),
  );
  await app.open('userPollen');
  await expect(page.getByText('100.2', { exact: true })).toBeVisible();
  await expect(page.getByText('每日簽到').first()).toBeVisible();
  await expect(page.getByText('+25').first()).toHaveCSS('color', 'rgb(254, 0, 50)');
  await expect(page.getByText('-8').first()).toHaveCSS('color', 'rgb(20, 17, 21)');
  await expect(page.getByText('其他').first()).toBeVisible();
  await scrollTo(page, page.getByText('沒有更多了'));
  expect(sandbox.requests(COINS).map(({ query }) => query)).toEqual([
    { pageNo: '1', pageSize: '10', minId: '47' },
    { pageNo: '2', pageSize: '10', minId: '31' },
  ]);

  sandbox.answer('GET /c/home/pollen', coins);
  sandbox.answer(COINS, []);
  await app.pressBack();
  await app.open('userPollen');
  await expect(page.getByText('空空如也')).toBeVisible();
  expect(sandbox.requests(COINS).at(-1)?.query.minId).toBe('');
});

test('all fans are listed without further pages', async ({ app, page, sandbox }) => {
  const list = Array.from({ length: 60 }, (_, index) => ({
    name: index ? `粉絲${index}` : '名字很長很長的粉絲'.repeat(6),
    avatarUrl: '',
    numInvited: index,
    new: index === 1,
  }));
  sandbox.answer('GET /c/home/fan', { direct: 60, newFans: 0, list });
  await app.open('userFans');
  // A long name leaves room for the number of friends.
  await expect(page.getByText('共邀請了0個好友')).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('新', { exact: true })).toHaveCount(1);
  await scrollTo(page, page.getByText('粉絲59'));
  await expect(page.getByText('沒有更多了')).toBeHidden();
});
