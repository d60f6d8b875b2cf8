import type { Page } from '@playwright/test';
import type { ItemConditions } from '#/net/contract/items';
import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { CATEGORY_KIND } from '../helpers/news';
import { bodiesOf } from '../helpers/requests';
import { currentPage } from '../helpers/shortVideo';
import { press } from '../helpers/touch';

const WORKS = '/Item/ItemHandler/GetItems';
const CATEGORIES = '/Item/ItemHandler/GetPersonCategory';
const SAVE = '/UserHandler/UpdateUserInfo';
const PAGE_SIZE = 12;
const ME = 10001;
const HIKER = 10004;
const HIKER_POST = /麥理浩徑第四段/;

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('profile and works scroll as one, tabs stay at the top and keep their works', async ({ app, page, sandbox }) => {
  await app.open('SelfMedia', { ID: HIKER });
  await expect(page.getByText(HIKER_POST)).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 2000);
  await expect(button(page, '關註')).not.toBeInViewport();
  await expect(tab(page, '微視頻')).toBeInViewport();

  await tab(page, '微視頻').click();
  const category = { CategoryID: 4, CategoryType: 1, CategoryKind: CATEGORY_KIND.microVideo };
  const Conditions = { ...category, SortType: 1, UserIDs: [HIKER], Status: 2 };
  await expect.poll(() => bodiesOf(sandbox, WORKS)).toContainEqual({ Offset: 1, Limit: PAGE_SIZE, Conditions });
  await expect(page.getByText(HIKER_POST)).toBeHidden();
  await tab(page, '微頭條').click();
  await expect(page.getByText(HIKER_POST)).toBeVisible();

  await page.mouse.wheel(0, -3000);
  await press(page, '關註');
  await expect.poll(() => app.routeName()).toBe('Login');
  // The posts were not loaded again when their tab was reopened.
  const requests = bodiesOf(sandbox, WORKS) as { Conditions: ItemConditions }[];
  expect(requests.filter((request) => request.Conditions.CategoryKind === CATEGORY_KIND.headline)).toHaveLength(1);
});

test('a private message can be written to a creator whom the user follows', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('SelfMedia', { ID: HIKER });
  await press(page, '已關註');
  await expect(button(page, '發私信')).toBeHidden();
  await press(page, '關註');
  await expect(button(page, '已關註')).toBeVisible();
  expect(sandbox.requests('/UserHandler/AttentionUser').at(-1)?.body).toEqual({ AttentionUserID: HIKER });
  await press(page, '發私信');
  await expect.poll(() => app.route()).toMatchObject({ name: 'messagePrivateLetter', params: { userId: HIKER } });
});

test('the publish button disappears when the login ends', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('SelfMedia', { ID: ME });
  await expect(button(page, '發布')).toBeVisible();
  await signInElsewhere(app, sandbox);
  await expect(button(page, '發布')).toBeHidden();
});

test('a new work reaches every tab that was open, a deleted one goes at once', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('SelfMedia', { ID: ME });
  await tab(page, '微視頻').click();
  await tab(page, '微頭條').click();
  await app.open('creditScore');

  const { world } = sandbox;
  const headlines = world.users[0]!.info.HeadLineCount;
  const post = world.items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.headline)!;
  const video = world.items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.microVideo)!;
  world.items.unshift({ ...post, ID: 9001, Title: '剛寫好的', Content: '剛寫好的', UserID: ME });
  world.items.unshift({ ...video, ID: 9002, Title: '剛拍好的', UserID: ME });
  // As after publishing, which makes the page reload its works.
  await page.evaluate(() => {
    const state = workbench.state();
    workbench.rewind({ ...state, publisherReducer: { ...state.publisherReducer, publishNewsStatus: true } });
  });
  await app.pressBack();
  await expect(page.getByText('剛寫好的')).toBeVisible();
  await tab(page, '微視頻').click();
  await expect(page.getByRole('button', { name: '剛拍好的' })).toBeVisible();

  await tab(page, '微頭條').click();
  await button(page, '刪除').first().click();
  await press(page, '確認');
  await expect(page.getByText('剛寫好的')).toBeHidden();
  await expect(page.getByText(`${headlines - 1}頭條`)).toBeVisible();
  expect(world.items.some(({ ID }) => ID === 9001)).toBe(false);
});

