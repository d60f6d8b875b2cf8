import { readFileSync } from 'node:fs';
import type { FileChooser, Page, Request } from '@playwright/test';
import type { ContentItem } from '#/net/contract/items';
import type { Sandbox } from '../../sandbox/server';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { choose, reply } from '../helpers/broadcast';
import { holdAnswers } from '../helpers/gate';
import { expectMoving } from '../helpers/video';

const PICTURE = 'src/assets/app/icon.png';
const VIDEO = 'sandbox/public/media/micro.mp4';
const CATEGORIES = '/Item/ItemHandler/GetCategory';
const CREATE = '/Item/ItemHandler/CreateItems';
const ITEMS = '/Item/ItemHandler/GetItems';
/** The `Originality` of a work whose box '是否原創', ticked at first, has been cleared. */
const NOT_ORIGINAL = 2;

/** The colours of the publish button, which is grey until all pictures have been uploaded. */
const RED = 'rgb(248, 89, 89)';
const GREY = 'rgb(204, 204, 204)';

/** The items of the last request to publish. */
const publishedItems = (sandbox: Sandbox) =>
  (sandbox.requests(CREATE).at(-1)!.body as { ItemsList: Required<ContentItem>[] }).ItemsList;

/** The keys of a folder's uploaded files, oldest first. */
const uploadsIn = (sandbox: Sandbox, folder: string) =>
  [...sandbox.world.objects.keys()].filter((key) => key.startsWith(`${folder}/`));

/** Opens an editor from the news tab's "create" sheet. */
async function begin(page: Page, kind: string) {
  await page.getByRole('button', { name: '創作' }).click();
  await page.getByRole('dialog').getByText(kind, { exact: true }).click();
}
/** Types the title of a video, and leaves the field: while one has the focus, the publish button is hidden. */
async function typeTitle(page: Page, text: string) {
  await page.getByPlaceholder('添加標題').fill(text);
  await page.getByPlaceholder('添加標題').blur();
}
async function chooseFile(page: Page, file: Parameters<FileChooser['setFiles']>[0], open: () => Promise<void>) {
  const dialog = page.waitForEvent('filechooser');
  await open();
  await (await dialog).setFiles(file);
}
const addToHeadline = (page: Page, files: string[]) =>
  chooseFile(page, files, async () => {
    await page.getByRole('button', { name: '展示圖' }).click();
    await page.getByText('相冊').click();
  });

test.beforeEach(({ app }) => app.signIn());

test('a video is uploaded while its title is typed; two presses publish it once', async ({ app, page, sandbox }) => {
  await app.open('SelfMedia', { ID: sandbox.world.users[0]!.info.ID });
  // The button of the front screen: first that of the author's page, then the editor's.
  const publish = page.getByText('發布', { exact: true }).last();
  await publish.click();
  await chooseFile(page, VIDEO, () => page.getByRole('dialog').getByText('微視頻').click());
  await typeTitle(page, '山路');
  await publish.click();
  await expect(page.getByText('標題不足5個字')).toBeVisible();
  await typeTitle(page, '清晨的山路，慢慢走');
  await expect.poll(() => uploadsIn(sandbox, 'videos')).toHaveLength(1);
  await expect(page.getByText(/上傳/)).toHaveCount(0);
  await publish.dblclick();
  await expect(page.getByText('發布微視頻成功')).toContainText('審核通過後');
  expect(sandbox.requests(CREATE)).toHaveLength(1);
  const [created] = publishedItems(sandbox);
  for (const address of [created!.Content, created!.CoverURL])
    expect((await page.request.get(address)).ok()).toBe(true);
  await page.getByText('去個人中心').click();
  await expect.poll(() => app.routeName()).toBe('SelfMedia');
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});

test('a long video resumes its upload at the part that failed', async ({ page, sandbox }) => {
  // A box of free space, with which an MP4 file may end, makes the file long enough for four parts.
  const space = Buffer.alloc(3 * 1024 ** 2);
  space.writeUInt32BE(space.length);
  space.write('free', 4);
  const buffer = Buffer.concat([readFileSync(VIDEO), space]);
  await page.route(/partNumber=3/, (route) => route.fulfill({ status: 400 }), { times: 1 });
  await chooseFile(page, { name: 'long.mp4', mimeType: 'video/mp4', buffer }, () => begin(page, '微視頻'));
  await expect(page.getByText('上傳視頻失敗')).toBeVisible();
  await typeTitle(page, '清晨的山路，慢慢走');
  await page.getByText('發布', { exact: true }).click();
  await expect.poll(() => [...sandbox.world.objects.values()].some(({ content }) => content.equals(buffer))).toBe(true);
  // The part that failed has not reached the storage.
  const parts = sandbox.requests('PUT /cos/*').flatMap(({ query }) => query.partNumber ?? []);
  expect(parts).toEqual(['1', '2', '3', '4']);
});

