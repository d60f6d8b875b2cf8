import type { Page } from '@playwright/test';
import { DAY, HOUR } from '../../sandbox/durations';
import { STATUS } from '../../sandbox/live/samples';
import { type App, expect, test } from '../helpers/app';
import { OWN } from '../helpers/broadcast';
import { holdAnswers } from '../helpers/gate';
import { liveOf, LIVES } from '../helpers/liveRoom';
import { scrollTo } from '../helpers/news';
import { press } from '../helpers/touch';

const ME = 10001;
const SELLER = 10013;
const ENTERTAINER = 10011;
const GARDENER = 10017;
const RESTING_LIVE = 3007;

const text = (page: Page, words: string) => page.getByText(words, { exact: true }).filter({ visible: true });
const row = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const showLives = (page: Page) => page.getByRole('tab', { name: '主播動態' }).click();

/** Checks which screen has opened, then goes back. */
async function expectVisit(app: App, name: string, params: Record<string, unknown> = {}) {
  await expect.poll(() => app.routeName()).toBe(name);
  expect((await app.route())?.params ?? {}).toMatchObject(params);
  await app.pressBack();
  await expect.poll(() => app.routeName()).not.toBe(name);
}

test.beforeEach(({ app }) => app.signIn());

test.describe('the live centre', () => {
  test('leads a VIP to the anchor’s screens and their own profile', async ({ app, page, sandbox }) => {
    await page.getByRole('tab', { name: '我的' }).click();
    await press(page, '我的直播');
    await expect.poll(() => sandbox.requests('GET /c/stats/my/data')).not.toEqual([]);
    for (const [entry, name, params] of [
      ['直播記錄', 'liveRecordList'],
      ['我的寶貝', 'liveMyShop'],
      ['我的店鋪', 'liveAnchorInfo', { userId: ME }],
      ['我的粉絲', 'liveAnchorFans', { type: '1' }],
    ] as const) {
      await press(page, entry);
      await expectVisit(app, name, params);
    }

    const { NickName, Detail } = sandbox.world.users[0]!.info;
    await press(page, NickName);
    await expect(text(page, `主播ID: ${ME}`)).toBeVisible();
    await expect(text(page, Detail)).toBeVisible();
    await expect(text(page, '關註主播')).toBeHidden();
    expect(sandbox.requests('GET /c/livePlayer/info/:id')).toEqual([]);
    await press(page, '返回');
    await press(page, '創建直播');
    await expect.poll(() => app.routeName()).toBe('liveCreate');
  });

  test('asks expired VIPs to renew, but still shows whom they follow', async ({ app, page, sandbox }) => {
    await app.open('liveCenter');
    await press(page, '我的關註');
    // The membership ends while another screen is open. The new nickname shows when the profile has been reloaded.
    Object.assign(sandbox.world.users[0]!.info, { VipExpire: '2020-01-01 00:00:00', NickName: '過期了' });
    await expectVisit(app, 'MySubscription', { type: '1' });
    await expect(text(page, '過期了')).toBeVisible();
    await press(page, '創建直播');
    await expect(text(page, '開通會員尊享直播權限')).toBeVisible();
    await expectVisit(app, 'vip');
    await press(page, '我的關註');
    await expect.poll(() => app.routeName()).toBe('MySubscription');
  });
});

