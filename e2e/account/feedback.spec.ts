import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';

test('a feedback is sent once it is complete, and its reply can be read', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  const submit = () => page.getByRole('button', { name: '提交' }).click();
  await app.signIn();
  await app.open('FeedbackPage');
  await submit();
  await expect(page.getByText('請輸入反饋內容', { exact: true })).toBeVisible();
  await page.getByLabel('反饋內容').fill('  頁面上的\n字太小  ');
  await submit();
  await expect(page.getByText('請輸入聯繫方式')).toBeVisible();
  await page.getByLabel('聯繫方式').fill('me@kestro.example');

  sandbox.answer('/UserHandler/CreateFeedback', { Code: 1001 });
  await submit();
  await expect(page.getByText('參數錯誤')).toBeVisible();
  await expect(page.getByLabel('聯繫方式')).toHaveValue('me@kestro.example');
  // The service stores the feedback, but its answer is lost.
  sandbox.answer('/UserHandler/CreateFeedback', ({ usual }) => usual().then(() => ''), { status: 502 });
  await submit();
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  expect(user.feedbacks[0]).toMatchObject({ Content: '  頁面上的\n字太小  ', Phone: 'me@kestro.example' });

  await app.open('FeedbackPage');
  await page.getByRole('button', { name: '我的反饋' }).click();
  const row = page.getByRole('button', { name: '字太小' });
  await expect(row).toContainText('等待工作人員處理');
  await expect(row.getByRole('img', { name: '未讀' })).toBeVisible();

  Object.assign(user.feedbacks[0]!, {
    Extra: JSON.stringify({ reply: '設置裡可以放大' }),
    CreatedAt: '2026-03-01T04:05:06Z',
    ReplyAt: '2026-03-02T04:05:06Z',
  });
  await row.click();
  await expect(page.getByText('联系方式：me@kestro.example')).toBeVisible();
  await expect(page.getByText('提交时间：2026-03-01 12:05:06')).toBeVisible();
  await expect(page.getByText('客服回復', { exact: true })).toBeVisible();
  await expect(page.getByText('回复时间：2026-03-02 12:05:06')).toBeVisible();

  await page.getByRole('button', { name: '返回' }).click();
  await expect(row).toContainText('客服回復：設置裡可以放大');
  await expect(row.getByRole('img', { name: '已讀' })).toBeVisible();
});

test('a feedback is sent once, however often the button is pressed', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('FeedbackPage');
  await page.getByLabel('反饋內容').fill('頁面上的字太小');
  await page.getByLabel('聯繫方式').fill('me@kestro.example');
  const answer = holdAnswers(sandbox, '/UserHandler/CreateFeedback');
  const requests = () => sandbox.requests('/UserHandler/CreateFeedback').length;
  await page.clock.install();
  for (let presses = 0; presses < 3; presses++) {
    // `click` would wait until the loading toast no longer covers the button.
    await page.getByRole('button', { name: '提交' }).dispatchEvent('click');
    await page.clock.runFor(300);
    await expect.poll(requests).toBe(1);
  }
  answer();
  await expect(page.getByText('提交成功')).toBeVisible();
  expect(requests()).toBe(1);
});

test('a reply that cannot be read counts as none', async ({ app, page, sandbox }) => {
  const [entry] = sandbox.world.users[0]!.feedbacks;
  sandbox.world.users[0]!.feedbacks = ['{', '[]', '{"reply":""}', '{"reply":{}}'].map((Extra, ID) => ({
    ...entry!,
    ID,
    Extra,
  }));
  await app.signIn();
  await app.open('FeedbackList');
  await expect(page.getByText('客服回復：等待工作人員處理')).toHaveCount(4);
});
