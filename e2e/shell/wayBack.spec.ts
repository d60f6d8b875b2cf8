import type { Page } from '@playwright/test';
import type { RootParams } from '#/navigation';
import { type App, expect, test } from '../helpers/app';
import { rowOf, setComments } from '../helpers/comments';
import { press } from '../helpers/touch';

type Screen = { [Name in keyof RootParams]: { name: Name; params?: RootParams[Name] } }[keyof RootParams];

const ARTICLE = 1001;
const HIKER = 10004;

const personPage: Screen = { name: 'SelfMedia', params: { ID: HIKER } };
const chat: Screen = {
  name: 'messagePrivateLetter',
  params: { userId: HIKER, chatUserId: `kestro-${HIKER}`, isGoBack: true },
};
const article: Screen = { name: 'ArticleDetail', params: { ID: ARTICLE } };
const search: Screen = { name: 'ShortVideoSearch' };

const pressFirst = (name: RegExp) => (page: Page) => page.getByRole('button', { name }).first().click();
const openScreen = (app: App, { name, params }: Screen) => app.open(name, params as never);

/** Buttons that lead from one screen to another. */
const openers: Record<string, { from: Screen; to: Screen; open: (page: Page) => Promise<unknown> }> = {
  'the writer of a comment': {
    from: article,
    to: personPage,
    open: (page) => rowOf(page, '第1樓').getByRole('button').first().click(),
  },
  'the author of an article': { from: article, to: personPage, open: pressFirst(/^趙雨桐/) },
  'a letter to an author': {
    from: { name: 'SelfMedia', params: { ID: 10002 } },
    to: chat,
    open: pressFirst(/^發私信$/),
  },
  'an author’s video': {
    from: { name: 'SelfMedia', params: { ID: 10011 } },
    to: {
      name: 'MicroVideoPlayPro',
      params: { userId: HIKER, body: { Offset: 1, Limit: 12, Conditions: { UserIDs: [HIKER] } } },
    },
    async open(page) {
      await page.getByRole('tab', { name: '微視頻' }).click();
      await pressFirst(/次 .*贊/)(page);
    },
  },
  'the settings of a group': {
    from: { name: 'messageMultiUserChat', params: { groupID: 'group-1', isGoBack: true } },
    to: { name: 'messageGroupChatSetting', params: { groupID: 'group-2' } },
    open: pressFirst(/群組設置/),
  },
};

for (const [name, { from, to, open }] of Object.entries(openers)) {
  test(`${name} opens on top, also when the same screen is open below`, async ({ app, page, sandbox }) => {
    setComments(sandbox, { TargetType: 6, TargetID: ARTICLE }, 1);
    await app.signIn();
    await openScreen(app, to);
    await openScreen(app, from);
    // The tabs and these two.
    expect(await app.depth()).toBe(3);
    await open(page);
    await expect.poll(() => app.routeName()).toBe(to.name);
    expect(await app.depth()).toBe(4);
    await page.getByRole('button', { name: '返回' }).first().click();
    await expect.poll(() => app.routeName()).toBe(from.name);
    expect(await app.depth()).toBe(3);
  });
}

test('screens that lead to each other do not pile up', async ({ app, page, sandbox }) => {
  const openPlay = async () => {
    await page.getByPlaceholder('請輸入關鍵詞').fill('消失的新娘');
    await press(page, '搜索');
    await page.getByRole('tab', { name: '影劇' }).click();
    await page.getByRole('button', { name: '消失的新娘' }).click();
  };
  const pressSearch = pressFirst(/搜索更多短視頻/);
  const openArticle = () => openScreen(app, article);
  const pressAuthor = pressFirst(/^黃子軒/);
  const pressLetter = pressFirst(/^發私信$/);
  const pressPortrait = pressFirst(/^黃子軒的主頁/);
  const pressNameInOptions = async () => {
    await press(page, '聊天選項');
    await page.getByRole('dialog').getByRole('button').first().click();
  };
  sandbox.world.items.find(({ ID }) => ID === ARTICLE)!.UserID = HIKER;
  await app.signIn();
  // The first screen, then two trips: the way to another screen, and the way back.
  for (const [first, ...trips] of [
    [search, [openPlay, pressSearch], [openPlay, pressSearch]],
    [personPage, [openArticle, pressAuthor], [openArticle, pressAuthor]],
    [personPage, [pressLetter, pressPortrait], [pressLetter, pressNameInOptions]],
    [chat, [pressPortrait, pressLetter], [pressNameInOptions, pressLetter]],
  ] as const) {
    await openScreen(app, first);
    for (const [leave, comeBack] of trips) {
      await leave(page);
      await expect.poll(app.depth).toBe(3);
      await comeBack(page);
      await expect.poll(app.depth).toBe(2);
    }
    expect(await app.routeName()).toBe(first.name);
    await app.pressBack();
  }
});
