import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { expectNoToast } from '../helpers/toasts';
import { drag, press } from '../helpers/touch';

const RESOURCES = '/Screen/ScreenHandler/GetResources';

type Asked = { Offset: number; Limit: number; Conditon: Record<string, number> };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const programme = (page: Page, name: string) => page.getByRole('button', { name });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const chip = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const block = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
/** The first programme of a block whose title ends with the button 更多. */
const firstCard = (page: Page, name: string) => block(page, name).getByRole('button').nth(1);

const SERIES = 7;

test.describe('the tab', () => {
  // Depends on `app` for the order only: it has to start first.
  test.beforeEach(async ({ app: _, page }) => {
    await page.clock.install();
    await page.getByText('放映廳', { exact: true }).click();
    await expect(block(page, '猜妳喜歡')).toBeVisible();
  });

  test('a block turns its pages, and begins again after the last', async ({ page, sandbox }) => {
    const card = firstCard(page, '電影');
    const first = await card.innerText();
    const asked = () => (bodiesOf(sandbox, RESOURCES) as Asked[]).filter(({ Conditon }) => Conditon.RecommendType);

    for (let turn = 0; turn < 4; turn += 1) {
      const before = await card.innerText();
      await block(page, '電影').getByRole('button', { name: '換一換' }).click();
      await expect.poll(() => card.innerText()).not.toBe(before);
    }
    await expect.poll(() => card.innerText()).toBe(first);
    expect(asked().map(({ Offset }) => Offset)).toEqual([2, 3, 4, 1]);
    const Conditon = { ClassiFyID: 1, RecommendType: 1, UpFlag: 1 };
    expect(asked()[0]).toEqual({ Conditon, Offset: 2, Limit: 4, SimpleType: 1 });
  });

  test('更多 leads to the classify, and its shortcuts to the filter', async ({ app, page }) => {
    await block(page, '電視劇').getByRole('button', { name: '更多' }).click();
    await expect(tab(page, '電視劇')).toHaveAttribute('aria-selected', 'true');
    await expect(block(page, '都市眾生相')).toBeVisible();
    await press(page, '家庭');
    await expect(chip(page, '家庭')).toBeChecked();
    await programme(page, '茶樓三代').click();
    await expect.poll(() => app.routeName()).toBe('HallDetailScreen');
    await app.pressBack();
    await expect.poll(() => app.routeName()).toBe('Classify');
    await app.pressBack();
    await press(page, '篩選');
    await expect(chip(page, '家庭')).not.toBeChecked();
  });

  test('a pull reloads the programmes', async ({ page, sandbox }) => {
    for (const resource of sandbox.world.resources) resource.Name = `新${resource.Name}`;
    await drag(page, [195, 120], [195, 420]);
    await expect(block(page, '正在熱播').getByRole('button', { name: '新潮汐之間' })).toBeVisible();
  });

  test('the banner moves on only while visible, and swiping it turns no page', async ({ app, page, sandbox }) => {
    const slide = block(page, '精選').getByRole('button');
    await app.setActive(false);
    const shown = await slide.innerText();
    await page.clock.runFor(6000);
    await expect(slide).toHaveText(shown);

    // Only the swipe moves the banner now, as the app is still in the background.
    await drag(page, [330, 130], [60, 130]);
    await expect(slide).not.toHaveText(shown);
    await expect(tab(page, '推薦')).toHaveAttribute('aria-selected', 'true');

    const swiped = await slide.innerText();
    await app.setActive(true);
    await page.clock.runFor(5100);
    await expect(slide).not.toHaveText(swiped);
    await app.setActive(false);
    const Name = await slide.innerText();
    await slide.click();
    const { ID } = sandbox.world.resources.find((resource) => resource.Name === Name)!;
    await expect.poll(() => app.route()).toMatchObject({ name: 'HallDetailScreen', params: { CurrentID: ID } });
  });

  test('a card opens its programme, unless it may not be played here', async ({ app, page, sandbox }) => {
    const card = block(page, '正在熱播').getByRole('button', { name: '潮汐之間' });
    sandbox.world.blockedHere = [SERIES];
    await card.click();
    await expect(page.getByText('因版權問題，暫時無法播放')).toBeVisible();
    await press(page, '關閉提示');
    sandbox.world.blockedHere = [];
    await card.click();
    await expect.poll(() => app.route()).toMatchObject({ name: 'HallDetailScreen', params: { CurrentID: SERIES } });
  });

  test('a card that was overtaken by another one can be pressed again', async ({ app, page, sandbox }) => {
    const JUDGE = '/Util/UtilHandler/JudgePlayVedio';
    const cards = block(page, '正在熱播').getByRole('button');
    holdAnswers(sandbox, JUDGE);
    // Keeps the loading toast from covering the second card.
    await app.stopClock();
    await cards.nth(0).click();
    await page.clock.runFor(200);
    await expect.poll(() => sandbox.requests(JUDGE)).toHaveLength(1);
    sandbox.answer(JUDGE, ({ usual }) => usual());
    await cards.nth(1).click();
    await page.clock.resume();
    await expect.poll(() => app.routeName()).toBe('HallDetailScreen');
    await app.pressBack();
    await expect.poll(() => app.routeName()).not.toBe('HallDetailScreen');
    await cards.nth(0).click();
    await expect.poll(() => app.routeName()).toBe('HallDetailScreen');
  });

  test('a short play opens in its pager', async ({ app, page }) => {
    await firstCard(page, '短劇').click();
    await expect.poll(() => app.route()).toMatchObject({ name: 'ShortPlayWatchAll', params: { count: 0 } });
  });
});

