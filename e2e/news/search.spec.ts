import type { Page } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { gate } from '../helpers/gate';
import { ITEM_TYPE } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { currentPage } from '../helpers/shortVideo';
import { drag, press } from '../helpers/touch';

const ITEMS = '/Item/ItemHandler/GetItems';
const RESOURCES = '/Screen/ScreenHandler/GetResources';
const PLAY_CHECK = '/Util/UtilHandler/JudgePlayVedio';

const field = (page: Page) => page.getByPlaceholder('請輸入關鍵詞');
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const history = (page: Page) => page.getByRole('region', { name: '歷史記錄' });

async function search(page: Page, word: string) {
  await field(page).fill(word);
  await press(page, '搜索');
}

test.describe('the news search', () => {
  test('a hot word fills all four tabs at once and joins the history', async ({ app, page, sandbox }) => {
    sandbox.world.hotWords = [{ Content: '渡輪' }];
    await app.open('Search');
    // Without a word, nothing is searched.
    await press(page, '搜索');
    await press(page, '渡輪');
    await expect(field(page)).toHaveValue('渡輪');
    const paging = { Offset: 1, Limit: 10 };
    const wanted = { SortType: 2, Status: 2, Title: '渡輪', CategoryType: 1, CategoryKind: 5 };
    const programmes = { ...paging, Conditon: { UpFlag: 1, Name: '渡輪' } };
    await expect.poll(() => bodiesOf(sandbox, RESOURCES)).toEqual([programmes]);
    const authors = { ...paging, Condition: { NickName: '渡輪', AccountType: 2 } };
    await expect.poll(() => bodiesOf(sandbox, '/UserHandler/GetUserInfoConditional')).toEqual([authors]);
    for (const ItemType of Object.values(ITEM_TYPE)) {
      const items = { ...paging, Conditions: { ...wanted, ItemType } };
      await expect.poll(() => bodiesOf(sandbox, ITEMS)).toContainEqual(items);
    }

    await drag(page, [330, 500], [40, 500]);
    await expect(tab(page, '視頻')).toHaveAttribute('aria-selected', 'true');
    await page.getByRole('link', { name: '直擊渡輪駕駛艙' }).tap();
    await expect.poll(() => app.routeName()).toBe('VideoDetail');

    await app.start();
    await app.open('Search');
    await expect(history(page).getByRole('button', { name: '渡輪' })).toBeVisible();
    await press(page, '刪除歷史記錄');
    await expect(history(page)).toBeHidden();
  });

  test('late answers for an earlier word are ignored; a word can be searched again', async ({ app, page, sandbox }) => {
    const late = gate();
    await page.route(`**${ITEMS}`, async (route) => {
      if (route.request().postDataJSON().Conditions.Title === '渡輪') await late.opened;
      await route.continue();
    });
    await app.open('Search');
    await search(page, '渡輪');
    await expect(tab(page, '新聞')).toBeVisible();
    await field(page).fill('魚湯');
    await field(page).press('Enter');
    const soup = page.getByRole('link', { name: '三種食材煮出奶白魚湯' });
    await expect(soup).toBeVisible();
    await page.clock.install();
    late.open();
    await app.letTimePass();
    await expect(page.getByText('維港渡輪新航線')).toHaveCount(0);

    await press(page, '搜索');
    await expect.poll(() => sandbox.requests(RESOURCES)).toHaveLength(3);
    await soup.click();
    await expect(page.getByRole('heading', { name: '三種食材煮出奶白魚湯' })).toBeVisible();
  });

  test('a programme opens only where it may be shown', async ({ app, page, sandbox }) => {
    const { ID, Preview } = sandbox.world.resources.find(({ Name }) => Name === '最後一班渡輪')!;
    sandbox.world.blockedHere = [ID];
    await app.open('Search', { selectIndex: 3 });
    await search(page, '渡輪');
    const programme = page.getByRole('button', { name: '最後一班渡輪' });
    await programme.click();
    await expect(page.getByText('因版權問題，無法播放內容')).toBeVisible();
    expect(await app.routeName()).toBe('Search');
    sandbox.answer(PLAY_CHECK, undefined, { drop: true });
    await programme.click();
    await expect(page.getByText('網絡異常，請稍後再試')).toBeVisible();
    sandbox.answer(PLAY_CHECK, ({ usual }) => usual());
    sandbox.world.blockedHere = [];
    await programme.click();
    const params = { CurrentID: ID, poster: Preview };
    await expect.poll(() => app.route()).toEqual({ name: 'HallDetailScreen', params });
  });

  test('a programme without a permission has nothing in the place of its badge', async ({ app, page, sandbox }) => {
    sandbox.answer(RESOURCES, { Code: 1000, Resources: [{ ID: 1, Name: '渡輪', Permission: 0, FinishFlag: 2 }] });
    await app.open('Search', { selectIndex: 3 });
    await search(page, '渡輪');
    await expect(page.getByRole('button', { name: '已完結 渡輪' })).toHaveText('已完結渡輪');
  });

  test('an author can be visited from the results, and followed and written to', async ({ app, page, sandbox }) => {
    const { ID, NickName } = sandbox.world.users.find(({ info }) => info.NickName.startsWith('深夜食堂'))!.info;
    await app.open('Search', { selectIndex: 2 });
    await search(page, '深夜食堂');
    await press(page, '關註');
    await expect.poll(() => app.routeName()).toBe('Login');
    await app.pressBack();
    await app.signIn();
    await press(page, '更多');
    await page.getByRole('dialog').getByRole('button', { name: '關註' }).click();
    await expect(page.getByText('關註成功')).toBeVisible();
    expect(bodiesOf(sandbox, '/UserHandler/AttentionUser')).toEqual([{ AttentionUserID: ID }]);
    expect(await app.routeName()).toBe('Search');
    const profile = { name: 'SelfMedia', params: { ID } };
    const openers = [
      page.getByRole('link').getByText(NickName),
      page.getByRole('button', { name: `${NickName}的主頁` }),
    ];
    for (const opener of openers) {
      await opener.click();
      await expect.poll(() => app.route()).toEqual(profile);
      await app.pressBack();
    }
    await press(page, '更多');
    await press(page, '發私信');
    await expect.poll(() => app.route()).toMatchObject({ name: 'messagePrivateLetter', params: { userId: ID } });
  });

  test('nobody is offered to follow themselves', async ({ app, page, sandbox }) => {
    const own = sandbox.world.users[0]!;
    own.isSelfMedia = true;
    await app.signIn();
    await app.open('Search', { selectIndex: 2 });
    await search(page, own.info.NickName);
    await press(page, '更多');
    await expect(page.getByRole('dialog', { name: own.info.NickName })).toBeVisible();
    await expect(page.getByRole('button', { name: /關註$/ })).toHaveCount(0);
  });
});

