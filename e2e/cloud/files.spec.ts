import type { Page } from '@playwright/test';
import { SHARED } from '../../sandbox/cloud/drive';
import { DAY } from '../../sandbox/durations';
import { expect, test } from '../helpers/app';
import { gate, holdAnswers } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';
import { expectMoving } from '../helpers/video';

/** The rows of the file list, which are recognised by their date. */
const entries = (page: Page) => page.getByRole('button', { name: /\d{4}-\d\d-\d\d/ });

const FILM = /離島日出/;
const FILE_CONTENTS = '**/cos/cloud/**';

async function tick(page: Page, ...names: RegExp[]) {
  await page.getByRole('button', { name: '編輯' }).click();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
}

async function removeTicked(page: Page, message: string) {
  await page.getByRole('button', { name: '刪除' }).click();
  await page.getByText('刪除', { exact: true }).last().click();
  await page.getByRole('button', { name: '確認' }).click();
  await expect(page.getByText(message)).toBeVisible();
}

async function createFolder(page: Page, name: string) {
  await page.getByRole('button', { name: '新建文件夾' }).click();
  await page.getByPlaceholder('請輸入文件夾名稱').fill(name);
  await page.getByRole('button', { name: '確認' }).click();
}

test.beforeEach(async ({ app }) => {
  await app.signIn();
  await app.open('Cloud', { routeName: 'CloudFiles' });
});

test('folders open and close, also by the back key, and uploads go to the open one', async ({ app, page }) => {
  const uploadFolder = () => page.evaluate(() => globalThis.workbench.state().omuReducer.cloudPageId);
  await page.getByRole('button', { name: /^工作文件/ }).click();
  await expect(page.getByText('租約.pdf')).toBeVisible();
  expect(await uploadFolder()).toBeGreaterThan(0);
  await app.pressBack();
  await expect(page.getByText('我的文件')).toBeVisible();
  expect(await uploadFolder()).toBe(0);
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('CloudIndex');
});

test('the open folder stays open behind another tab, and is not left during a selection', async ({ page }) => {
  await page.evaluate(() => globalThis.workbench.navigate('Cloud', { screen: 'CloudFiles', params: { id: 2 } }));
  await expect(page.getByText('租約.pdf')).toBeVisible();
  await page.getByRole('tab', { name: '我的', exact: true }).click();
  await expect(page.getByText(/^[\d.]+K\/100G$/)).toBeVisible();
  await page.getByRole('tab', { name: '首頁' }).click();
  await page.getByRole('button', { name: /^我的文件/ }).click();
  await expect(page.getByText('租約.pdf')).toBeVisible();
  await page.getByRole('button', { name: '編輯' }).click();
  const file = page.getByRole('checkbox', { name: /租約/ });
  await expect(file).toBeVisible();
  // During a selection, a cover over the header takes this press.
  await page.getByRole('button', { name: '返回上級' }).click({ force: true });
  await file.click();
  await expect(file).toBeChecked();
});

test('a late listing does not bring back what was deleted', async ({ app, page, sandbox }) => {
  await expect(page.getByText('離島日出.mp4')).toBeVisible();
  const asked = gate();
  const late = gate();
  // The listing is made before the deletion, and arrives after it.
  sandbox.answer('/UserHandler/GetNetworkDiskFile', async ({ usual }) => {
    const before = await usual();
    asked.open();
    await late.opened;
    return before;
  });
  await page.getByRole('tab', { name: '上傳', exact: true }).click();
  await createFolder(page, '新的');
  await asked.opened;

  sandbox.answer('/UserHandler/GetNetworkDiskFile', ({ usual }) => usual());
  await tick(page, FILM);
  await removeTicked(page, '刪除成功');
  await page.clock.install();
  late.open();
  await app.letTimePass();
  await expect(page.getByText('離島日出.mp4')).toHaveCount(0);
});

test('open sheets are hidden behind a screen that a link opens, and come back unchanged', async ({ app, page }) => {
  await tick(page, /使用說明/);
  await page.getByRole('button', { name: '移動', exact: true }).click();
  await page.getByRole('button', { name: '新建文件夾' }).click();
  const field = page.getByPlaceholder('請輸入文件夾名稱');
  await field.fill('說明');
  await app.openLink('vazirod://halldetail?id=9');
  await expect.poll(() => app.routeName()).toBe('HallDetailScreen');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await app.pressBack();
  await field.press('End');
  await page.keyboard.type('書');
  await expect(field).toHaveValue('說明書');
  await app.pressBack();
  await expect(field).toBeHidden();
  await expect(page.getByText('選擇移動位置')).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(await app.routeName()).toBe('CloudFiles');
});