test('the draft of a video keeps its new cover, and needs no second upload', async ({ app, page, sandbox }) => {
  await chooseFile(page, VIDEO, () => begin(page, '微視頻'));
  await page.getByPlaceholder('添加標題').fill('清晨的山路，慢慢走');
  await page.getByPlaceholder('簡介(選填)').fill('早上六點出發');
  await page.getByRole('checkbox', { name: '是否原創' }).click();
  await page.getByRole('button', { name: '預覽視頻' }).click();
  await expectMoving(page);
  await app.pressBack();

  const changeCover = () => chooseFile(page, PICTURE, () => page.getByRole('button', { name: '更換封面' }).click());
  await changeCover();
  await expect.poll(() => uploadsIn(sandbox, 'images')).toHaveLength(2);
  await expect(page.getByText('上傳預覽圖中')).toHaveCount(0);
  await page.route('**/cos/images/**', (route) => route.fulfill({ status: 403 }));
  await changeCover();
  await expect(page.getByText('上傳失敗')).toBeVisible();
  await page.getByText('存草稿').click();
  await expect(page.getByText('保存草稿成功')).toBeVisible();
  await app.pressBack();

  await begin(page, '草稿箱(1)');
  await page.getByText('清晨的山路').click();
  // The address of the preview is signed for a short time, so a draft needs a new one.
  await expect.poll(() => sandbox.requests('/UserHandler/GetAuthURL').length).toBe(2);
  await page.getByText('發布', { exact: true }).click();
  await expect(page.getByText('發布微視頻成功')).toBeVisible();
  expect(uploadsIn(sandbox, 'videos')).toHaveLength(1);
  // The first picture is the cover that the app has taken from the video.
  const [, newCover] = uploadsIn(sandbox, 'images');
  const CoverURL = expect.stringContaining(newCover!);
  const work = { Title: '清晨的山路，慢慢走', Description: '早上六點出發', CoverURL, Originality: NOT_ORIGINAL };
  expect(sandbox.requests(CREATE)[0]!.body).toMatchObject({ ItemsList: [work] });
});

test('a video that cannot be read shows an error', async ({ app, page }) => {
  const broken = { name: 'broken.mp4', mimeType: 'video/mp4', buffer: Buffer.from('no video') };
  await chooseFile(page, broken, () => begin(page, '微視頻'));
  await expect(page.getByText('選擇視頻失敗')).toBeVisible();
  expect(await app.routeName()).toBe('HomeNews');
});

test('a headline is saved as a draft, and leaves the drafts once published', async ({ app, page, sandbox }) => {
  const text = page.getByPlaceholder('分享妳此刻的想法');
  const publish = page.getByRole('button', { name: '發布' });
  await begin(page, '微頭條');
  await text.fill('今天的日落');
  await publish.click();
  await expect(page.getByText('請添加至少一張展示圖')).toBeVisible();
  await page.getByRole('checkbox', { name: '是否原創' }).click();
  await addToHeadline(page, [PICTURE]);
  await expect(publish).toHaveCSS('background-color', RED);
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.getByText('保存', { exact: true }).click();
  await begin(page, '草稿箱(1)');
  await page.getByText('今天的日落').click();

  sandbox.answer(CREATE, { Code: 5000, Msg: '服務繁忙' });
  await publish.click();
  await expect(page.getByText('服務繁忙')).toBeVisible();
  await app.pressBack();
  await expect(text).toHaveCount(0);
  await page.getByText('今天的日落').click();
  await text.fill('今天的日落真美');
  await page.getByRole('button', { name: '刪除圖片 1' }).click();
  await expect(publish).toHaveCSS('background-color', GREY);
  await addToHeadline(page, [PICTURE, PICTURE]);
  await expect(publish).toHaveCSS('background-color', RED);
  sandbox.answer(CREATE, ({ usual }) => usual());
  await publish.click();
  await expect(page.getByText('發布微頭條成功')).toBeVisible();
  const items = publishedItems(sandbox);
  expect(items).toMatchObject([{ Content: '今天的日落真美', Originality: NOT_ORIGINAL }]);
  // The first picture was removed again.
  const added = uploadsIn(sandbox, 'images').slice(1);
  expect(items[0]!.Resources.map((address) => address.split('/cos/')[1]).sort()).toEqual(added.sort());
  await page.getByText('直接返回').click();
  await expect(page.getByText('今天的日落')).toHaveCount(0);
});