test.describe('an anchor’s page', () => {
  test('shows what is on sale', async ({ app, page, sandbox }) => {
    const { anchorShops, products } = sandbox.world;
    const onSale = anchorShops.get(SELLER)!.filter(({ isSale }) => isSale);
    await app.open('liveAnchorInfo', { userId: SELLER });
    await expect(text(page, 'TA的店鋪')).toBeVisible();
    await expect(text(page, '直播中')).toBeVisible();
    await expect(text(page, '立即購買')).toHaveCount(onSale.length);
    for (const { sitemId } of onSale)
      await expect(page.getByRole('link', { name: products.find(({ id }) => id === sitemId)!.name })).toBeVisible();
    await expect(text(page, '前往生活超市')).toBeHidden();
  });

  test('compares a product’s prices, and credits the anchor with its sale', async ({ app, page, sandbox }) => {
    const lamp = { id: 7, name: '檯燈', price: 1990, showNumSales: 30, allStock: 70, extra: '{"followNum":15000}' };
    const Sitem = { ...lamp, extraPrice: '{"tb":2000,"jd":2150}' };
    // A row without a product is left out.
    sandbox.answer('GET /c/user/shop/sitems', { data: [{}, { Sitem }] });
    await app.open('liveAnchorInfo', { userId: SELLER });
    const card = page.getByRole('link', { name: '檯燈' });
    await expect(card).toHaveText('檯燈關註人數 1.5萬淘寶價 HK$20 京東價 HK$21.5HK$ 19.9已搶30件立即購買');
    // 30 of 100 are sold; the shop adds 50 percentage points to shares of up to one half.
    await expect(card.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '80');
    await card.click();
    await expectVisit(app, 'productDetailSelf', { itemId: '7', gatherId: '', anchorId: String(SELLER) });
  });

  test('opens each live by its state and kind, and another’s notice as a viewer', async ({ app, page, sandbox }) => {
    const ids = [LIVES.notice, LIVES.giftNotice, LIVES.giftReplay, RESTING_LIVE];
    const [shopNotice, giftNotice, replay, resting] = ids.map((id) =>
      Object.assign(liveOf(sandbox, id), { userId: ENTERTAINER, popularValue: 12 }),
    );
    shopNotice!.predictTime = Date.now() + 100 * DAY + 11.5 * HOUR;
    await app.open('liveAnchorInfo', { userId: ENTERTAINER });
    await expect(text(page, '沒有更多了')).toBeVisible();
    await showLives(page);

    const card = (theme: string) => page.getByRole('link', { name: theme });
    await expect(card(shopNotice!.theme)).toContainText(/預告100天11時\d\d分\d\d秒/);
    await expect(card(replay!.theme)).toContainText(/回放12人观看 \| 0商品\d\d-\d\d/);
    await expect(text(page, resting!.theme)).toBeHidden();
    await card(giftNotice!.theme).click();
    await expect(text(page, '敬請期待')).toBeVisible();
    await card(shopNotice!.theme).click();
    await expectVisit(app, 'liveNoticeInfo', { id: shopNotice!.id });
    await card(replay!.theme).click();
    await expectVisit(app, 'livePlayerRecordGift', { id: replay!.id });
  });

  test('replaces the live in a room that is already open, with its chat', async ({ app, page, sandbox }) => {
    const former = liveOf(sandbox, 3018);
    former.history = [{ userId: SELLER, name: '路人', message: '上一場的留言' }];
    await app.open('livePlayerGift', { id: former.id });
    await expect(page.getByText('上一場的留言')).toBeVisible();
    await app.open('liveAnchorInfo', { userId: ENTERTAINER });
    await showLives(page);
    await press(page, '立即觀看');
    await expect(page.getByText(liveOf(sandbox, LIVES.gift).history[0]!.message).first()).toBeVisible();
    await expect(page.getByText('上一場的留言')).toBeHidden();
    await expectVisit(app, 'livePlayerGift', { id: LIVES.gift });
    expect(await app.routeName()).toBe('HomeNews');
  });

  test('lets its owner fill the shop, manage a notice and resume a live', async ({ app, page, sandbox }) => {
    const live = liveOf(sandbox, OWN.giftReplay);
    live.status = STATUS.living;
    await app.open('liveAnchorInfo');
    await expect(text(page, '我的店鋪')).toBeVisible();
    await expect(text(page, sandbox.world.users[0]!.info.NickName)).toBeVisible();
    await expect(text(page, '已關註')).toBeHidden();
    await press(page, '前往生活超市');
    await expectVisit(app, 'liveGather', { isAdd: true });
    await showLives(page);
    const notice = page.getByRole('link', { name: '曉彤的旅行背囊清單' });
    await notice.click();
    await expect.poll(() => app.route()).toEqual({ name: 'liveNoticeInfoMe', params: { id: OWN.shopNotice } });
    await press(page, '刪除預告');
    await press(page, '確認');
    await expect.poll(() => app.routeName()).toBe('liveAnchorInfo');
    await expect(notice).toBeHidden();
    await press(page, '繼續直播');
    const params = { liveId: live.id, isContinue: true };
    await expect.poll(() => app.route()).toEqual({ name: 'livePusherGift', params });
  });

  test('offers to follow the anchor if the profile cannot load', async ({ app, page, sandbox }) => {
    sandbox.world.users[0]!.following = [];
    sandbox.answer('/UserHandler/GetHeadlineUserInfo', undefined, { drop: true });
    await app.open('liveAnchorInfo', { userId: GARDENER });
    await expect(text(page, '+ 關註')).toBeVisible();
  });

  test('shares its follow with the anchor’s profile', async ({ app, page, sandbox }) => {
    const user = sandbox.world.users[0]!;
    user.following = [];
    await app.open('liveAnchorInfo', { userId: GARDENER });
    await press(page, '+ 關註');
    await expect(text(page, '已添加關註')).toBeVisible();
    expect(user.following).toEqual([GARDENER]);

    await app.open('liveAnchorUserinfo', { id: RESTING_LIVE, userId: GARDENER });
    await expect(text(page, '個人信息')).toBeVisible();
    sandbox.answer('/UserHandler/CancelAttentionUser', { Code: 1001 });
    await press(page, '已關註');
    await expect(text(page, '取消關註失敗')).toBeVisible();
    sandbox.answer('/UserHandler/CancelAttentionUser', ({ usual }) => usual());
    await press(page, '已關註');
    await expect(text(page, '關註主播')).toBeVisible();
    await press(page, '返回');
    await expect(text(page, '+ 關註')).toBeVisible();
  });
});