test('the filter ignores late answers, and another classify clears the choices', async ({ app, page, sandbox }) => {
  await app.open('Classify');
  await expect(programme(page, '最後一班渡輪')).toBeVisible();

  const release = holdAnswers(sandbox, RESOURCES);
  await chip(page, '日本').click();
  await expect.poll(() => (bodiesOf(sandbox, RESOURCES) as Asked[]).at(-1)?.Conditon.AreaID).toBeGreaterThan(0);
  sandbox.answer(RESOURCES, ({ usual }) => usual());
  await chip(page, '更早').click();
  await expect(programme(page, '舊書店的信')).toBeVisible();
  await page.clock.install();
  release();
  await app.letTimePass();
  await expect(programme(page, '星空旅人')).toBeHidden();

  await tab(page, '綜藝').click();
  await expect(programme(page, '一日店長')).toBeVisible();
  const Conditon = { ClassiFyID: 3, AreaID: 0, CategoryID: 0, Year: 0 };
  expect(bodiesOf(sandbox, RESOURCES).at(-1)).toMatchObject({ Conditon });
});

test('a score may come as a number', async ({ app, page, sandbox }) => {
  sandbox.world.resources.find(({ Name }) => Name === '最後一班渡輪')!.Score = 9;
  await app.open('Classify');
  await expect(programme(page, '最後一班渡輪')).toContainText('9.0');
});

test('the history deletes what was selected, and nothing else', async ({ app, page, sandbox }) => {
  const entries = page.getByRole('button', { name: /已看/ });
  const [, second, third, ...others] = sandbox.world.users[0]!.history.map(({ ID }) => ID);
  async function remove() {
    await press(page, '刪除');
    await press(page, '確認');
    await expect(button(page, '編輯')).toBeVisible();
  }
  await app.signIn();
  await app.open('videoHistory');
  await expect(page.getByRole('button', { name: /潮汐之間/ })).toContainText('00:00:12潮汐之間第1集 已看20%');
  await press(page, '編輯');
  await expect(button(page, '刪除')).toBeDisabled();
  for (const index of [1, 2]) await page.getByRole('checkbox').nth(index).click();
  await remove();
  await expect(entries).toHaveCount(4);

  await press(page, '編輯');
  await press(page, '全選');
  await page.getByRole('checkbox', { name: /潮汐之間/ }).click();
  await remove();
  await expect(page.getByText('刪除成功')).toBeVisible();
  await expect(entries).toHaveCount(1);
  const deleted = bodiesOf(sandbox, '/Screen/ScreenHandler/DeleteVideoHistory');
  expect(deleted).toMatchObject([{ IDs: [second, third] }, { IDs: others }]);
});

test('an entry whose programme is gone leaves the others in both histories', async ({ app, page, sandbox }) => {
  const [kept] = sandbox.world.users[0]!.history;
  const Data = [{ ID: 99, Video: null, Resource: null }, kept];
  sandbox.answer('/Screen/ScreenHandler/GetVideoHistory', { Code: 1000, Data });
  await app.signIn();
  await page.getByText('我的', { exact: true }).click();
  await expect(page.getByText('潮汐之間 第1集')).toBeVisible();
  await app.open('videoHistory');
  await expect(page.getByText('00:00:12')).toBeVisible();
});

