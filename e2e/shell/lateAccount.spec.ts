import type { Locator, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import type { ServicePath } from '../../sandbox/service';
import { signInElsewhere } from '../helpers/account';
import { type App, expect, test } from '../helpers/app';
import { holdAnswers, holdOldAnswers } from '../helpers/gate';
import { showChannel } from '../helpers/news';
import { lines } from '../helpers/roomChat';
import { expectPlaying, openFeed, pressOnPage } from '../helpers/shortVideo';
import { press } from '../helpers/touch';
import { expectMoving, playingVideo } from '../helpers/video';

const USER = '/UserHandler/GetUserInfo';
const SHOP_USER = 'GET /c/my/info';
const nameOfUser = ({ world }: Sandbox) => world.users[0]!.info.NickName;
const loadingToast = (page: Page) => page.getByText('請稍後...');

interface Context {
  app: App;
  page: Page;
  sandbox: Sandbox;
}

interface Late {
  /** The answer that comes late; by default the user's record. */
  path?: ServicePath;
  act: (context: Context) => Promise<unknown>;
  /** What the screen shows until the answer comes; by default the loading toast. */
  meanwhile?: (page: Page) => Locator;
  /** What the screen must not show meanwhile. */
  mistake?: (page: Page) => Locator;
  outcome: (context: Context) => Promise<unknown>;
}

async function startLive(page: Page) {
  await press(page, '創作');
  await press(page, '直播');
}

function opens(name: string) {
  return ({ app }: Context) => expect.poll(() => app.routeName()).toBe(name);
}

const cases: Record<string, Late> = {
  'a TV channel for VIPs': {
    async act({ page }) {
      await showChannel(page, '電視');
      await page.getByRole('button', { name: /VIP$/ }).first().click();
    },
    outcome: opens('TVDetail'),
  },
  'a live room for VIPs': {
    async act({ page }) {
      await showChannel(page, '活動');
      await page.getByRole('button', { name: '決賽前瞻：球評圓桌' }).click();
    },
    outcome: opens('LiveDetail'),
  },
  'a live of one’s own': {
    act: ({ page }) => startLive(page),
    outcome: opens('liveCreate'),
  },
  'a film for VIPs': {
    act: ({ app }) => app.open('HallDetailScreen', { CurrentID: 2 }),
    meanwhile: (page) => page.getByRole('heading', { name: '選集' }),
    mistake: (page) => page.getByText(/充值VIP|暫無播放資源/),
    async outcome({ page }) {
      await expectMoving(page);
      await expect(page.getByRole('dialog')).toHaveCount(0);
    },
  },
  'an episode for VIPs': {
    async act({ app, page }) {
      await app.open('HallDetailScreen', { CurrentID: 8 });
      await press(page, '選集 04VIP');
    },
    outcome: ({ page }) => expect.poll(async () => (await playingVideo(page))?.address).toMatch(/v=8004$/),
  },
  'an episode of a short play': {
    async act({ page }) {
      await openFeed(page, '短劇');
      await pressOnPage(page, /第\d+集/);
      await page.getByRole('button', { name: '第6集 |' }).click();
    },
    outcome: ({ page }) => expectPlaying(page, 501_006),
  },
  'the first message in a room': {
    async act({ app, page }) {
      await app.open('LiveDetail', { ID: 1 });
      await press(page, '跟大家聊聊唄');
      await page.getByRole('textbox').fill('大家好');
      await press(page, '發佈');
    },
    outcome: ({ page, sandbox }) => expect(lines(page).last()).toHaveText(`${nameOfUser(sandbox)}：大家好`),
  },
  'the greeting of a web page': {
    act: ({ app }) => app.open('webviewXM'),
    meanwhile: (page) => page.getByRole('progressbar'),
    outcome: ({ page, sandbox }) =>
      expect(page.frameLocator('iframe').getByText('請投下你的一票')).toContainText(nameOfUser(sandbox)),
  },
  'one’s own profile': {
    act: ({ app }) => app.open('UserSetting'),
    meanwhile: (page) => page.getByRole('button', { name: '退出登錄' }),
    mistake: (page) => page.getByText(/昵稱|綁定手機號/),
    outcome: ({ page, sandbox }) =>
      expect(page.getByRole('button', { name: /^昵稱/ })).toContainText(nameOfUser(sandbox)),
  },
  'a bank card to withdraw to': {
    path: '/UserHandler/GetBank',
    async act({ app, page }) {
      await app.open('BankCardWithdrawal', { kind: 2 });
      await press(page, '請選擇銀行卡');
    },
    outcome: opens('BankCardBindPro'),
  },
  'one’s own author page': {
    act: ({ app }) => app.open('SelfMedia', { ID: 10001 }),
    meanwhile: (page) => page.getByRole('tab', { name: '微視頻' }),
    mistake: (page) => page.getByRole('button', { name: '關註', exact: true }),
    outcome: ({ page }) => expect(page.getByRole('button', { name: '發布' })).toBeVisible(),
  },
  'the room of a followed anchor': {
    path: '/UserHandler/GetAttentions',
    act: ({ app }) => app.open('LiveDetail', { ID: 1 }),
    meanwhile: (page) => page.getByRole('button', { name: '分享' }),
    mistake: (page) => page.getByRole('button', { name: '+ 關註' }),
    outcome: ({ page }) => expect(page.getByRole('button', { name: '已關註' })).toBeVisible(),
  },
  'the mall without its banner for new customers': {
    path: SHOP_USER,
    act: ({ page }) => page.getByRole('tab', { name: 'MALL' }).click(),
    meanwhile: (page) => page.getByRole('heading', { name: '精選好貨' }),
    mistake: (page) => page.getByRole('link', { name: '新人活動' }),
    async outcome({ app, page }) {
      await app.letTimePass();
      await expect(page.getByRole('link', { name: '新人活動' })).toHaveCount(0);
    },
  },
  'the start of an announced live': {
    path: SHOP_USER,
    async act({ app, page }) {
      await app.open('giftLive');
      await page.getByRole('button', { name: '曉彤的週末漫遊' }).click();
    },
    outcome: ({ page }) => expect(page.getByText('確認開始直播？')).toBeVisible(),
  },
};

test.describe('a late answer is not taken for a "no"', () => {
  test.use({ hasNews: true });
  for (const [name, { path = USER, act, meanwhile = loadingToast, mistake, outcome }] of Object.entries(cases)) {
    test(name, async ({ app, page, sandbox }) => {
      // Adds the channel 活動, which users have to select.
      sandbox.world.users[0]!.categoryIDs = [1, 8, 9];
      const release = holdAnswers(sandbox, path);
      await page.clock.install();
      await app.signIn();
      await act({ app, page, sandbox });
      await expect(meanwhile(page)).toBeVisible();
      await page.clock.runFor(1000);
      if (mistake) await expect(mistake(page)).toHaveCount(0);
      release();
      await outcome({ app, page, sandbox });
    });
  }
});

test('a press whose account cannot be loaded says so, and the next one asks again', async ({ app, page, sandbox }) => {
  sandbox.answer(USER, undefined, { drop: true });
  await app.signIn();
  await startLive(page);
  await expect(page.getByText('加載失敗，請稍後再試')).toBeVisible();
  expect(await app.routeName()).toBe('HomeNews');
  sandbox.answer(USER, ({ usual }) => usual());
  await startLive(page);
  await expect.poll(() => app.routeName()).toBe('liveCreate');
});

test('a press that waits for the account does nothing after the login has ended', async ({ app, page, sandbox }) => {
  const release = holdOldAnswers(sandbox, USER);
  await page.clock.install();
  await app.signIn();
  await startLive(page);
  await expect(loadingToast(page)).toBeVisible();
  await signInElsewhere(app, sandbox);
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  release();
  await app.letTimePass();
  await expect(loadingToast(page)).toBeHidden();
  expect(await app.routeName()).toBe('HomeNews');
});
