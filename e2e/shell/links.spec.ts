import type { Sandbox } from '../../sandbox/server';
import { type App, expect, test } from '../helpers/app';
import { CATEGORY_KIND, ITEM_TYPE } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { press } from '../helpers/touch';

const waitForPushService = ({ world }: Sandbox) =>
  expect.poll(() => [...world.connections].some(({ path }) => path === '/push')).toBe(true);

const expectRoute = (app: App, route: { name: string; params?: object }) =>
  expect.poll(() => app.route()).toEqual(route);

test('an opened notification leads to what it is about', async ({ app, page, sandbox }) => {
  const open = (extras: object) => sandbox.notify({ notificationEventType: 'notificationOpened', extras });
  await waitForPushService(sandbox);

  sandbox.notify({ extras: { Source: 'item', SourceID: '1', CategoryID: '1' } });
  open({ Source: 'ITEM', SourceID: '2', CategoryID: '1' });
  open({ Source: 'item', SourceID: '12', CategoryID: '3' });
  await expectRoute(app, { name: 'ArticleDetail', params: { ID: 12, CategoryID: 3 } });
  expect(await app.depth(), 'neither an arrival nor an unknown source opens a screen').toBe(2);
  open({ Source: 'Screen', SourceID: '7' });
  await expectRoute(app, { name: 'HallDetailScreen', params: { CurrentID: 7 } });
  const { items } = sandbox.world;
  for (const [name, item] of [
    ['VideoDetail', items.find(({ ItemType }) => ItemType === ITEM_TYPE.video)],
    ['microNewsDetail', items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.headline)],
  ] as const) {
    open({ Source: 'item', SourceID: String(item!.ID), CategoryID: '1' });
    await expect.poll(() => app.route()).toMatchObject({ name, params: { ID: item!.ID } });
  }
  // Each of the two is reported as viewed once, although the article page opens before their own.
  await expect
    .poll(() => bodiesOf(sandbox, '/Item/ItemHandler/BhvStat'))
    .toMatchObject([{ ItemType: 'video' }, { ItemType: 'microNews' }]);
});

test('an opened notification leaves the comment that is being written', async ({ app, page, sandbox }) => {
  const [first, second] = sandbox.world.items.filter(
    ({ CategoryKind, ItemType }) => CategoryKind === CATEGORY_KIND.news && ItemType === ITEM_TYPE.article,
  );
  await app.signIn();
  await waitForPushService(sandbox);
  await app.open('ArticleDetail', { ID: first!.ID });
  await press(page, '寫評論...');
  await page.getByRole('textbox').fill('還沒寫完');
  const extras = { Source: 'item', SourceID: String(second!.ID), CategoryID: '1' };
  sandbox.notify({ notificationEventType: 'notificationOpened', extras });
  await expect(page.getByRole('heading', { name: second!.Title })).toBeVisible();
  await app.pressBack();
  await expect(page.getByRole('textbox')).toHaveValue('還沒寫完');
});

test('the link that starts the app opens its screen', async ({ app, page, sandbox }) => {
  await page.goto(`${sandbox.url}/?link=${encodeURIComponent('vazirod://articledetail?id=7')}`);
  await page.waitForFunction(() => globalThis.workbench?.ready());
  await expectRoute(app, { name: 'ArticleDetail', params: { ID: '7' } });
});

test('links that arrive while the app runs open a screen or a web page', async ({ app, page, sandbox }) => {
  await page.clock.install();
  await expect(page.getByRole('tab', { name: '首頁' })).toBeVisible();
  const webPage = (path: string) => ({ name: 'webview', params: { source: { uri: `${sandbox.url}/${path}` } } });
  for (const [link, route] of [
    ['vazirod://halldetail?id=9', { name: 'HallDetailScreen', params: { CurrentID: '9' } }],
    ['vazirod://bijiasearch?id=9', { name: 'bijiaSearch', params: {} }],
    ['vazirod://livegather', { name: 'Login', params: {} }],
    ['vazirod://articledetail/?id=5', webPage('articledetail/?id=5')],
    ['vazirod://ArticleDetail', webPage('ArticleDetail')],
  ] as const) {
    await app.openLink(link);
    await expectRoute(app, route);
  }
  await app.openLink('other://articledetail?id=5');
  await app.openLink('https://example.com/articledetail?id=5&from=vazirod://');
  await app.letTimePass();
  await expectRoute(app, webPage('ArticleDetail'));
});

test('an open question closes when a link opens another screen', async ({ app, page }) => {
  await app.signIn();
  await app.open('UserSetting');
  await page.getByText('註銷賬號').click();
  await expect(page.getByRole('dialog', { name: '系統警告' })).toBeVisible();
  await app.openLink('vazirod://articledetail?id=1001');
  await expectRoute(app, { name: 'ArticleDetail', params: { ID: '1001' } });
  await expect(page.getByRole('dialog')).toBeHidden();
});
