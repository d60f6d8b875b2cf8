import { CHANNEL } from '../../sandbox/content/categories';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { ITEM_TYPE } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { drag } from '../helpers/touch';

test('collected news come page by page and open their own screens', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  const collected = sandbox.world.items.filter(({ ID }) => user.favourites.includes(`item:${ID}`));
  expect(collected.length).toBeGreaterThan(10);
  await app.signIn();
  await app.open('FavoritePage');
  for (const [ItemType, name] of [
    [ITEM_TYPE.article, 'ArticleDetail'],
    [ITEM_TYPE.video, 'VideoDetail'],
  ] as const) {
    const { ID, Title } = collected.find((item) => item.ItemType === ItemType)!;
    await page.getByText(Title).click();
    await expect.poll(() => app.route()).toEqual({ name, params: { ID } });
    // The page's own back button replaces that of its loading page.
    await expect.poll(app.awaited).toBeUndefined();
    await page.getByRole('button', { name: '返回' }).click();
  }
  await page.getByText(collected[0]!.Title).hover();
  await page.mouse.wheel(0, 3000);
  await page.getByText(collected.at(-1)!.Title).scrollIntoViewIfNeeded();
  await expect(page.getByText('沒有更多了')).toBeVisible();
  const pages = bodiesOf(sandbox, '/Item/ItemHandler/GetCollectItems');
  expect(pages).toEqual([
    { Offset: 1, Limit: 10 },
    { Offset: 2, Limit: 10 },
  ]);
});

test('no favourite is skipped after a headline was removed on its page', async ({ app, page, sandbox }) => {
  const articles = sandbox.world.items.filter(({ ItemType }) => ItemType === ITEM_TYPE.article).slice(0, 12);
  sandbox.world.users[0]!.favourites = articles.map(({ ID }) => `item:${ID}`);
  const secondPage = gate();
  await page.route('**/GetCollectItems', async (route) => {
    if (route.request().postDataJSON().Offset === 2) await secondPage.opened;
    await route.continue();
  });
  await app.signIn();
  await app.open('FavoritePage');
  await page.getByText(articles.find(({ CategoryID }) => CategoryID === CHANNEL.headlines)!.Title).click();
  await page.getByRole('toolbar').getByRole('button', { name: '取消收藏' }).click();
  await expect.poll(() => sandbox.world.users[0]!.favourites).toHaveLength(11);
  await app.pressBack();
  secondPage.open();
  await page.getByText(articles[9]!.Title).scrollIntoViewIfNeeded();
  await expect(page.getByText(articles[10]!.Title)).toBeAttached();
});

test('a collected programme opens unless it may not be shown here', async ({ app, page, sandbox }) => {
  const { resources, blockedHere } = sandbox.world;
  const refused = resources.find(({ ID }) => blockedHere.includes(ID))!;
  const allowed = resources.find(({ ID }) => !blockedHere.includes(ID))!;
  await app.signIn();
  await app.open('FavoritePage');
  await expect(page.getByText('收藏', { exact: true })).toBeVisible();
  // Waits for the tab to be stable, because the title appears before the screen has loaded.
  await page.getByRole('tab', { selected: true }).last().hover();
  await drag(page, [350, 400], [60, 400]);
  await page.getByRole('button', { name: refused.Name }).click();
  await expect(page.getByText('因版權問題，無法播放內容')).toBeVisible();
  expect(await app.routeName()).toBe('FavoritePage');
  await page.getByRole('button', { name: allowed.Name }).click();
  const params = { CurrentID: allowed.ID, poster: allowed.Preview };
  await expect.poll(() => app.route()).toEqual({ name: 'HallDetailScreen', params });
  await app.pressBack();

  await page.clock.install();
  const check = '/Util/UtilHandler/JudgePlayVedio';
  const late = gate();
  sandbox.answer(check, () => late.opened.then(() => ({ Code: 1000 })));
  await page.getByRole('button', { name: allowed.Name }).click();
  await page.getByRole('button', { name: '返回' }).click();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  late.open();
  await app.letTimePass();
  expect(await app.routeName(), 'after the user has left').toBe('HomeNews');
});

test('without favourites both tabs say so', async ({ app, page, sandbox }) => {
  sandbox.world.users[0]!.favourites = [];
  await app.signIn();
  await app.open('FavoritePage');
  await expect(page.getByText('空空如也')).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeHidden();
  await expect(page.getByText('沒有更多了')).toBeHidden();
  await page.getByRole('tab', { name: '放映廳' }).click();
  await expect(page.getByText('空空如也')).toHaveCount(2);
  await expect(page.getByText('空空如也').last()).toBeInViewport();
});