test.describe('the short-video search', () => {
  test.beforeEach(({ app }) => app.open('ShortVideoSearch'));

  test('an empty word lists everything in pages; only a new word loads again', async ({ app, page, sandbox }) => {
    await page.clock.install();
    await press(page, '搜索');
    // Scrolls to the last of the first page's videos, which show how often they were played.
    const videos = page.getByRole('button').filter({ hasText: /\d.?次/ });
    await videos.nth(5).scrollIntoViewIfNeeded();
    const Conditions = { CategoryType: 1, SortType: 1, CategoryKind: 2, Status: 2, Title: '' };
    await expect.poll(() => bodiesOf(sandbox, ITEMS)).toContainEqual({ Limit: 6, Offset: 2, Conditions });
    await press(page, '搜索');
    await app.letTimePass();
    await field(page).fill('新娘');
    // In this search, the return key only hides the keyboard.
    await field(page).press('Enter');
    await search(page, '渡輪');
    const firstPages = () => bodiesOf(sandbox, RESOURCES).filter((body) => (body as { Offset: number }).Offset === 1);
    const firstPageOf = (Name: string) => ({ Limit: 10, Offset: 1, Condition: { Name }, ShowvideoURL: true });
    await expect.poll(firstPages).toEqual([firstPageOf(''), firstPageOf('渡輪')]);
  });

  test('a micro video plays, followed by others that the word finds', async ({ page, sandbox }) => {
    await search(page, '貓咪郵局');
    await page.getByRole('button', { name: '貓咪郵局開始營業' }).click();
    await expect(currentPage(page)).toContainText('貓咪郵局開始營業');
    await expect
      .poll(() => bodiesOf(sandbox, ITEMS).at(-1))
      .toMatchObject({ Limit: 5, Conditions: { Title: '貓咪郵局' } });
  });

  for (const [kind, title, route] of [
    ['影劇', '消失的新娘', 'ShortPlayWatchAll'],
    ['影劇', '深海來信', 'HallDetailScreen'],
    ['直播', '三隻貓的下午茶時間', 'livePlayerGift'],
  ] as const) {
    test(`${title} opens ${route}`, async ({ app, page }) => {
      await app.signIn();
      await search(page, title);
      await tab(page, kind).click();
      await page.getByRole('button', { name: title }).click();
      await expect.poll(() => app.routeName()).toBe(route);
    });
  }

  test('words of the history are deleted one by one, or all after a question', async ({ app, page }) => {
    for (const word of ['甲', '乙', '丙']) {
      await search(page, word);
      // Waits until the word is stored, because the next one is added to the stored ones.
      await page.waitForFunction((last) => JSON.stringify(localStorage).includes(last), word);
    }
    await app.start();
    await app.open('ShortVideoSearch');
    await history(page).getByRole('button', { name: '乙' }).click();
    await expect(field(page)).toHaveValue('乙');
    await app.pressBack();
    await app.open('ShortVideoSearch');
    await press(page, '刪除歷史記錄');
    await press(page, '刪除 乙');
    await expect(history(page)).toHaveText('歷史記錄全部刪除取消丙甲');
    await press(page, '全部刪除');
    await page.getByRole('dialog').getByRole('button', { name: '取消' }).click();
    await expect(history(page)).toHaveText('歷史記錄丙甲');
    await press(page, '刪除歷史記錄');
    await press(page, '全部刪除');
    await press(page, '確認');
    await expect(history(page)).toHaveText('歷史記錄');
    await expect(history(page).getByRole('button')).toHaveCount(0);
  });
});
