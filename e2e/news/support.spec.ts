import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

const REPORT = '/UserHandler/UserReport';

const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();

test.beforeEach(({ app }) => app.signIn());

test('a report needs a kind and a reason of that kind, and goes out once', async ({ app, page, sandbox }) => {
  await app.open('reportContent', { ID: 1001 });
  await press(page, '提交');
  await expect(page.getByText('請補充舉報信息')).toBeVisible();
  await expect(page.getByText('請選擇舉報理由')).toBeVisible();
  await expect(page.getByRole('radio')).toHaveText(['色情低俗', '違法違規', '不實信息', '侵犯權益']);
  await choose(page, '違法違規');
  await choose(page, '賭博詐騙');
  await choose(page, '不實信息');
  await expect(page.getByText(/^請選擇/)).toBeHidden();
  await press(page, '提交');
  await expect(page.getByText('請選擇具體原因')).toBeVisible();
  await choose(page, '標題黨');
  await expect(page.getByText('請選擇具體原因')).toBeHidden();
  await page.getByRole('button', { name: '提交' }).dblclick({ delay: 150 });
  await expect.poll(() => app.routeName()).not.toBe('reportContent');
  expect(bodiesOf(sandbox, REPORT)).toEqual([{ ItemID: 1001, ReportTypeID: 8, Extra: '{}' }]);
});

test('a refused report keeps its description and pictures for the next try', async ({ app, page, sandbox }) => {
  await app.open('reportContent', { ID: 1001 });
  await choose(page, '侵犯權益');
  await choose(page, '抄襲搬運');
  await page.getByPlaceholder('請描述妳遇到的問題').fill('抄'.repeat(201));
  await expect(page.getByText('200/200')).toBeVisible();
  await press(page, '證明材料');
  const dialog = page.waitForEvent('filechooser');
  await page.getByText('相冊').click();
  await (await dialog).setFiles(['src/assets/app/icon.png']);
  // A trial click waits until the picture is uploaded and the loading toast gone.
  await page.getByRole('button', { name: '圖片 1', exact: true }).click({ trial: true });

  sandbox.answer(REPORT, { Code: 1001, Msg: '請稍後再試' });
  await press(page, '提交');
  await expect(page.getByText('請稍後再試')).toBeVisible();
  sandbox.answer(REPORT, ({ usual }) => usual());
  await press(page, '提交');
  await expect(page.getByText('舉報成功！')).toBeVisible();
  const { Extra } = sandbox.requests(REPORT)[1]!.body as { Extra: string };
  expect(JSON.parse(Extra)).toEqual({ description: '抄'.repeat(200), resources: [expect.stringContaining('images/')] });
});

test('the questions open from the report form and by their own route', async ({ app, page }) => {
  const question = page.locator('iframe').contentFrame().getByText('舉報之後多久會有結果？');
  await app.open('reportContent', { ID: 1001 });
  await press(page, '常見問題');
  await expect(question).toBeVisible();
  await app.start();
  await app.open('questionAndAnswer');
  await expect(question).toBeVisible();
});