test('an unsaved text becomes a draft only if the system ends the app in the background', async ({ app, page }) => {
  const text = page.getByPlaceholder('分享妳此刻的想法');
  await begin(page, '微頭條');
  await text.fill('今天的日落');
  await app.setActive(false);
  await app.setActive(true);
  await page.getByRole('button', { name: '返回' }).last().click();
  await page.getByText('取消', { exact: true }).click();

  await begin(page, '微頭條');
  await text.fill('明天的日出');
  await app.setActive(false);
  await app.start();
  await begin(page, '草稿箱(1)');
  await page.getByText('明天的日出').click();
  await expect(text).toHaveValue('明天的日出');
});

test('an upload is cancelled when its login ends', async ({ app, page, sandbox }) => {
  holdAnswers(sandbox, 'PUT /cos/*');
  const isUpload = (request: Request) => request.method() === 'PUT';
  await begin(page, '微頭條');
  const sent = page.waitForRequest(isUpload);
  await addToHeadline(page, [PICTURE]);
  await sent;
  const cancelled = page.waitForEvent('requestfailed', isUpload);
  await signInElsewhere(app, sandbox);
  await cancelled;
});

test('an article whose answer was lost is not sent again if the service has it', async ({ app, page, sandbox }) => {
  await begin(page, '資訊');
  await page.getByPlaceholder('添加標題').fill('離島一日遊');
  await page.getByText('下一步').click();
  sandbox.answer(CREATE, ({ usual }) => usual(), { status: 504 });
  sandbox.answer(ITEMS, undefined, { drop: true });
  const publish = page.getByText('發布', { exact: true });
  await publish.click();
  await expect(page.getByText('暫時無法確認是否已發布')).toBeVisible();
  await page.getByText('知道了').click();
  const release = holdAnswers(sandbox, ITEMS);
  await publish.click();
  await app.openLink('vazirod://articledetail?id=7');
  await expect.poll(() => app.routeName()).toBe('ArticleDetail');
  release();
  await expect(page.getByText('發布資訊成功')).toBeVisible();
  expect(sandbox.requests(CREATE)).toHaveLength(1);
  await page.getByText('直接返回').click();
  await expect.poll(app.depth).toBe(2);
  expect(await app.routeName()).toBe('ArticleDetail');
});

test('an article of words and a picture is published with its covers and category', async ({ app, page, sandbox }) => {
  await begin(page, '資訊');
  await page.getByText('下一步').click();
  await expect(page.getByText('請輸入標題')).toBeVisible();
  await page.getByPlaceholder('添加標題').fill('離島一日遊');
  await page.getByLabel('正文').fill('趕在日出前上山。');
  const captions = page.getByPlaceholder('添加描述（最多30字）');
  const addPicture = async (caption: string) => {
    const count = await captions.count();
    await chooseFile(page, PICTURE, () => page.getByRole('button', { name: '添加圖片' }).click());
    await expect(captions).toHaveCount(count + 1);
    await captions.last().fill(caption);
  };
  await addPicture('山腳');
  // In an empty paragraph, this key removes the picture above.
  await page.getByLabel('正文').last().press('Backspace');
  await expect(captions).toHaveCount(0);
  await addPicture('山路');
  await addPicture('山頂的雲');
  await page.getByRole('button', { name: '刪除' }).first().click();
  await page.getByText('確定', { exact: true }).click();
  await expect(captions).toHaveCount(1);

  await page.getByText('下一步').click();
  await expect(page.getByRole('radio', { checked: true })).toHaveText('單圖');
  await page.getByRole('radio', { name: '多圖' }).click();
  const publish = page.getByText('發布', { exact: true });
  await publish.click();
  await expect(page.getByText('請上傳預覽圖')).toBeVisible();
  // The first cover is the article's picture.
  for (const name of ['封面圖 2', '封面圖 3']) {
    const cover = page.getByRole('button', { name });
    await chooseFile(page, PICTURE, () => cover.click());
    await expect(cover.getByText('添加封面圖')).toHaveCount(0);
  }
  await page.getByRole('checkbox', { name: '是否原創' }).click();
  await expect(page.getByRole('checkbox', { name: '是否原創' })).not.toBeChecked();
  await app.pressBack();
  sandbox.answer(CATEGORIES, undefined, { drop: true });
  await page.getByText('下一步').click();
  await page.getByRole('button', { name: '資訊分類' }).click();
  await expect(page.getByText('加載失敗，請稍後再試')).toBeVisible();
  sandbox.answer(CATEGORIES, ({ usual }) => usual());
  await choose(page, '資訊分類', '財經');
  await page.getByText('存草稿').click();
  await expect(page.getByText('保存草稿成功')).toBeVisible();
  await publish.click();
  await expect(page.getByText('發布資訊成功')).toBeVisible();
  const items = publishedItems(sandbox);
  const { Content, Resources } = items[0]!;
  const { ID: CategoryID } = sandbox.world.newsCategories.find(({ Name }) => Name === '財經')!;
  expect(items).toMatchObject([{ CategoryID, Originality: NOT_ORIGINAL }]);
  expect(new Set(Resources).size).toBe(3);
  expect(JSON.parse(Content).contentList).toMatchObject([
    { type: 'TEXT', content: '趕在日出前上山。' },
    { type: 'IMAGE', content: '山頂的雲', remoteUrl: Resources[0] },
  ]);
  await page.getByText('直接返回').click();
  await expect(page.getByText('下一步')).toHaveCount(0);
  await app.open('DraftBox');
  await expect(page.getByText('空空如也')).toBeVisible();
});

