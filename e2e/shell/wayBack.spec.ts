import type { Page } from '@playwright/test';
import type { RootParams } from '#/navigation';
import { type App, expect, test } from '../helpers/app';
import { rowOf, setComments } from '../helpers/comments';
import { press } from '../helpers/touch';

type Screen = { [Name in keyof RootParams]: [Name, RootParams[Name]?] }[keyof RootParams];

const ARTICLE = 1001;
const [HIKER, CATS] = [10004, 10011];

const pageOf = (ID: number): Screen => ['SelfMedia', { ID }];
const chatWith = (userId: number): Screen => [
  'messagePrivateLetter',
  { userId, chatUserId: `kestro-${userId}`, isGoBack: true },
];
const chatOf = (groupID: string): Screen => ['messageMultiUserChat', { groupID, isGoBack: true }];
const article: Screen = ['ArticleDetail', { ID: ARTICLE }];
const search: Screen = ['ShortVideoSearch'];
const play: Screen = ['ShortPlayWatchAll', { resourceId: 501, count: 0 }];

const pressFirst = (name: RegExp) => (page: Page) => page.getByRole('button', { name }).first().click();
const openProfile = async (page: Page) => {
  await press(page, '聊天選項');
  await page.getByRole('dialog').getByRole('button').first().click();
};
const openResult = (title: string) => async (page: Page) => {
  await page.getByPlaceholder('請輸入關鍵詞').fill(title);
  await press(page, '搜索');
  await page.getByRole('tab', { name: '影劇' }).click();
  await page.getByRole('button', { name: title }).click();
};

const openScreen = (app: App, [name, params]: Screen) => app.open(name, params as never);
const depth = (page: Page) => page.evaluate(() => globalThis.workbench.depth());

/** Buttons, each with an open screen of the kind to which it leads, and the screen on which it stands. */
const openers: Record<string, [below: Screen, from: Screen, open: (page: Page) => Promise<unknown>]> = {
  'the writer of a comment': [
    pageOf(HIKER),
    article,
    (page) => rowOf(page, '第1樓').getByRole('button').first().click(),
  ],
  'the author of an article': [pageOf(HIKER), article, pressFirst(/^趙雨桐/)],
  'a member of a group': [pageOf(CATS), chatOf('group-1'), pressFirst(/謝家豪的主頁/)],
  'the menu of a chat': [pageOf(CATS), chatWith(HIKER), openProfile],
  'a short play': [play, search, openResult('消失的新娘')],
  'a film': [['HallDetailScreen', { CurrentID: 16 }], search, openResult('深海來信')],
  'the search of a short play': [search, play, pressFirst(/搜索更多短視頻/)],
  'an author’s video': [
    ['MicroVideoPlayPro', { userId: HIKER, body: { Offset: 1, Limit: 12, Conditions: { UserIDs: [HIKER] } } }],
    pageOf(CATS),
    async (page) => {
      await page.getByRole('tab', { name: '微視頻' }).click();
      await pressFirst(/次 .*贊/)(page);
    },
  ],
  'an author’s chat': [chatWith(CATS), pageOf(HIKER), pressFirst(/^發私信$/)],
  'a conversation': [chatWith(CATS), ['notification'], pressFirst(/^黃子軒/)],
  'a conversation of a group': [chatOf('group-2'), ['notification'], pressFirst(/^週末行山/)],
  'the settings of a group': [
    ['messageGroupChatSetting', { groupID: 'group-2' }],
    chatOf('group-1'),
    pressFirst(/群組設置/),
  ],
};

for (const [name, [below, from, open]] of Object.entries(openers)) {
  test(`${name} opens above all open screens`, async ({ app, page, sandbox }) => {
    setComments(sandbox, { TargetType: 6, TargetID: ARTICLE }, 1);
    await app.signIn();
    await openScreen(app, below);
    await openScreen(app, from);
    await open(page);
    await expect.poll(() => app.routeName()).toBe(below[0]);
    expect(await depth(page)).toBe(4);
    await page.getByRole('button', { name: '返回' }).first().click();
    await expect.poll(() => app.routeName()).toBe(from[0]);
    expect(await depth(page)).toBe(3);
  });
}

test('a person’s page does not pile up with their chat and works', async ({ app, page, sandbox }) => {
  const openChat = pressFirst(/^發私信$/);
  const openPage = pressFirst(/^黃子軒的主頁/);
  const openArticle = () => openScreen(app, article);
  const openAuthor = pressFirst(/^黃子軒/);
  sandbox.world.items.find(({ ID }) => ID === ARTICLE)!.UserID = HIKER;
  await app.signIn();
  for (const [first, ...presses] of [
    [pageOf(HIKER), openArticle, openAuthor, openArticle, openAuthor],
    [pageOf(HIKER), openChat, openPage, openChat, openProfile],
    [chatWith(HIKER), openPage, openChat, openProfile, openChat],
  ] as const) {
    await openScreen(app, first);
    for (const [at, open] of presses.entries()) {
      await open(page);
      await expect.poll(() => depth(page)).toBe(at % 2 ? 2 : 3);
    }
    expect(await app.routeName()).toBe(first[0]);
    await app.pressBack();
  }
});