test('a profile without a name shows the live’s, and its id can be copied', async ({ app, page, sandbox }) => {
  const { info } = sandbox.world.users.find((user) => user.info.ID === GARDENER)!;
  info.BornTime = (Date.now() - 33.5 * 365 * DAY) / 1000;
  const UserInfo = { ID: GARDENER, NickName: '', Detail: '', Sex: 2, Attentions: 1500, Fans: 12345 };
  sandbox.answer('/UserHandler/GetHeadlineUserInfo', { Code: 1000, UserInfo });
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.open('liveAnchorUserinfo', { id: RESTING_LIVE, userId: GARDENER });
  for (const words of [info.NickName, '33', '關註 1.5千', '粉絲 1.23萬', '這個人很懶，什麼都沒有留下'])
    await expect(text(page, words)).toBeVisible();
  await expect(page.getByRole('img', { name: '女' })).toBeVisible();
  await press(page, '復制');
  await expect(text(page, '復制成功')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(String(GARDENER));
});

test.describe('the fans', () => {
  test('are listed page by page without the user, followed back and written to', async ({ app, page, sandbox }) => {
    const { users } = sandbox.world;
    // The service lists the user as a fan, too, and expects `Kind` 2 for a fan who is no author.
    for (const user of users) Object.assign(user, { following: [ME], isSelfMedia: false });
    const { ID, NickName, ChatUserID } = users[1]!.info;
    const fan = row(page, NickName);
    await app.open('liveAnchorFans', { type: '1' });

    sandbox.answer('/UserHandler/AttentionUser', {}, { drop: true });
    await fan.getByRole('button', { name: '回關' }).click();
    await expect(text(page, '操作失敗')).toBeVisible();
    sandbox.answer('/UserHandler/AttentionUser', ({ usual }) => usual());
    await fan.getByRole('button', { name: '回關' }).click();
    await expect(text(page, '關註成功')).toBeVisible();
    await expect(fan).toContainText('已關註');
    expect(sandbox.requests('/UserHandler/AttentionUser').at(-1)?.body).toEqual({ AttentionUserID: ID, Kind: 2 });
    await expect(row(page, users[0]!.info.NickName)).toBeHidden();

    await fan.getByRole('button', { name: '更多' }).click();
    await press(page, '發私信');
    await expectVisit(app, 'messagePrivateLetter', { userId: ID, chatUserId: ChatUserID, isInterrelation: true });

    await scrollTo(page, text(page, '沒有更多了'));
    await expect(row(page, users.at(-1)!.info.NickName)).toBeVisible();
  });

  test('from the shop service have their follow button in the menu only', async ({ app, page, sandbox }) => {
    sandbox.answer('GET /c/livePlayer/fans', { data: [{ id: SELLER, name: '老主顧', avatarUrl: '', isfollow: 1 }] });
    await app.open('liveAnchorFans');
    await expect(row(page, '老主顧')).toHaveText('老主顧');
    expect(sandbox.requests('GET /c/livePlayer/fans')[0]?.query.followId).toBe(String(ME));
    await press(page, '更多');
    await press(page, '取消關註');
    await expect(text(page, '取消關註成功')).toBeVisible();
  });
});

test.describe('certification', () => {
  const PHOTOS = ['身份證正面照', '身份證反面照', '手持身份證照片'];
  const photo = (page: Page, box: string) => page.getByRole('button', { name: box, exact: true }).locator('img');

  async function choosePhoto(page: Page, box: string) {
    await press(page, box);
    const dialog = page.waitForEvent('filechooser');
    await page.getByText('相冊').click();
    await (await dialog).setFiles('src/assets/app/favicon.png');
    // The cropper is ready when the photo is as wide as the crop frame.
    const relativeWidth = () =>
      page.locator('cropper-image, cropper-selection').evaluateAll((elements) => {
        const [image = 0, frame = 1] = elements.map((element) => element.getBoundingClientRect().width);
        return image / frame;
      });
    await expect.poll(relativeWidth).toBeCloseTo(1, 1);
    await press(page, '選擇');
  }

  /** Submits the form and waits for the message that this shows. */
  async function submit(page: Page, message: string) {
    await press(page, '確定');
    await expect(text(page, message)).toBeVisible();
  }

  test('a first application asks for what is missing, then goes under review', async ({ app, page, sandbox }) => {
    sandbox.world.users[0]!.shop.liveAuthentication = undefined;
    await app.open('liveAnchorCertification');
    await press(page, '去認證');
    await page.getByLabel('昵稱').fill('  ');
    await submit(page, '請輸入昵稱');
    await page.getByLabel('昵稱').fill(' 曉彤 ');
    await submit(page, '請輸入身份證號碼');
    await page.getByLabel('身份證號').fill('A123456(7)');
    await submit(page, '請輸入真實姓名');
    await page.getByLabel('真實姓名').fill('陳曉彤');
    await submit(page, '請選擇出生日期');
    await press(page, '請選擇');
    await page.getByRole('dialog').getByRole('button', { name: '確定' }).click();
    await expect(text(page, '1997-07')).toBeVisible();
    for (const box of PHOTOS) {
      await submit(page, `請上傳${box}`);
      await choosePhoto(page, box);
      await expect(photo(page, box)).toHaveAttribute('src', /\/cos\//);
    }
    const [positiveImage, negativeImage, handIDCardImage] = await Promise.all(
      PHOTOS.map((box) => photo(page, box).getAttribute('src')),
    );

    await submit(page, '認證申請已提交');
    await expect(text(page, '申請成功,正在為您審核認證中')).toBeVisible();
    const born = Date.parse('1997-07-01T00:00+08:00');
    expect(sandbox.requests('POST /c/live/authentication')[0]?.body).toEqual({
      sex: 3,
      name: '曉彤',
      identity: 'A123456(7)',
      info: JSON.stringify({ born, actualName: '陳曉彤', positiveImage, negativeImage, handIDCardImage }),
    });
  });

  const OLD = '/pictures/landscape/1.webp';
  const INFO = { born: 0, actualName: '陳曉彤', positiveImage: OLD, negativeImage: OLD, handIDCardImage: OLD };
  const extra = '{"refuseReason":"照片反光"}';
  const REFUSED = { status: 3, sex: 1, name: '曉彤', identity: 'A1', info: JSON.stringify(INFO), extra };

  test('a refused application is corrected, even if the answer is lost', async ({ app, page, sandbox }) => {
    const { shop } = sandbox.world.users[0]!;
    shop.liveAuthentication = REFUSED;
    sandbox.answer('GET /c/live/authentication', {}, { drop: true });
    await app.open('liveAnchorCertification');
    await expect(text(page, '數據請求錯誤')).toBeVisible();
    sandbox.answer('GET /c/live/authentication', ({ usual }) => usual());
    await press(page, '刷新');
    await expect(text(page, '照片反光')).toBeVisible();
    await press(page, '重新認證');
    await expect(page.getByRole('checkbox', { name: '男' })).toBeChecked();
    await page.getByRole('checkbox', { name: '女' }).click();

    sandbox.answer('PUT /c/live/authentication', { Code: 1001, Msg: '稍後再試' });
    await submit(page, '稍後再試');
    sandbox.answer('PUT /c/live/authentication', ({ usual }) => usual());
    // The application arrives, but its answer is lost.
    await page.route(/\/authentication$/, async (route) => {
      if (route.request().method() === 'GET') return route.continue();
      await route.fetch();
      await route.abort();
    });
    await submit(page, '認證申請已提交');
    expect(shop.liveAuthentication).toMatchObject({ status: 1, sex: 2, info: REFUSED.info });
  });

  test('an application is sent with the photos that were chosen last', async ({ app, page, sandbox }) => {
    const { shop } = sandbox.world.users[0]!;
    shop.liveAuthentication = REFUSED;
    await app.open('liveAnchorCertification');
    await press(page, '重新認證');

    sandbox.answer('PUT /cos/*', '', { status: 400 });
    await choosePhoto(page, '身份證反面照');
    await expect(text(page, '上傳失敗，請稍後再試')).toBeVisible();

    const finishSlowUploads = holdAnswers(sandbox, 'PUT /cos/*');
    await choosePhoto(page, '身份證正面照');
    await choosePhoto(page, '手持身份證照片');
    await expect.poll(() => sandbox.requests('PUT /cos/*')).toHaveLength(3);
    await expect(text(page, '上傳中…')).toHaveCount(2);
    await submit(page, '照片上傳中，請稍候');
    // The first photo is replaced while its upload is still pending, and must not come back.
    sandbox.answer('PUT /cos/*', ({ usual }) => usual());
    await choosePhoto(page, '身份證正面照');
    await expect(photo(page, '身份證正面照')).toHaveAttribute('src', /\/cos\//);
    const positiveImage = await photo(page, '身份證正面照').getAttribute('src');
    finishSlowUploads();
    await expect(photo(page, '手持身份證照片')).toHaveAttribute('src', /\/cos\//);
    const handIDCardImage = await photo(page, '手持身份證照片').getAttribute('src');
    await submit(page, '認證申請已提交');
    expect(shop.liveAuthentication.info).toBe(JSON.stringify({ ...INFO, positiveImage, handIDCardImage }));
  });
});
