import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { CREATE_COMMENT, GET_COMMENTS, LIKE_COMMENT, rowOf, setComments } from '../helpers/comments';
import { gate, holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

const VIDEO = { TargetType: 6, TargetID: 3001 };
const EPISODE = { TargetType: 5, TargetID: 1, VideoID: 1001 };

const sheetOf = (page: Page) => page.getByRole('dialog', { name: '評論' });

async function openSheet(page: Page) {
  await press(page, 'in a panel');
  await expect(rowOf(page, '第1樓')).toBeVisible();
}

test.beforeEach(({ app }) => app.open('kit', { section: 'Comments' }));

test('comments and replies load once, page by page, however often the sheet opens', async ({ app, page, sandbox }) => {
  const [first] = setComments(sandbox, VIDEO, 12, 7);
  await openSheet(page);
  await press(page, '展开7条回复');
  await expect(page.getByText(/第\d答/)).toHaveCount(5);
  // Whether the replies have finished their opening animation, which moves the button.
  const isUnfolded = (button: Element) =>
    button.getBoundingClientRect().bottom <= button.closest('[role=article]')!.getBoundingClientRect().bottom;
  await expect.poll(() => page.getByRole('button', { name: '展開更多' }).evaluate(isUnfolded)).toBe(true);
  await press(page, '展開更多');
  await expect(page.getByText(/第\d答/)).toHaveCount(7);
  await expect(page.getByText('展開更多')).toBeHidden();
  await press(page, '收起');
  await page.getByText('第10樓').scrollIntoViewIfNeeded();
  await expect(page.getByText('第12樓')).toBeAttached();

  await app.pressBack();
  await expect(sheetOf(page)).toBeHidden();
  expect(await app.routeName()).toBe('kit');
  await openSheet(page);
  await press(page, '展开7条回复');
  await expect(page.getByText(/第\d答/)).toHaveCount(7);

  const comments = { Condition: VIDEO, Limit: 10 };
  const replies = { Condition: { ...VIDEO, CommentID: first!.ID }, ShowChildren: true, Limit: 5 };
  const asked = bodiesOf(sandbox, GET_COMMENTS);
  expect(asked).toHaveLength(4);
  expect(asked).toEqual(
    expect.arrayContaining([
      { ...comments, Offset: 1 },
      { ...comments, Offset: 2 },
      { ...replies, Offset: 1 },
      { ...replies, Offset: 2 },
    ]),
  );
});

test('a comment, a reply and a reply to a reply each go where they belong', async ({ app, page, sandbox }) => {
  const [first, second] = setComments(sandbox, VIDEO, 2, 1);
  const replier = sandbox.world.users[2]!.info;
  const field = sheetOf(page).getByRole('textbox');
  async function send(text: string) {
    await field.fill(text);
    await press(page, '評論');
    await expect(field).toBeHidden();
  }
  await app.signIn();
  await openSheet(page);

  await press(page, '展开1条回复');
  await rowOf(page, '第1答').getByRole('button', { name: '回復' }).tap();
  await expect(field).toHaveAttribute('placeholder', `回复 ${replier.NickName}`);
  await expect(field).toBeFocused();
  await send('答答');
  await expect(rowOf(page, '答答')).toContainText(` 回复 ${replier.NickName}`);

  await rowOf(page, '第2樓').getByRole('button', { name: '回復' }).tap();
  await send('答樓');
  await expect(rowOf(page, '第2樓')).toContainText('展开1条回复');

  await press(page, '我來說兩句');
  await field.fill('新樓');
  sandbox.answer(CREATE_COMMENT, { Code: 1001, Msg: '說得太快了' });
  await press(page, '評論');
  await expect(page.getByText('說得太快了')).toBeVisible();
  await expect(field).toHaveValue('新樓');
  const release = holdAnswers(sandbox, CREATE_COMMENT);
  await press(page, '評論');
  await expect.poll(() => sandbox.requests(CREATE_COMMENT).length).toBe(4);
  // Pressed again before the answer, which must not send the comment twice.
  await press(page, '評論');
  release();
  await expect(page.getByRole('article').first()).toContainText('新樓');
  const totals = await page.evaluate(() => globalThis.workbench.state().microReducer.commentVideoItem);
  expect(totals).toMatchObject({ [VIDEO.TargetID]: 3 });

  expect(bodiesOf(sandbox, CREATE_COMMENT)).toEqual([
    { Comment: { ...VIDEO, Content: '答答', CommentID: first!.ID, ReplyUserID: replier.ID } },
    { Comment: { ...VIDEO, Content: '答樓', CommentID: second!.ID } },
    { Comment: { ...VIDEO, Content: '新樓' } },
    { Comment: { ...VIDEO, Content: '新樓' } },
  ]);

  sandbox.answer(GET_COMMENTS, { Code: 1001, Msg: '服務繁忙' });
  await rowOf(page, '第1答').getByRole('button', { name: '回復' }).tap();
  await send('再答');
  await expect(page.getByText('評論已發佈，列表加載失敗，請稍後再試')).toBeVisible();
});

test('a like shows at once, and goes back when the service refuses it', async ({ app, page, sandbox }) => {
  setComments(sandbox, VIDEO, 1);
  await app.signIn();
  await openSheet(page);
  const refusal = gate();
  sandbox.answer(LIKE_COMMENT, () => refusal.opened.then(() => ({ Code: 1202 })));
  await press(page, '點贊');
  await expect(page.getByRole('button', { name: '取消點贊' })).toHaveText('4');
  refusal.open();
  await expect(page.getByRole('button', { name: /^點贊/ })).toHaveText('3');
});

for (const action of ['點贊', '回復', '評論']) {
  test(`signed out, ${action} closes the sheet and leads to the sign-in`, async ({ app, page, sandbox }) => {
    setComments(sandbox, VIDEO, 1);
    await openSheet(page);
    if (action === '評論') {
      await press(page, '我來說兩句');
      await page.getByRole('textbox').fill('路過');
    }
    await press(page, action);
    await expect.poll(() => app.routeName()).toBe('Login');
    await expect(sheetOf(page)).toBeHidden();
    expect([...sandbox.requests(CREATE_COMMENT), ...sandbox.requests(LIKE_COMMENT)]).toEqual([]);
  });
}

test('a tap while the sheet slides away opens it again', async ({ page, sandbox }) => {
  setComments(sandbox, VIDEO, 1);
  const opener = (await page.getByRole('button', { name: 'in a panel' }).boundingBox())!;
  // Two taps at opposite ends of the button are no double tap.
  const tapAtOpener = (x: number) => page.touchscreen.tap(opener.x + x, opener.y + 10);
  await openSheet(page);
  const browser = await page.context().newCDPSession(page);
  // The first tap hits the backdrop, which closes the sheet. Holds it as soon as it begins to slide away.
  await browser.send('Animation.setPlaybackRate', { playbackRate: 0 });
  await tapAtOpener(10);
  await expect.poll(() => sheetOf(page).evaluate((sheet) => sheet.getAnimations({ subtree: true }).length)).toBe(1);
  await tapAtOpener(opener.width - 10);
  await browser.send('Animation.setPlaybackRate', { playbackRate: 1 });
  await expect(sheetOf(page)).toBeFocused();
  await expect(page.getByRole('button', { name: '我來說兩句' })).toBeInViewport();
});

test('each episode shows its own comments, even if those of the previous one come late', async ({ page, sandbox }) => {
  setComments(sandbox, EPISODE, 3);
  setComments(sandbox, { ...EPISODE, VideoID: 1002 }, 1);
  const release = holdAnswers(sandbox, GET_COMMENTS);
  await press(page, 'next episode');
  await expect.poll(() => sandbox.requests(GET_COMMENTS).length).toBe(1);
  await expect(page.getByText('空空如也')).toBeHidden();

  sandbox.answer(GET_COMMENTS, undefined, { drop: true });
  await press(page, 'next episode');
  await expect(page.getByRole('button', { name: '重試' })).toBeVisible();
  release();
  sandbox.answer(GET_COMMENTS, ({ usual }) => usual());
  await press(page, '重試');
  await expect(page.getByRole('article')).toHaveCount(1);
});

test('open replies show the likes of whoever signs in', async ({ app, page, sandbox }) => {
  setComments(sandbox, EPISODE, 1, 1);
  const reply = sandbox.world.comments.below(EPISODE).find(({ Content }) => Content === '第1答')!;
  sandbox.world.users[0]!.likes.add(`comment:${reply.ID}`);
  await press(page, 'next episode');
  await press(page, '展开1条回复');
  const like = rowOf(page, '第1答').getByRole('button', { name: /點贊/ });
  await expect(like).toHaveAccessibleName(/^點贊/);
  await app.signIn();
  await expect(like).toHaveAccessibleName(/^取消點贊/);
});

test('deleted replies are not offered again, until there are new ones', async ({ app, page, sandbox }) => {
  setComments(sandbox, VIDEO, 1, 2);
  await app.signIn();
  await openSheet(page);
  // Leaves only the comment, which is stored before its replies.
  sandbox.world.comments.below(VIDEO).splice(1);
  await press(page, '展开2条回复');
  await expect(page.getByRole('button', { name: /展开|收起/ })).toHaveCount(0);
  await press(page, '回復');
  await sheetOf(page).getByRole('textbox').fill('還在嗎');
  await press(page, '評論');
  await expect(rowOf(page, '還在嗎')).toBeVisible();
});