test('ticked entries move into the folder that is open in the sheet', async ({ app, page, sandbox }) => {
  await tick(page, /使用說明/, /家裡/);
  await page.getByRole('button', { name: '移動', exact: true }).click();
  await page.getByRole('button', { name: '移動到此' }).click();
  await expect(page.getByText('不能移動至同級目錄')).toBeVisible();
  const sheet = page.getByRole('dialog', { name: '選擇移動位置' });
  const folder = (name: string) => sheet.getByRole('button', { name, exact: true });
  await expect(folder('旅行照片')).toBeVisible();
  await expect(folder('家裡')).toHaveCount(0);

  await createFolder(page, ' 旅行照片 ');
  await expect(page.getByText('存在重名文件')).toBeVisible();
  await page.getByPlaceholder('請輸入文件夾名稱').fill('說明書');
  await page.getByRole('button', { name: '確認' }).click();
  // The sheet has opened the new folder, so the next one is created inside it.
  await expect(folder('說明書')).toBeVisible();
  await createFolder(page, '相機');
  await expect(folder('相機')).toBeVisible();
  await folder('Kestro雲盤').click();
  await folder('工作文件').click();
  await expect(folder('旅行照片')).toHaveCount(0);
  await folder('返回上級').click();
  await folder('說明書').click();
  await expect(folder('旅行照片')).toHaveCount(0);
  await page.getByRole('button', { name: '移動到此' }).click();
  await expect(page.getByText('移動成功')).toBeVisible();
  await expect(page.getByText('使用說明.txt')).toHaveCount(0);
  await page.getByRole('button', { name: /^說明書/ }).click();
  await expect(page.getByText('使用說明.txt')).toBeVisible();
  await expect(page.getByText('家裡')).toBeVisible();
  await expect(page.getByText('相機')).toBeVisible();
  const [files] = bodiesOf(sandbox, '/UserHandler/UpdateNetworkDiskFiles');
  expect(files).toMatchObject({ NetworkDiskFiles: [{ Level: 2 }, { Level: 2 }] });

  await app.pressBack();
  await expect(page.getByText('說明書')).toBeVisible();
});

test('a failed deletion says so, and the next one deletes exactly what is ticked', async ({ page, sandbox }) => {
  sandbox.answer('/UserHandler/DeleteNetworkDiskFiles', { Code: 1999 });
  await tick(page, FILM);
  await removeTicked(page, '刪除失敗，請稍後再試');
  sandbox.answer('/UserHandler/DeleteNetworkDiskFiles', ({ usual }) => usual());
  await page.getByRole('button', { name: '編輯' }).click();
  await page.getByRole('button', { name: '全選' }).click();
  await page.getByRole('checkbox', { name: /使用說明/ }).click();
  await removeTicked(page, '刪除成功');
  await expect(entries(page)).toHaveText([/使用說明/]);
});

test('files of one type can be renamed and deleted while the drive still loads', async ({ app, page, sandbox }) => {
  await page.getByRole('tab', { name: '首頁' }).click();
  await page.getByRole('button', { name: '圖片' }).click();
  await expect(page.getByRole('button', { name: /盲盒/ })).toBeVisible();
  await app.pressBack();
  await page.getByRole('button', { name: '視頻' }).click();
  sandbox.answer('/UserHandler/GetNetworkDiskFile', ({ body, usual }) =>
    (body as { FileType?: string }).FileType ? usual() : new Promise(() => {}),
  );
  await tick(page, FILM);
  await page.getByRole('button', { name: '重命名' }).click();
  await page.getByRole('textbox').fill(' ');
  await page.getByText('確定').click();
  await expect(page.getByText('請輸入文件名')).toBeVisible();
  await page.getByRole('textbox').fill('清晨');
  await page.getByText('確定').click();
  await expect(page.getByText('重命名成功')).toBeVisible();
  await expect(page.getByRole('button', { name: /清晨/ }).locator('img')).toBeVisible();
  await tick(page, /清晨/);
  await removeTicked(page, '刪除成功');
  await expect(page.getByText('空空如也').filter({ visible: true })).toBeVisible();
});

test('a refused deletion leaves the files of one type ticked', async ({ app, page, sandbox }) => {
  sandbox.answer('/UserHandler/DeleteNetworkDiskFiles', { Code: 1999 });
  await page.getByRole('button', { name: '分類' }).click();
  await page.getByRole('radio', { name: '視頻' }).click();
  await expect.poll(() => app.routeName()).toBe('cloudType');
  await tick(page, FILM);
  await removeTicked(page, '刪除失敗，請稍後再試');
  sandbox.answer('/UserHandler/DeleteNetworkDiskFiles', ({ usual }) => usual());
  await removeTicked(page, '刪除成功');
});

