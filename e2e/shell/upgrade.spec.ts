import { version } from '../../src/config/release.json';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { bodiesOf } from '../helpers/requests';

const update = { update: true, name: '1.0.7', description: '新增夜間模式,修復播放卡頓' };

/** The values of a report's `Status`. */
const RUNNING = 1;
const FAILED = 2;

test('a newer release is offered with its notes and its download page', async ({ app, page, sandbox }) => {
  await page.clock.install();
  // Long release notes must not push the buttons off the screen.
  const AndroidDes = `全新首頁，更快的播放${'，修復已知問題'.repeat(40)}`;
  Object.assign(sandbox.world.appVersions[0]!, { AndroidCurrentVersion: '99.0.0', AndroidDes });
  await app.start();
  const dialog = page.getByRole('dialog', { name: '发现新版本 v99.0.0' });
  await expect(dialog).toContainText('1. 全新首頁2. 更快的播放');

  // Checking for updates again does not open a second dialog.
  await app.setNetwork('cellular');
  await app.letTimePass();
  await expect(dialog).toHaveCount(1);

  const download = page.waitForEvent('popup');
  await dialog.getByRole('button', { name: '立即升級' }).click();
  await expect(await download).toHaveURL(`${sandbox.url}/download`);
  await dialog.getByRole('button', { name: '下次再說' }).click();
  await expect(dialog).toBeHidden();
});

test('a hot update is downloaded, restarts the app and is reported', async ({ app, page, sandbox }) => {
  await page.clock.install();
  sandbox.world.update = update;
  await app.start();
  const dialog = page.getByRole('dialog', { name: `发现热更新 v${update.name}` });
  await expect(dialog).toContainText('1. 新增夜間模式2. 修復播放卡頓');
  expect(await page.evaluate(() => workbench.state().mainReducer.isCodePushStatus)).toBe(true);
  await dialog.getByRole('button', { name: '立即更新' }).click();

  await expect.poll(() => sandbox.requests('/Util/Pushy/UpdatedStat').at(-1)?.body).toMatchObject({ Status: RUNNING });
  await app.letTimePass();
  await expect(dialog).toBeHidden();
  // The browser keeps downloaded updates between tests, so the next one would run this update.
  await page.evaluate(async () => (await navigator.storage.getDirectory()).removeEntry('updates', { recursive: true }));
});

test('a forced hot update begins by itself; its failure is shown and reported', async ({ app, page, sandbox }) => {
  sandbox.world.update = { ...update, metaInfo: '1' };
  const { open: loseConnection, opened: loss } = gate();
  await page.route('**/hot-update/package/*', (route) => loss.then(() => route.abort()));
  await app.start();
  const dialog = page.getByRole('dialog', { name: `发现热更新 v${update.name}` });
  await expect(dialog).toContainText('正在下載中... 0%');
  await expect(dialog.getByRole('button')).toHaveCount(0);

  loseConnection();
  await expect(page.getByText('更新出錯，請重啟應用')).toBeVisible();
  await expect(dialog).toBeHidden();
  await expect
    .poll(() => bodiesOf(sandbox, '/Util/Pushy/UpdatedStat'))
    .toEqual([expect.objectContaining({ CurrentVersion: update.name, Version: version, Status: FAILED })]);
});
