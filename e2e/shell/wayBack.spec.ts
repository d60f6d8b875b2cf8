import type { Page } from '@playwright/test';
import type { RootParams } from '#/navigation';
import { type App, expect, test } from '../helpers/app';
import { rowOf, setComments } from '../helpers/comments';
import { press } from '../helpers/touch';

type Screen = { [Name in keyof RootParams]: [Name, RootParams[Name]?] }[keyof RootParams];

const ARTICLE = 1001;
const HIKER = 10004;

const personPage: Screen = ['SelfMedia', { ID: HIKER }];
const chat: Screen = ['messagePrivateLetter', { userId: HIKER, chatUserId: `kestro-${HIKER}`, isGoBack: true }];
const article: Screen = ['ArticleDetail', { ID: ARTICLE }];
const search: Screen = ['ShortVideoSearch'];

const pressFirst = (name: RegExp) => (page: Page) => page.getByRole('button', { name }).first().click();
const openProfile = async (page: Page) => {
  await press(page, '聊天選項');
  await page.getByRole('dialog').getByRole('button').first().click();
};
const openPlay = async (page: Page) => {
  await page.getByPlaceholder('請輸入關鍵詞').fill('消失的新娘');
  await press(page, '搜索');
  await page.getByRole('tab', { name: '影劇' }).click();
  await page.getByRole('button', { name: '消失的新娘' }).click();
};

const openScreen = (app: App, [name, params]: Screen) => app.open(name, params as never);
const depth = (page: Page) => page.evaluate(() => globalThis.workbench.depth());

/** Buttons, each with an open screen of the kind to which it leads, and the screen on which it stands. */
const openers: Record<string, [below: Screen, from: Screen, open: (page: Page) => Promise<unknown>]> = {
  'the writer of a comment': [personPage, article, (page) => rowOf(page, '第1樓').getByRole('button').first().click()],
  'the author of an article': [personPage, article, pressFirst(/^趙雨桐/)],
  'a letter to an author': [chat, ['SelfMedia', { ID: 10002 }], pressFirst(/^發私信$/)],
  'an author’s video': [
    ['MicroVideoPlayPro', { userId: HIKER, body: { Offset: 1, Limit: 12, Conditions: { UserIDs: [HIKER] } } }],
    ['SelfMedia', { ID: 10011 }],
    async (page) => {
      await page.getByRole('tab', { name: '微視頻' }).click();
      await pressFirst(/次 .*贊/)(page);
    },
  ],
  'the settings of a group': [
    ['messageGroupChatSetting', { groupID: 'group-2' }],
    ['messageMultiUserChat', { groupID: 'group-1', isGoBack: true }],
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

test('screens that lead to each other do not pile up', async ({ app, page, sandbox }) => {
  const openChat = pressFirst(/^發私信$/);
  const openPage = pressFirst(/^黃子軒的主頁/);
  const openArticle = () => openScreen(app, article);
  const openAuthor = pressFirst(/^黃子軒/);
  const openSearch = pressFirst(/搜索更多短視頻/);
  sandbox.world.items.find(({ ID }) => ID === ARTICLE)!.UserID = HIKER;
  await app.signIn();
  for (const [first, ...presses] of [
    [search, openPlay, openSearch, openPlay, openSearch],
    [personPage, openArticle, openAuthor, openArticle, openAuthor],
    [personPage, openChat, openPage, openChat, openProfile],
    [chat, openPage, openChat, openProfile, openChat],
  ] as const) {
    await openScreen(app, first);
    for (const [index, open] of presses.entries()) {
      await open(page);
      await expect.poll(() => depth(page)).toBe(index % 2 ? 2 : 3);
    }
    expect(await app.routeName()).toBe(first[0]);
    await app.pressBack();
  }
});