test('a change is reported as done even if the list cannot be loaded again', async ({ page, sandbox }) => {
  await expect(page.getByText('離島日出.mp4')).toBeVisible();
  sandbox.answer('/UserHandler/GetNetworkDiskFile', { Code: 1999 });
  await tick(page, FILM);
  await removeTicked(page, '刪除成功，列表加載失敗，請稍後再試');
  sandbox.answer('/UserHandler/GetNetworkDiskFile', { Code: 500, Msg: 'panic' }, { status: 500 });
  await page.getByRole('tab', { name: '上傳', exact: true }).click();
  await createFolder(page, '新的');
  await expect(page.getByText('文件夾已新建，列表加載失敗，請稍後再試')).toBeVisible();
});

test('changes whose answers are lost are reported as done', async ({ app, page, sandbox }) => {
  await page.route(/\/(Update|Delete)NetworkDiskFiles/, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await app.open('cloudType', { label: '視頻', FileType: 'video' });
  await tick(page, FILM);
  await page.getByRole('button', { name: '重命名' }).click();
  await page.getByRole('textbox').fill('離島日出 剪輯.mp4');
  await page.getByText('確定').click();
  await expect(page.getByText('重命名成功')).toBeVisible();
  await tick(page, /離島日出 剪輯/);
  await page.getByRole('button', { name: '移動', exact: true }).click();
  await page.getByRole('button', { name: '家裡' }).click();
  await page.getByRole('button', { name: '移動到此' }).click();
  await expect(page.getByText('移動成功')).toBeVisible();
  // This list holds the files of all folders, so a moved one stays in it, and ticked.
  await page.getByRole('button', { name: '移動', exact: true }).click();
  await page.getByRole('button', { name: 'Kestro雲盤' }).click();
  await page.getByRole('button', { name: '移動到此' }).click();
  const { files } = sandbox.world.users[0]!;
  await expect.poll(() => files.find(({ Name }) => Name === '離島日出 剪輯.mp4')?.ParentID).toBe(0);
  await removeTicked(page, '刪除成功');
  await expect(page.getByText(FILM)).toHaveCount(0);
});

test('two presses create a folder once, and it does not open over another screen', async ({ app, page, sandbox }) => {
  async function createAndLeave(name: string) {
    const answer = holdAnswers(sandbox, '/UserHandler/CreateNetworkDiskFiles');
    await page.getByRole('tab', { name: '上傳', exact: true }).click();
    await createFolder(page, name);
    await app.openLink('vazirod://articledetail?id=7');
    await expect.poll(() => app.routeName()).toBe('ArticleDetail');
    return answer;
  }
  const answerFirst = await createAndLeave('新的');
  await app.pressBack();
  await page.getByRole('button', { name: '確認' }).click();
  await expect(page.getByText('確認上次結果...')).toBeVisible();
  answerFirst();
  await expect(page.getByText('確認上次結果...')).toBeHidden();
  await expect(page.getByRole('button', { name: /^新的/ })).toHaveCount(1);
  expect(sandbox.requests('/UserHandler/CreateNetworkDiskFiles')).toHaveLength(1);

  const answerSecond = await createAndLeave('另一個');
  await page.clock.install();
  answerSecond();
  await app.letTimePass();
  expect(await app.routeName()).toBe('ArticleDetail');
});

test('the chosen order is kept after a deletion and a new folder, until the next visit', async ({ app, page }) => {
  await page.getByRole('button', { name: '排序' }).click();
  await page.getByRole('radio', { name: '按文件名排序' }).click();
  await expect(entries(page).first()).toContainText('工作文件');
  await tick(page, FILM);
  await removeTicked(page, '刪除成功');
  await expect(entries(page).first()).toContainText('工作文件');
  await page.getByRole('tab', { name: '上傳', exact: true }).click();
  await createFolder(page, '證件');
  await expect(entries(page).last()).toContainText('證件');

  await page.evaluate(() => globalThis.workbench.navigate('home'));
  await expect(page.getByText('證件')).toHaveCount(0);
  await app.open('Cloud', { routeName: 'CloudFiles' });
  await expect(entries(page).first()).toContainText('證件');
});

test('files can be sorted by name, size and date', async ({ page, sandbox }) => {
  // Sorting loads the drive again, which then shows the files of all folders in one list.
  for (const file of sandbox.world.users[0]!.files) file.ParentID = 0;
  for (const [order, first] of [
    ['按文件名排序', /一月拍攝清單/],
    ['按文件大小排序', /離島日出/],
    ['按修改時間排序', /旅行照片/],
  ] as const) {
    await page.getByRole('button', { name: '排序' }).click();
    await page.getByRole('radio', { name: order }).click();
    await expect(entries(page).first()).toContainText(first);
  }
  await expect(page.getByText('已經重新排序')).toBeVisible();
});

test('files are shared by a link with the selected validity', async ({ app, page, sandbox }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const user = sandbox.world.users[0]!;
  for (const file of user.files) Object.assign(file, { ParentID: 0, EncodeType: SHARED });
  await app.start();
  await app.open('Cloud', { routeName: 'CloudFiles' });
  await tick(page, /租約/);
  await page.getByRole('button', { name: '分享' }).click();
  await page.getByRole('radio', { name: '90天內有效' }).click();
  await expect(page.getByText('提取碼：')).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();
  await page.getByRole('button', { name: '分享' }).click();
  await expect(page.getByText('提取碼：')).toBeVisible();
  sandbox.answer('/UserHandler/CreateNetworkDiskShare', { Code: 1001, Msg: '暫不能分享' });
  await page.getByRole('radio', { name: '7天內有效' }).click();
  await expect(page.getByText('暫不能分享')).toBeVisible();
  await expect(page.getByRole('radio', { name: '90天內有效' })).toBeChecked();
  await page.getByRole('button', { name: '復制鏈接' }).click();
  await expect(page.getByText('復制成功')).toBeVisible();
  const { ID, CreateAt, ExpireTime, SharePassword, NetworkDiskFile } = user.shares[0]!;
  expect(NetworkDiskFile?.Name).toBe('租約.pdf');
  expect(Math.round(((ExpireTime - CreateAt) * 1000) / DAY)).toBe(90);
  const link = `${sandbox.url}/netdisk/extract/${ID}/${ExpireTime}    提取码：${SharePassword}`;
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(link);

  await page.getByRole('checkbox', { name: /租約/ }).click();
  await page.getByRole('checkbox', { name: /開支/ }).click();
  await expect(page.getByRole('checkbox', { name: /開支/ })).toBeChecked();
  await page.getByRole('button', { name: '分享' }).click();
  await expect(page.getByText('提取碼：')).toHaveCount(0);
  const answer = holdAnswers(sandbox, '/UserHandler/CreateNetworkDiskShare');
  const create = page.getByRole('button', { name: '生成鏈接' });
  await create.click();
  await expect(create).toBeDisabled();
  answer();
  await expect(page.getByText('提取碼：')).toBeVisible();
});

test('videos, documents and encrypted pictures open, or say that they did not load', async ({ app, page, sandbox }) => {
  const open = (name: RegExp) => page.getByRole('button', { name }).click();
  sandbox.answer('/UserHandler/GetNetworkDiskPayURL', { Code: 1999 });
  await open(FILM);
  await expect(page.getByText('加載失敗，請稍後再試')).toBeVisible();
  sandbox.answer('/UserHandler/GetNetworkDiskPayURL', ({ usual }) => usual());
  await open(FILM);
  await expectMoving(page);
  await app.pressBack();

  await page.route(FILE_CONTENTS, (route) => route.abort());
  await open(/使用說明/);
  await expect(page.getByText('下載失敗')).toBeVisible();
  await page.unroute(FILE_CONTENTS);
  const document = page.waitForEvent('popup');
  await open(/使用說明/);
  await expect((await document).getByText('把檔案拖進雲盤')).toBeVisible();

  await page.getByRole('button', { name: '分類' }).click();
  await page.getByRole('radio', { name: '圖片' }).click();
  const picture = page.waitForEvent('popup');
  await open(/盲盒/);
  const image = (await picture).locator('img');
  await expect.poll(() => image.evaluate((shown: HTMLImageElement) => shown.naturalWidth)).toBeGreaterThan(0);
});

test('a download ends with its login, and the next login loads the file anew', async ({ app, page }) => {
  await page.route(FILE_CONTENTS, () => {});
  const file = page.getByRole('button', { name: /行李清單/ });
  const former = page.waitForRequest(FILE_CONTENTS);
  await file.click();
  await former;

  await app.signIn();
  await app.open('Cloud', { routeName: 'CloudFiles' });
  const own = page.waitForRequest(FILE_CONTENTS);
  await file.click();
  await own;
  await app.pressBack();
  await expect(page.getByText('請稍後...')).toBeHidden();
  expect(await app.routeName()).toBe('CloudFiles');
});