test('users can replace their background, also a second time', async ({ app, page, sandbox }) => {
  const { info } = sandbox.world.users[0]!;
  const first = info.Background;
  await app.signIn();
  await app.open('SelfMedia', { ID: ME });
  async function chooseBackground() {
    await press(page, '設置背景');
    const chooser = page.waitForEvent('filechooser');
    await press(page, '相冊');
    await (await chooser).setFiles('src/assets/app/icon.png');
  }
  sandbox.answer(SAVE, { Code: 1001, Msg: '圖片未通過審核' });
  await chooseBackground();
  await expect(page.getByText('圖片未通過審核')).toBeVisible();
  expect(info.Background).toBe(first);
  sandbox.answer(SAVE, ({ usual }) => usual());
  // The new background shows although the profile cannot be reloaded.
  sandbox.answer('/UserHandler/GetUserInfo', { Code: 1999 });
  await chooseBackground();
  await expect.poll(() => info.Background).not.toBe(first);
  await expect(page.locator(`img[src="${info.Background}"]`).first()).toBeVisible();
  const second = info.Background;
  await chooseBackground();
  await expect.poll(() => info.Background).not.toBe(second);
});

test('users open and delete the work that they press', async ({ app, page, sandbox }) => {
  const { items } = sandbox.world;
  const videos = items.filter(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.microVideo);
  for (const video of videos) video.UserID = ME;
  const article = items.find(({ CategoryKind }) => CategoryKind === CATEGORY_KIND.news)!;
  Object.assign(article, { UserID: ME, Status: 4, PublishTime: Math.floor(Date.now() / 1000) });
  await app.signIn();
  await app.open('SelfMedia', { ID: ME });
  await page.getByRole('link', { name: `${article.Title} * 待審核` }).click();
  await expect.poll(() => app.route()).toMatchObject({ name: 'ArticleDetail', params: { ID: article.ID } });
  await app.pressBack();

  await tab(page, '微視頻').click();
  const fifth = videos[4]!;
  await expect(page.getByRole('button', { name: fifth.Title })).toBeVisible();
  // A page of newer videos is published meanwhile, which pushes the listed ones onto the next page.
  for (let ID = 9003; ID < 9003 + PAGE_SIZE; ID += 1) items.unshift({ ...videos[0]!, ID, Title: '剛通過審核的' });
  await page.getByRole('button', { name: fifth.Title }).click();
  await expect(currentPage(page)).toContainText(fifth.Title);
  await app.pressBack();
  await button(page, '更多').nth(4).click();
  await press(page, '刪除');
  await press(page, '確認');
  await expect(page.getByRole('button', { name: fifth.Title })).toHaveCount(0);
  await expect(page.getByRole('button', { name: videos[0]!.Title })).toBeVisible();
  expect(bodiesOf(sandbox, '/Item/ItemHandler/DeleteItems')).toEqual([{ IDs: [fifth.ID] }]);
});

test('a page that could not load can be loaded again, and opens the introduction', async ({ app, page, sandbox }) => {
  sandbox.answer(CATEGORIES, {}, { status: 500 });
  await app.open('SelfMedia', { ID: HIKER });
  await expect(button(page, '返回')).toBeVisible();
  await expect(button(page, '重試')).toBeVisible();
  sandbox.answer(CATEGORIES, { Code: 1000 });
  sandbox.world.users.find(({ info }) => info.ID === HIKER)!.info.Fans = 77;
  await press(page, '重試');
  await expect(tab(page, '微頭條')).toBeVisible();
  await expect(page.getByText('77粉絲')).toBeVisible();

  await page.getByText(/^簡介/).click();
  await expect(page.getByRole('dialog')).toContainText('獨木舟');
});