test('an artiste is found by category and shows a profile', async ({ app, page }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.open('actorCenter');
  await tab(page, '女藝人').click();
  await page.getByRole('button', { name: /林曉彤/ }).click();
  await expect(page.getByText('最喜歡的')).toBeVisible();
  await press(page, '藝員微博');
  await expect(page.getByText('微博鏈接已經復制')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('https://microblog.example/u/200');
});

test('casting starts at the position, and leaving asks whether it ends', async ({ app, page, sandbox }) => {
  const playing = () => sandbox.world.receivers.map((receiver) => receiver.playing);
  await app.open('lbPlayer', { res: { playSource: 'film.mp4', current: 12 } });
  await press(page, '投屏到睡房機頂盒');
  await expect(page.getByText('投屏中')).toBeVisible();
  await expect.poll(playing).toEqual([undefined, { address: 'film.mp4', start: 12 }]);
  await app.pressBack();
  await press(page, '結束');
  await expect.poll(playing).toEqual([undefined, undefined]);
  await expect.poll(() => app.routeName()).not.toBe('lbPlayer');
});

test.describe('subtitles', () => {
  const REGISTER = '/Screen/ScreenHandler/UploadSubtitle';
  const SUBTITLES = '1\n00:00:01,000 --> 00:00:02,000\n一\n';
  /** Closes the dialog by its title; the upload goes on. */
  const closeDialog = (page: Page) => press(page, '字幕上傳（第03集）');

  async function pick(page: Page, name: string, { episode = '03', content = SUBTITLES } = {}) {
    const chooser = page.waitForEvent('filechooser');
    await press(page, `上傳第${episode}集字幕`);
    await (await chooser).setFiles({ name, mimeType: 'text/plain', buffer: Buffer.from(content) });
  }

  test.beforeEach(async ({ app }) => {
    await app.signIn();
    await app.open('uploadSubtitles', { sourceId: SERIES });
  });

  test('a file is stored and registered, also when its dialog is closed early', async ({ page, sandbox }) => {
    await expect(page.getByRole('radio')).toHaveText(['1 ~ 10', '11 ~ 15']);
    await pick(page, '第3集.ass');
    await expect(page.getByText('字幕文件只支持 .vtt 和 .srt 格式')).toBeVisible();
    await press(page, '取消');
    await pick(page, '第3集.srt', { content: '一' });
    await expect(page.getByText('無法讀取這個字幕文件')).toBeVisible();
    await press(page, '取消');

    const release = holdAnswers(sandbox, 'PUT /cos/*');
    // The file gets another name in the storage, where a `#` would cut its address short.
    await pick(page, '第#3集.SRT');
    await closeDialog(page);
    release();
    await expect(page.getByText('第03集(已上傳字幕，待審核)')).toBeVisible();
    const SubtitleURL = expect.stringMatching(/\/subtitles\/[\w-]{36}\.SRT$/);
    expect(bodiesOf(sandbox, REGISTER)).toEqual([{ VideoID: 7003, SubtitleURL }]);
  });

  test('of two uploads at once, the dialog shows and cancels only its own', async ({ page, sandbox }) => {
    const uploads = () => sandbox.requests('PUT /cos/*');
    const releaseFirst = holdAnswers(sandbox, 'PUT /cos/*');
    await pick(page, 'a.srt');
    await expect.poll(uploads).toHaveLength(1);
    await closeDialog(page);
    holdAnswers(sandbox, 'PUT /cos/*');
    await pick(page, 'b.srt', { episode: '04' });
    await expect.poll(uploads).toHaveLength(2);

    releaseFirst();
    await expect(page.getByText('第03集(已上傳字幕，待審核)')).toBeVisible();
    await press(page, '取消上傳');
    const aborted = page.waitForEvent('requestfailed', (request) => request.method() === 'PUT');
    await press(page, '確定');
    await aborted;
    await expect(page.getByText('字幕上傳（第04集）')).toBeHidden();
    await expectNoToast(page, '上傳失敗');
    expect(bodiesOf(sandbox, REGISTER)).toMatchObject([{ VideoID: 7003 }]);
  });

  test('a refused file says why; one that cannot be stored registers nothing', async ({ page, sandbox }) => {
    sandbox.answer(REGISTER, { Code: 1001, Msg: '字幕時間有誤' });
    await pick(page, 'a.vtt');
    await expect(page.getByText('字幕時間有誤')).toBeVisible();
    await expect(page.getByText('字幕上傳（第03集）')).toBeHidden();
    await expect(page.getByText('已上傳字幕')).toBeHidden();
    expect(sandbox.requests(REGISTER)).toHaveLength(1);

    sandbox.answer('PUT /cos/*', '', { status: 403 });
    await pick(page, 'a.vtt');
    await expect(page.getByRole('dialog').filter({ hasText: '錯誤提示' })).toContainText(
      /上傳失敗，請稍後再試\s+上传出错：errorCode=.+statusCode=403/,
    );
    await expect(page.getByText('取消上傳')).toBeHidden();
    expect(sandbox.requests(REGISTER)).toHaveLength(1);
  });
});
