import type { ElementHandle, Locator, Page } from '@playwright/test';

type Point = [x: number, y: number];

/**
 * Drags a finger from one point to another; `beforeMoving` runs between touching and moving. With up to three steps it
 * is a quick flick, of which a test can do only one: Chromium delays the last step until the next touch, which would then
 * start wrongly.
 */
export async function drag(
  page: Page,
  from: Point,
  to: Point,
  { beforeMoving, steps = 10 }: { beforeMoving?: () => Promise<void>; steps?: number } = {},
) {
  const isFlick = steps <= 3;
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y]) => ({ x, y })) });
  // Most are awaited only at the end, since Chromium may confirm a touch only after the next one.
  const sent = [touch('touchStart', from)];
  if (beforeMoving) await sent[0]!.then(beforeMoving);
  for (let step = 1; step <= steps; step += 1) {
    const share = step / steps;
    sent.push(touch('touchMove', [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share]));
    // The app measures a drag from the step at which it recognises it, so the first two have to arrive one by one.
    if (!isFlick && step <= 2) await sent.at(-1);
    await page.waitForTimeout(1000 / 60);
  }
  await Promise.all([...sent, touch('touchEnd')]);
  await session.detach();
}

/** Matches the whole name of a button, which may end with a count. */
export const named = (name: string) => new RegExp(`^${name.replace(/[.+*?$()]/g, '\\$&')}( \\d\\S*)?$`);

export const press = (page: Page, name: string) => page.getByRole('button', { name: named(name) }).click();

/** Finds a button that a swiped row reveals. Closed rows have the same buttons for the keyboard, in a `group`. */
export const buttonBehind = (page: Page, name: string) =>
  page.getByRole('button', { name }).and(page.locator(':not([role=group] *)'));

/** Waits until a web page can be pressed: while it loads, the app lays another element over it. */
export const awaitWebPage = (page: Page) => page.locator('iframe[title="網頁"]:only-child').last().waitFor();

/** Presses two buttons at the same time, as a busy phone may deliver presses. */
export const pressTogether = async (first: Locator, second: Locator) =>
  first.evaluate(
    (one: HTMLElement, other) => {
      one.click();
      other.click();
    },
    (await second.elementHandle()) as ElementHandle<HTMLElement>,
  );

/** Drags the knob of the slider captcha, by default beyond its end, which solves it. */
export async function slide(page: Page, distance = 350) {
  const knob = page.getByRole('slider');
  // Waits until the slider captcha has stopped moving.
  await knob.hover();
  const { x, y } = (await knob.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + distance, y + 20, { steps: 8 });
  await page.mouse.up();
}

export const tapAt = (page: Page, [x, y]: Point, pointer: 'finger' | 'mouse') =>
  pointer === 'finger' ? page.touchscreen.tap(x, y) : page.mouse.click(x, y);

export async function centreOf(target: Locator): Promise<Point> {
  const { x, y, width, height } = (await target.boundingBox())!;
  return [x + width / 2, y + height / 2];
}

/** Swipes a row to the left once the browser is idle: before the app has measured the row, a swipe does not open it. */
export async function swipeRow(page: Page, row: Locator) {
  await row.waitFor();
  await page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
  const [x, y] = await centreOf(row);
  await drag(page, [x + 100, y], [x - 100, y]);
}
