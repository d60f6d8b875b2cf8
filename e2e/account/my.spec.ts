import type { Page } from '@playwright/test';
import { historyEntry } from '../../sandbox/hall/resource';
import { showCode } from '../helpers/account';
import { type App, expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { drag } from '../helpers/touch';

const openTab = (page: Page) => page.getByRole('tab', { name: '我的' }).click();

async function scan(app: App, page: Page, text: string) {
  await page.getByRole('button', { name: '掃一掃' }).click();
  await showCode(app, page, text);
}

test('signed out, it shows nobody’s data and every way leads to the sign-in', async ({ app, page, sandbox }) => {
  await openTab(page);
  await expect(page.getByRole('button', { name: '0 粉絲' })).toBeVisible();
  await expect(page.getByText('開通VIP')).toBeHidden();
  for (const name of ['掃一掃', '設置', '登錄', '獲贊', '藝人', '我的訂單']) {
    await page.getByRole('button', { name }).click();
    await expect.poll(() => app.routeName(), name).toBe('Login');
    await page.getByRole('button', { name: '跳過' }).click();
    await expect.poll(() => app.routeName()).toBe('HomeMy');
  }
  expect(sandbox.requests('/UserHandler/GetUserInfo')).toEqual([]);
});

test('a missing profile is loaded by a press that needs it, and by 重試', async ({ app, page, sandbox }) => {
  const asked = () => sandbox.requests('/UserHandler/GetUserInfo').length;
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 1001, Msg: '服務繁忙' });
  await app.signIn();
  await openTab(page);
  const retry = page.getByRole('button', { name: '重試' });
  await expect(retry).toBeVisible();
  await expect.poll(() => app.awaited()).toBeUndefined();
  const askedBefore = asked();
  await page.getByRole('button', { name: '頭條' }).click();
  // Without a press, the app asks again only 15 seconds after the sign-in.
  await expect.poll(asked, { timeout: 5000 }).toBeGreaterThan(askedBefore);
  expect(await app.routeName()).toBe('HomeMy');

  sandbox.answer('/UserHandler/GetUserInfo', ({ usual }) => usual());
  await retry.click();
  await expect(page.getByRole('button', { name: sandbox.world.users[0]!.info.NickName })).toBeVisible();
  await expect(retry).toBeHidden();
});

