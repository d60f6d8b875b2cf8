import type { Locator } from '@playwright/test';
import { expect, test } from '../helpers/app';
import { camera, choose, DRAFT } from '../helpers/broadcast';
import { danmu, enterRoom, switchGiftsOn } from '../helpers/liveRoom';
import { centreOf, press, tapAt } from '../helpers/touch';
import { keepBars } from '../helpers/video';

const START = 'PUT /c/live/:id/start';

for (const pointer of ['mouse', 'finger'] as const) {
  test(`with a ${pointer}, the form's second tap does not put the anchor on air`, async ({ app, page, sandbox }) => {
    await app.signIn();
    await app.open('liveCreate', { isFromDraft: true, draftInfo: { ...DRAFT, isPredict: 0 } });
    await choose(page, '發言權限', '我的粉絲');
    await page.clock.install();
    await page.clock.pauseAt(Date.now() + 60_000);
    const button = page.getByRole('button', { name: '開始直播' });
    await tapAt(page, await centreOf(button), pointer);
    await page.clock.runFor(120);
    await expect.poll(() => app.routeName()).toBe('livePusherGift');
    await expect(async () => {
      await page.clock.runFor(10);
      expect(await camera(page).evaluate(({ videoWidth }: HTMLVideoElement) => videoWidth)).toBeGreaterThan(0);
    }).toPass();
    const place = await centreOf(button);
    for (const pause of [0, 100, 300]) {
      await page.clock.runFor(pause);
      await tapAt(page, place, pointer);
    }
    // Without a pause, the next tap would still count as a repeated one.
    await app.letTimePass();
    await page.clock.resume();
    await expect(button).toBeEnabled();
    expect(sandbox.requests(START)).toEqual([]);

    await tapAt(page, place, pointer);
    await expect.poll(() => sandbox.requests(START)).toHaveLength(1);
  });

  test(`with a ${pointer}, two taps open one screen`, async ({ app, page }) => {
    await app.open('hotDetailScreen', { ID: 1001, num: 4 });
    const related = page.getByRole('region', { name: '事件詳情' }).getByRole('button').first();
    await related.scrollIntoViewIfNeeded();
    await page.clock.install();
    await page.clock.pauseAt(Date.now() + 60_000);
    const place = await centreOf(related);
    // The second tap comes just before the app handles the first one.
    await tapAt(page, place, pointer);
    await page.clock.runFor(101);
    await tapAt(page, place, pointer);
    await page.clock.runFor(1000);
    await expect.poll(() => app.routeName()).toBe('ArticleDetail');
    expect(await page.evaluate(() => globalThis.workbench.depth())).toBe(3);
  });

  test(`with a ${pointer}, a sheet that leaves takes no tap`, async ({ app, page }) => {
    await switchGiftsOn(page);
    await app.start();
    await app.signIn();
    await enterRoom(app, page, 'gift');
    await press(page, '禮物');
    const place = await centreOf(page.getByRole('radio', { name: '火箭' }));
    await page.evaluate(() => {
      const { animate } = Element.prototype;
      Element.prototype.animate = function start(...motion) {
        const animation = animate.apply(this, motion);
        animation.pause();
        return animation;
      };
    });
    await press(page, '贈送');
    await expect(danmu(page)).toContainText('送出玫瑰');
    await tapAt(page, place, pointer);
    // Finishes the closing animation, which may start late on a busy machine.
    await expect(async () => {
      await page.evaluate(() => document.getAnimations().forEach((motion) => motion.play()));
      await expect(page.getByRole('dialog', { name: '禮物' })).toBeHidden({ timeout: 300 });
    }).toPass();
    await press(page, '禮物');
    await expect(page.getByRole('radio', { name: '玫瑰' })).toBeChecked();
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
}

test('the second tap of a double tap leaves alone what the first one has brought', async ({ app, page }) => {
  await app.signIn();
  await page.clock.install();
  const tapTwice = async (name: string, brought: Locator) => {
    const button = page.getByRole('button', { name, exact: true });
    // Waits until the button has stopped moving.
    await button.hover();
    const place = await centreOf(button);
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000);
    await tapAt(page, place, 'finger');
    await page.clock.runFor(120);
    await expect(brought).toBeVisible();
    await page.clock.runFor(200);
    // The dialog is still opening, so the second tap hits its backdrop.
    await tapAt(page, place, 'finger');
    await page.clock.runFor(2000);
    await page.clock.resume();
    // A dialog that closes is visible until its animation has ended.
    await page.waitForTimeout(500);
    await expect(brought).toBeVisible();
  };
  await app.open('kitPlayer', { player: 'VodPlayer' });
  await keepBars(page);
  await press(page, '全屏');
  await tapTwice('倍速', page.getByRole('dialog', { name: '倍速' }));

  await app.open('productDetailSelf', { itemId: '501' });
  await tapTwice('加購物車', page.getByRole('dialog', { name: '選擇規格' }));

  await app.open('microNewsCreate');
  await page.getByRole('textbox').fill('今天的日落');
  await tapTwice('返回', page.getByText('是否保存草稿?'));
});

test('the second tap on a backdrop does not press what lay below it', async ({ app, page }) => {
  await app.signIn();
  await app.open('Cloud', { routeName: 'CloudFiles' });
  const place = await centreOf(page.getByRole('button', { name: /^工作文件/ }));
  await press(page, '排序');
  const sheet = page.getByRole('dialog');
  await expect(sheet).toBeVisible();
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await tapAt(page, place, 'finger');
  await page.clock.runFor(120);
  await expect(sheet).toBeHidden();
  await tapAt(page, place, 'finger');
  await app.letTimePass();
  await expect(page.getByText('我的文件')).toBeVisible();
});

test('the second tap on a button that covers the tabs does not switch them', async ({ app, page }) => {
  await app.signIn();
  await app.open('Cloud', { routeName: 'CloudFiles' });
  await press(page, '編輯');
  await page.getByRole('checkbox', { name: /離島日出/ }).click();
  await press(page, '重命名');
  await page.getByRole('textbox').fill('清晨.mp4');
  const button = page.getByRole('button', { name: '確定' });
  // A trial click waits until the sheet has finished opening.
  await button.click({ trial: true });
  const place = await centreOf(button);
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await tapAt(page, place, 'finger');
  await page.clock.runFor(120);
  await expect(button).toBeHidden();
  await tapAt(page, place, 'finger');
  await app.letTimePass();
  expect(await app.routeName()).toBe('CloudFiles');
});

test('the second tap does not press what the first one has made of the button', async ({ app, page }) => {
  await app.signIn();
  const tapTwice = async (name: string) => {
    const place = await centreOf(page.getByRole('button', { name, exact: true }));
    await tapAt(page, place, 'finger');
    await expect(page.getByRole('button', { name, exact: true })).toBeHidden();
    await tapAt(page, place, 'finger');
    await page.clock.runFor(1000);
  };
  await page.clock.install();
  await app.open('MyChannel');
  await tapTwice('編輯');
  await expect(page.getByRole('button', { name: '完成' })).toBeVisible();

  await app.open('cloudShare');
  await tapTwice('編輯');
  await expect(page.getByRole('button', { name: '全選', exact: true })).toBeVisible();
  await tapTwice('取消編輯');
  expect(await app.routeName()).toBe('cloudShare');
});