test('a draft of an article keeps later changes', async ({ page }) => {
  const title = page.getByPlaceholder('添加標題');
  const saveAndLeave = async () => {
    await page.getByRole('button', { name: '返回' }).last().click();
    await page.getByText('保存', { exact: true }).click();
    await expect(title).toHaveCount(0);
  };
  await begin(page, '資訊');
  await title.fill('離島一日遊');
  await saveAndLeave();
  await begin(page, '草稿箱(1)');
  await page.getByText('離島一日遊').click();
  await title.fill('離島兩日遊');
  await page.getByLabel('正文').fill('第二天看日出。');
  await saveAndLeave();
  await page.getByText('離島兩日遊').click();
  await expect(page.getByLabel('正文')).toHaveValue('第二天看日出。');
  await page.getByLabel('正文').fill('第二天下雨。');
  await saveAndLeave();
  await page.getByText('離島兩日遊').click();
  await expect(page.getByLabel('正文')).toHaveValue('第二天下雨。');
});

test('an article waits for its video’s upload, and closes unasked if unchanged', async ({ app, page, sandbox }) => {
  // The video's cover, which is uploaded first, is refused.
  await page.route('**/cos/images/**', (route) => route.fulfill({ status: 403 }));
  await begin(page, '資訊');
  await page.getByPlaceholder('添加標題').fill('離島一日遊');
  await chooseFile(page, VIDEO, () => page.getByRole('button', { name: '添加視頻' }).click());
  await expect(page.getByText('上傳失敗，點擊重試')).toBeVisible();
  await page.unroute('**/cos/images/**');
  const next = page.getByText('下一步');
  // This press also repeats the upload.
  await next.click();
  await expect(page.getByText('請等待視頻上傳完成')).toBeVisible();
  await expect(page.getByText('上傳失敗，點擊重試')).toHaveCount(0);
  await expect(page.getByText('上傳中')).toHaveCount(0);
  expect(uploadsIn(sandbox, 'item_news_video')).toHaveLength(1);

  await next.click();
  await expect(page.getByRole('radio', { checked: true })).toHaveText('單圖');
  await choose(page, '資訊分類', '旅遊');
  await page.getByText('存草稿').click();
  await expect(page.getByText('保存草稿成功')).toBeVisible();
  await app.pressBack();
  await expect(page.getByText('封面設置')).toHaveCount(0);
  await app.pressBack();
  await expect(next).toHaveCount(0);

  await begin(page, '草稿箱(1)');
  await page.getByText('離島一日遊').click();
  await next.click();
  await expect(page.getByRole('button', { name: '資訊分類' })).toContainText('旅遊');
  await app.pressBack();
  await expect(next).toBeVisible();
  await app.pressBack();
  await expect(next).toHaveCount(0);
  await expect(page.getByText('是否保存草稿?')).toHaveCount(0);
});

test('an article can be left during an upload, which its draft then repeats', async ({ app, page, sandbox }) => {
  // The first upload stays pending.
  await page.route('**/cos/item_news_video/**', () => {}, { times: 1 });
  const title = page.getByPlaceholder('添加標題');
  await begin(page, '資訊');
  await title.fill('離島一日遊');
  await chooseFile(page, VIDEO, () => page.getByRole('button', { name: '添加視頻' }).click());
  await expect(page.getByText('上傳中')).toBeVisible();
  await app.pressBack();
  await reply(page, '正在上傳視頻中，確定退出?', '取消');
  await app.pressBack();
  await reply(page, '正在上傳視頻中，確定退出?', '退出');
  await reply(page, '是否保存草稿?', '保存');
  await expect(title).toHaveCount(0);

  await begin(page, '草稿箱(1)');
  await page.getByText('離島一日遊').click();
  await expect.poll(() => uploadsIn(sandbox, 'item_news_video')).toHaveLength(1);
  await expect(page.getByText('上傳中')).toHaveCount(0);
  await page.getByText('下一步').click();
  await page.getByText('發布', { exact: true }).click();
  await expect(page.getByText('發布資訊成功')).toBeVisible();
  const [{ remoteUrl }] = JSON.parse(publishedItems(sandbox)[0]!.Content).contentList;
  expect((await page.request.get(remoteUrl)).ok()).toBe(true);
});