test.describe('signed in', () => {
  test.beforeEach(async ({ app, page }) => {
    await app.signIn();
    await openTab(page);
  });

  test('it shows the user and refreshes whenever it is shown again or pulled', async ({ page, sandbox }) => {
    const { info } = sandbox.world.users[0]!;
    await expect(page.getByRole('button', { name: info.NickName })).toBeVisible();
    await expect(page.getByRole('button', { name: `${info.Fans} 粉絲` })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Tarnel在線' })).toBeVisible();

    Object.assign(info, { NickName: '一個很長很長很長很長很長很長很長的名字', Fans: 0 });
    sandbox.world.users[0]!.history = [];
    await page.getByRole('button', { name: '藝人' }).click();
    await page.getByRole('button', { name: '返回' }).click();
    await expect(page.getByRole('button', { name: info.NickName })).toBeVisible();
    await expect(page.getByRole('button', { name: '0 粉絲' })).toBeVisible();
    await expect(page.getByText('播放記錄')).toBeHidden();

    info.Fans = 1;
    // One failing request must not stop the others.
    sandbox.answer('/Bee/LevelConfigs', { Code: 1001, Msg: '服務繁忙' });
    await drag(page, [195, 300], [195, 600]);
    await expect(page.getByRole('button', { name: '1 粉絲' })).toBeVisible();
    await expect(page.getByRole('progressbar')).toBeHidden();
  });

  test('the portrait can be changed', async ({ page, sandbox }) => {
    const { info } = sandbox.world.users[0]!;
    const { Portrait } = info;
    await page.getByRole('button', { name: '更換頭像' }).click();
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '相冊' }).click();
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() });
    await page.getByRole('button', { name: '選擇' }).click();
    await expect(page.getByText('修改成功')).toBeVisible();
    expect(info.Portrait).not.toBe(Portrait);
  });

  test('every entry leads to its own place', async ({ app, page, sandbox }) => {
    const { ID, NickName } = sandbox.world.users[0]!.info;
    for (const [entry, name, params] of [
      [NickName, 'SelfMedia', { ID }],
      ['頭條', 'SelfMedia', { ID }],
      ['關註', 'MySubscription'],
      ['粉絲', 'liveAnchorFans'],
      ['播放記錄', 'videoHistory'],
      ['消息通知', 'notification'],
      ['Corissa選美', 'webviewXM'],
      ['Tarnel在線', 'webview'],
      ['我的直播', 'liveCenter'],
      ['我的訂單', 'vendoraCenter'],
      ['盲盒交友', 'webviewXM', { source: { uri: `${sandbox.url}/blindbox/home` } }],
      ['我的收藏', 'FavoritePage'],
      ['用戶反饋', 'FeedbackPage'],
    ] as const) {
      await page.getByRole('button', { name: entry }).click();
      await expect.poll(() => app.route(), entry).toMatchObject(params ? { name, params } : { name });
      await app.pressBack();
      await expect.poll(() => app.routeName()).toBe('HomeMy');
    }
  });

  for (const [state, change, texts] of [
    ['a member', { Level: 2, VipExpire: '2099-03-01 00:00:00' }, ['續費會員', '2099.03.01 到期']],
    ['a former member', { Level: 2, VipExpire: '2020-03-01 00:00:00' }, ['續費會員', '會員已過期']],
    ['anyone else', { Level: 1 }, ['開通VIP', '觀看更多高清視頻']],
  ] as const) {
    test(`the VIP card addresses ${state}`, async ({ app, page, sandbox }) => {
      Object.assign(sandbox.world.users[0]!.info, change);
      await page.getByRole('tab', { name: '首頁' }).click();
      await openTab(page);
      await page.getByRole('button', { name: texts.join(' ') }).click();
      await expect.poll(() => app.routeName()).toBe('vip');
    });
  }

  test('a scanned code binds an inviter, lets a device sign in, or is refused', async ({ app, page, sandbox }) => {
    const [user, inviter] = sandbox.world.users;
    user!.info.RecommendInviteCode = '';
    const link = (code: string) => `https://kestro.example/invite?from=app&invitecode=${code}`;
    await expect(page.getByRole('button', { name: user!.info.NickName })).toBeVisible();

    for (const [text, message] of [
      [link(user!.info.InviteCode), '不能綁定自己的邀請碼'],
      [link('nobody'), '邀請碼無效'],
      [link(inviter!.info.InviteCode), '綁定推薦碼成功'],
      [link(''), '二維碼異常'],
      ['', '無法識別二維碼'],
    ] as const) {
      await scan(app, page, text);
      await expect(page.getByText(message)).toBeVisible();
    }
    expect(user!.info.RecommendInviteCode).toBe(inviter!.info.InviteCode);
    // The service is asked only about the codes of other users.
    expect(sandbox.requests('/UserHandler/UpdateUserInfo')).toHaveLength(2);

    await scan(app, page, 'kestro_pc7f3a');
    await expect.poll(() => app.routeName()).toBe('LoginQR');
    expect((await app.route())?.params).toMatchObject({ Ticket: 'kestro_pc7f3a', userInfo: { ID: user!.info.ID } });
  });

  test('a play goes on at its episode and second, unless the programme is gone', async ({ app, page, sandbox }) => {
    const { resources, users } = sandbox.world;
    const series = resources.find(({ Name }) => Name === '潮汐之間')!;
    const shortPlay = resources.find(({ Classify }) => Classify.Name === '短劇')!;
    const episode = series.Videos[1]!;
    const SeekTime = episode.Duration / 2;
    users[0]!.history = [historyEntry(series, episode, SeekTime), historyEntry(shortPlay, shortPlay.Videos[4]!, 0)];
    // Playback positions are not saved, so that the tile's text stays the same.
    sandbox.answer('/Screen/ScreenHandler/SaveVideoHistory', { Code: 1000 });
    await page.getByRole('tab', { name: '首頁' }).click();
    await openTab(page);

    await page.clock.install();
    const tile = page.getByRole('button', { name: `已看50% ${series.Name} 第2集` });
    const answer = holdAnswers(sandbox, '/Util/UtilHandler/JudgePlayVedio');
    await tile.click();
    await expect.poll(() => sandbox.requests('/Util/UtilHandler/JudgePlayVedio')).toHaveLength(1);
    await tile.click();
    // The app handles a press only after a short delay.
    await page.clock.runFor(300);
    answer();
    await expect.poll(() => app.routeName()).toBe('HallDetailScreen');
    const { ID, Preview: poster } = series;
    const place = { SerialNO: 2, CurrentEpisodeID: episode.ID, SeekTime };
    expect((await app.route())?.params).toEqual({ CurrentID: ID, ...place, poster });
    await expect(page.getByRole('heading', { name: '選集' })).toBeVisible();
    // Going back once returns to the tab, so the second press has not opened another screen.
    await app.pressBack();
    await expect.poll(() => app.routeName()).toBe('HomeMy');

    sandbox.answer('/Screen/ScreenHandler/DetailResource', { Code: 1000, Resource: { ID, Videos: [] } });
    await tile.click();
    await expect(page.getByText('該影片已下架')).toBeVisible();
    sandbox.world.blockedHere.push(ID);
    await tile.click();
    await expect(page.getByText('因版權問題，無法播放內容')).toBeVisible();

    await page.getByRole('button', { name: `觀看不足1% ${shortPlay.Name} 第5集` }).click();
    await expect.poll(() => app.routeName()).toBe('ShortPlayWatchAll');
    expect((await app.route())?.params).toMatchObject({ resourceId: shortPlay.ID, count: 4 });
  });
});
