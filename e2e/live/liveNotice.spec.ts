import { readFileSync } from 'node:fs';
import { DAY, HOUR, MINUTE } from '../../sandbox/durations';
import { STATUS } from '../../sandbox/live/samples';
import { expect, test } from '../helpers/app';
import { liveOf, LIVES } from '../helpers/liveRoom';
import { drag, press } from '../helpers/touch';

test.beforeEach(({ app }) => app.signIn());

test('a notice counts down, can be followed, and leads to products and the live', async ({ app, page, sandbox }) => {
  const now = Date.now();
  const live = liveOf(sandbox, LIVES.notice);
  live.predictTime = now + DAY + 2 * HOUR + 3 * MINUTE + 4000;
  await page.clock.setFixedTime(now);
  await app.open('liveNoticeInfo', { id: LIVES.notice });
  await expect(page.getByRole('timer')).toHaveText('倒計時01天02時03分04秒');
  await page.clock.setFixedTime(live.predictTime + 5000);
  await expect(page.getByRole('timer')).toHaveText('倒計時00天00時00分00秒');

  await press(page, '關註');
  await expect(page.getByText('關註成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '關註' })).toBeHidden();
  expect(sandbox.world.users[0]?.following).toContain(live.userId);

  await page.getByRole('button', { name: /HK\$/ }).first().click();
  await expect
    .poll(() => app.route())
    .toEqual({ name: 'productDetailSelf', params: { itemId: `${live.sitemIds[0]}`, anchorId: `${live.userId}` } });
  live.status = STATUS.living;
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('livePlayer');
});

test('a pull on a notice leads to the live that has begun meanwhile', async ({ app, page, sandbox }) => {
  await app.open('liveNoticeInfo', { id: LIVES.notice });
  await expect(page.getByText('沒有更多了')).toBeAttached();
  liveOf(sandbox, LIVES.notice).status = STATUS.living;
  await drag(page, [195, 120], [195, 420]);
  await expect.poll(() => app.routeName()).toBe('livePlayer');
});

for (const [live, status, id, screen] of [
  ['an entertainment live that has begun', STATUS.living, LIVES.giftNotice, 'livePlayerGift'],
  ['a shop live that is over', STATUS.replay, LIVES.notice, 'livePlayerRecord'],
] as const)
  test(`the notice of ${live} leads to ${screen}`, async ({ app, sandbox }) => {
    liveOf(sandbox, id).status = status;
    await app.open('liveNoticeInfo', { id });
    await expect.poll(() => app.routeName()).toBe(screen);
  });

test('a follow on a notice adds the anchor to the followed people of the whole app', async ({ app, page, sandbox }) => {
  const followed = () => page.evaluate(() => globalThis.workbench.state().omuReducer.attentions?.map(({ ID }) => ID));
  await expect.poll(followed).toBeDefined();
  await app.open('liveNoticeInfo', { id: LIVES.notice });
  await press(page, '關註');
  await expect.poll(followed).toContain(liveOf(sandbox, LIVES.notice).userId);
});

test('another notice in the same screen never shows the products of the first', async ({ app, page, sandbox }) => {
  await app.open('liveNoticeInfo', { id: LIVES.notice });
  const products = page.getByRole('button', { name: /HK\$/ });
  await expect(products).not.toHaveCount(0);
  sandbox.answer('GET /c/user/Live/sitems', undefined, { drop: true });
  await page.evaluate((id) => globalThis.workbench.navigate('liveNoticeInfo', { id }), LIVES.giftNotice);
  await expect(page.getByText('加載失敗，請檢查網絡')).toBeVisible();
  await expect(products).toHaveCount(0);
});

test('the poster loads after a failure, is saved and shared, and needs a live', async ({ app, page, sandbox }) => {
  liveOf(sandbox, LIVES.notice).predictTime = Date.parse('2030-06-18T20:00+08:00');
  sandbox.answer('GET /c/livePlayer/info/:id', undefined, { drop: true });
  await app.open('liveShare', { id: LIVES.notice });
  await expect(page.getByText('網絡錯誤')).toBeVisible();
  sandbox.answer('GET /c/livePlayer/info/:id', ({ usual }) => usual());
  await press(page, '重試');
  await expect(page.getByRole('figure', { name: '海報' })).toContainText('預告06.18 20:00開播');

  const saving = page.waitForEvent('download');
  await press(page, '保存到相冊');
  const picture = readFileSync(await (await saving).path());
  expect(picture.toString('hex', 0, 3), 'the beginning of a JPEG file').toBe('ffd8ff');
  expect(picture.length).toBeGreaterThan(20_000);
  await expect(page.getByText('圖片保存成功')).toBeVisible();

  // The page's title shows what the app has passed to the browser's sharing.
  await page.evaluate(() => {
    const share = async ({ title, files }: ShareData) => void (document.title = `${title} ${files?.[0]?.type}`);
    Object.assign(navigator, { canShare: () => true, share });
  });
  await press(page, '分享給好友');
  await press(page, 'whatsapp');
  await expect(page).toHaveTitle('分享圖片 image/jpeg');

  await app.open('liveShare');
  await expect(page.getByText('頁面錯誤')).toBeVisible();
});
