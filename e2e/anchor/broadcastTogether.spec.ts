import { STATUS } from '../../sandbox/live/samples';
import { App, expect, test } from '../helpers/app';
import { choose, goOnAir, pushed, reply } from '../helpers/broadcast';
import { danmu, say, switchGiftsOn } from '../helpers/liveRoom';
import { press } from '../helpers/touch';

const THEME = '今晚開箱三件好物';

test('an anchor and a viewer share a live from its start to its recording', async ({ app, page, sandbox, browser }) => {
  const { users, lives, products } = sandbox.world;
  const anchor = users[0]!;
  const viewer = users[1]!;
  viewer.wallet.totals.TotalHoney = 1000;

  await test.step('the anchor creates a shop live and starts it', async () => {
    await app.signIn();
    await app.open('liveCreate');
    await page.getByPlaceholder('請輸入直播標題').fill(` ${THEME} `);
    await page.getByRole('checkbox', { name: '電商直播' }).click();
    await press(page, '封面圖');
    const chooser = page.waitForEvent('filechooser');
    await page.getByText('相冊').click();
    await (await chooser).setFiles('src/assets/app/icon.png');
    await press(page, '選擇');
    await expect(page.getByRole('button', { name: '封面圖' }).locator('img')).toBeVisible();
    await page.getByRole('button', { name: '添加寶貝' }).click();
    // Only products have a price; the form below has checkboxes, too.
    for (const index of [0, 1]) await page.getByRole('checkbox').filter({ hasText: 'HK$' }).nth(index).click();
    await press(page, '确认(2)');
    await expect(page.getByText('2件宝贝')).toBeVisible();
    await choose(page, '直播標簽', '數碼');
    await press(page, '開始直播');
    await goOnAir(page);
  });

  const live = lives[0]!;
  const product = products.find(({ id }) => id === live.sitemIds[1])!;
  expect(live).toMatchObject({ theme: THEME, kind: 1, categoryId: 12, status: STATUS.living });
  expect(await pushed(page)).toMatchObject({
    commands: ['startPusher'],
    properties: { source: `rtmp://127.0.0.1/push/live-${live.id}` },
  });

  const viewerPage = await browser.newPage();
  await test.step('a viewer comes in, and they talk', async () => {
    const viewerApp = new App(viewerPage, sandbox);
    await switchGiftsOn(viewerPage);
    await viewerApp.start();
    await viewerApp.signIn(viewer);
    await viewerApp.open('livePlayer', { id: live.id });
    await expect(danmu(viewerPage)).toContainText('欢迎来到');
    await expect(page.getByText('1人', { exact: true })).toBeVisible();
    await say(viewerPage, '主播好！');
    await expect(danmu(page)).toContainText(new RegExp(`${viewer.info.NickName}.*主播好！`));

    await press(page, '對話');
    await page.getByPlaceholder('跟粉絲聊點啥~').fill('歡迎 Welcome');
    await page.keyboard.press('Enter');
    for (const each of [page, viewerPage])
      await expect(danmu(each)).toContainText(new RegExp(`${anchor.info.NickName}.*歡迎 Welcome`));
  });

  await test.step('the anchor pins a product, the viewer sends a gift', async () => {
    await press(page, '添加商品');
    await page.getByRole('dialog').getByText(product.name).click();
    for (const each of [page, viewerPage])
      await expect(each.getByRole('group', { name: '講解中的商品' }).getByLabel(product.name)).toBeVisible();

    await press(viewerPage, '禮物');
    await viewerPage.getByRole('radio', { name: '小熊' }).click();
    await expect(viewerPage.getByRole('radio', { name: '小熊' })).toBeChecked();
    await press(viewerPage, '贈送');
    for (const each of [page, viewerPage]) await expect(danmu(each)).toContainText(/送出小熊\s+x1/);
  });

  await test.step('the anchor ends it and finds the recording', async () => {
    await press(page, '結束直播');
    await reply(page, '是否結束本次直播？', '確認');
    await expect(viewerPage.getByText('直播間已關閉')).toBeVisible();
    await expect.poll(app.depth).toBe(1);
    // The camera view stops once more when it is removed.
    await expect
      .poll(async () => (await pushed(page)).commands)
      .toEqual(['startPusher', 'stopPusher', 'stopPusher', 'destroyView']);
    expect(sandbox.requests('PUT /c/live/:id/end')).toHaveLength(1);
    await expect(page.getByText('直播間已關閉')).toBeHidden();

    await app.open('liveRecordList');
    await page.getByRole('tab', { name: '電商直播' }).click();
    await page.getByRole('group', { name: THEME }).getByRole('button', { name: '點擊回放' }).click();
    await expect.poll(() => app.route()).toMatchObject({ name: 'livePlayerRecord', params: { id: live.id } });
    await expect
      .poll(() => page.locator('video').evaluate(({ currentTime }: HTMLVideoElement) => currentTime))
      .toBeGreaterThan(0);
  });
  // A script that still loads would fail in the handler of `switchGiftsOn` when the page closes.
  await viewerPage.unrouteAll({ behavior: 'ignoreErrors' });
  await viewerPage.close();
});
