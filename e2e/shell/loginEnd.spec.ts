import { signInElsewhere } from '../helpers/account';
import { expect, test } from '../helpers/app';
import { press } from '../helpers/touch';

test('when a login ends elsewhere, its screens and their dialogs end with it', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('FeedbackList');
  await app.open('ArticleDetail', { ID: sandbox.world.items[0]!.ID });
  await app.open('UserSetting');
  await page.getByText('註銷賬號').click();
  await expect(page.getByRole('dialog', { name: '系統警告' })).toBeVisible();

  await signInElsewhere(app, sandbox);
  await expect(page.getByText('您的帳號在另一地點登錄')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(await app.routeName()).toBe('ArticleDetail');
  expect(await app.depth()).toBe(2);

  await app.signIn(sandbox.world.users[1]);
  await app.pressBack();
  await expect.poll(() => app.routeName()).toBe('HomeNews');
});

test('a question over a public screen closes when its login ends', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('ShortPlayWatchAll', { resourceId: 501, count: 10 });
  await press(page, '解鎖全集');
  await expect(page.getByRole('button', { name: '確認消耗' })).toBeVisible();
  await signInElsewhere(app, sandbox);
  await expect(page.getByRole('button', { name: '確認消耗' })).toBeHidden();
  expect(await app.routeName()).toBe('ShortPlayWatchAll');
});

test('signing in as somebody else closes the screens of the user before', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('FavoritePage');
  await expect(page.getByText('我的收藏')).toBeVisible();
  await app.signIn(sandbox.world.users[1]);
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  expect(await app.depth()).toBe(1);
});

test('full screen ends with the login', async ({ app, page, sandbox }) => {
  await app.signIn();
  await app.open('TVDetail');
  await press(page, '全屏');
  await expect(page.locator('html')).toHaveClass(/landscape/);
  await signInElsewhere(app, sandbox);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await expect(page.locator('html')).not.toHaveClass(/landscape/);
});

test('an unfinished live is kept as a draft of the user who began it', async ({ app, page, sandbox }) => {
  const user = sandbox.world.users[0]!;
  await app.signIn(user);
  await app.open('liveCreate');
  await page.getByPlaceholder('請輸入直播標題').fill('週日讀書會');
  await signInElsewhere(app, sandbox);
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await app.signIn(sandbox.world.users[1]);

  const drafts = () => page.evaluate(() => Object.entries(localStorage).filter(([key]) => key.startsWith('DRAFT_')));
  await expect.poll(drafts).toEqual([[`DRAFT_${user.info.ID}`, expect.stringContaining('週日讀書會')]]);
});

test('the search history is cleared when its login ends', async ({ app, page, sandbox }) => {
  await app.signIn();
  await page.evaluate(() => localStorage.setItem('historyKeyWord', '胃痛怎麼辦'));
  await app.open('Search');
  await press(page, '胃痛怎麼辦');
  await expect(page.getByPlaceholder('請輸入關鍵詞')).toHaveValue('胃痛怎麼辦');
  await signInElsewhere(app, sandbox);
  await expect(page.getByPlaceholder('請輸入關鍵詞')).toHaveValue('');
  await expect(page.getByText('胃痛怎麼辦')).toBeHidden();
  await app.signIn(sandbox.world.users[1]);
  expect(await page.evaluate(() => localStorage.getItem('historyKeyWord'))).toBeNull();
  await expect(page.getByText('胃痛怎麼辦')).toBeHidden();
});

test('people can sign out although the storage cannot be cleared', async ({ app, page }) => {
  await app.signIn();
  await app.open('UserSetting');
  await page.evaluate(() => {
    Storage.prototype.removeItem = () => {
      throw new Error('The storage is locked');
    };
  });
  await press(page, '退出登錄');
  await expect.poll(() => app.routeName()).toBe('HomeNews');
  await expect(page.getByText('請稍後...')).toBeHidden();
  expect(await page.evaluate(() => workbench.state().authReducer)).toMatchObject({
    tokenObj: '',
    isLogin: false,
    chatUserData: {},
  });
});
