import type { Locator, Page } from '@playwright/test';
import { type App, expect, test } from '../helpers/app';
import { camera, choose, DRAFT } from '../helpers/broadcast';
import { danmu, enterRoom, switchGiftsOn } from '../helpers/liveRoom';
import { centreOf, press, tapAt } from '../helpers/touch';
import { keepBars } from '../helpers/video';

const START = 'PUT /c/live/:id/start';
/** Milliseconds after which the app handles a press, in the next frame. */
const DEBOUNCE = 100;
const PRESS_TIME = DEBOUNCE + 20;

/** Taps twice on the same place; `expectEffect` runs between the taps and waits for what the first one does. */
async function tapTwice(app: App, page: Page, place: [number, number], expectEffect: () => Promise<void>) {
  await app.stopClock();
  await tapAt(page, place, 'finger');
  await page.clock.runFor(PRESS_TIME);
  await expectEffect();
  await tapAt(page, place, 'finger');
  await app.letTimePass();
  await page.clock.resume();
}

for (const pointer of ['mouse', 'finger'] as const) {
  test(`with a ${pointer}, a double tap on the form does not put the anchor on air`, async ({ app, page, sandbox }) => {
    await app.signIn();
    await app.open('liveCreate', { isFromDraft: true, draftInfo: { ...DRAFT, isPredict: 0 } });
    await choose(page, '發言權限', '我的粉絲');
    await app.stopClock();
    const button = page.getByRole('button', { name: '開始直播' });
    await tapAt(page, await centreOf(button), pointer);
    await page.clock.runFor(PRESS_TIME);
    await expect.poll(() => app.routeName()).toBe('livePusherGift');
    // Lets only as much time pass as the camera needs.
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
    await app.stopClock();
    const place = await centreOf(related);
    await tapAt(page, place, pointer);
    // The first tap has been debounced, but not handled yet.
    await page.clock.runFor(DEBOUNCE + 1);
    await tapAt(page, place, pointer);
    await page.clock.runFor(1000);
    await expect.poll(() => app.routeName()).toBe('ArticleDetail');
    expect(await app.depth()).toBe(3);
  });

  test(`with a ${pointer}, a tap on a closing sheet selects nothing`, async ({ app, page }) => {
    await switchGiftsOn(page);
    await app.start();
    await app.signIn();
    await enterRoom(app, page, 'gift');
    await press(page, '禮物');
    const place = await centreOf(page.getByRole('radio', { name: '火箭' }));
    // Holds the sheet while it closes.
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
    // Code that is still being fetched must not fail the test.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  });
}

test('the second tap does not close the dialog that the first one has opened', async ({ app, page }) => {
  await app.signIn();
  const openByTwoTaps = async (name: string, dialog: Locator) => {
    const button = page.getByRole('button', { name, exact: true });
    // Waits until the button has stopped moving.
    await button.hover();
    await tapTwice(app, page, await centreOf(button), async () => {
      await expect(dialog).toBeVisible();
      // The dialog is still opening, so the second tap hits its backdrop.
      await page.clock.runFor(200);
    });
    // A dialog that closes is visible until its animation has ended.
    await page.waitForFunction(() => document.getAnimations().length === 0);
    await expect(dialog).toBeVisible();
  };
  await app.open('kitPlayer', { player: 'VodPlayer' });
  await keepBars(page);
  await press(page, '全屏');
  await openByTwoTaps('倍速', page.getByRole('dialog', { name: '倍速' }));

  await app.open('productDetailSelf', { itemId: '501' });
  await openByTwoTaps('加購物車', page.getByRole('dialog', { name: '選擇規格' }));

  await app.open('microNewsCreate');
  await page.getByRole('textbox').fill('今天的日落');
  await openByTwoTaps('返回', page.getByText('是否保存草稿?'));
});

test('the second tap on a backdrop does not press what lay below it', async ({ app, page }) => {
  await app.signIn();
  await app.open('Cloud', { routeName: 'CloudFiles' });
  const place = await centreOf(page.getByRole('button', { name: /^工作文件/ }));
  await press(page, '排序');
  const sheet = page.getByRole('dialog');
  await expect(sheet).toBeVisible();
  await tapTwice(app, page, place, () => expect(sheet).toBeHidden());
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
  await tapTwice(app, page, await centreOf(button), () => expect(button).toBeHidden());
  expect(await app.routeName()).toBe('CloudFiles');
});

test('the second tap does not press a button that has replaced the pressed one', async ({ app, page }) => {
  await app.signIn();
  const replaceByTwoTaps = async (name: string) => {
    const button = page.getByRole('button', { name, exact: true });
    await tapTwice(app, page, await centreOf(button), () => expect(button).toBeHidden());
  };
  await app.open('MyChannel');
  await replaceByTwoTaps('編輯');
  await expect(page.getByRole('button', { name: '完成' })).toBeVisible();

  await app.open('cloudShare');
  await replaceByTwoTaps('編輯');
  await expect(page.getByRole('button', { name: '全選', exact: true })).toBeVisible();
  await replaceByTwoTaps('取消編輯');
  expect(await app.routeName()).toBe('cloudShare');
});
