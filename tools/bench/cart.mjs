import { setTimeout as pause } from 'node:timers/promises';
import { recordFrames } from './shared/frames.mjs';
import { countRedraws, watchRedraws } from './shared/redraws.mjs';
import { fling, scrollSteadily } from './shared/scrolling.mjs';
import { gapsOf } from './shared/statistics.mjs';

const LINES = 200;
const LINE = '[role=article]';

/** Scrolls through a cart of 200 lines, then selects one and adds a piece to it. */
export default async function measureCart({ openSignedIn, sandbox }) {
  const [user] = sandbox.world.users;
  user.cart = Object.fromEntries(sandbox.world.products.slice(0, LINES).map(({ Skus }) => [Skus[0].id, 1]));

  const phone = await openSignedIn();
  const { page } = phone;
  await watchRedraws(page);
  await page.evaluate(() => globalThis.workbench.push('cart'));
  const lines = page.getByRole('article');
  await lines.first().waitFor();
  await phone.slowDown();
  const scrolling = [await scrollSteadily(phone, 5), await fling(phone, 5)];

  async function press(name, button, untilDone) {
    let redraws;
    const frames = await recordFrames(page, async () => {
      redraws = await countRedraws(page, LINE, async () => {
        await button.click();
        await untilDone();
      });
    });
    const longest = Math.max(...gapsOf(frames.map(({ time }) => time)));
    return `${name}: ${redraws.components} components drawn, in ${redraws.places} of ${await lines.count()} lines; longest frame ${longest.toFixed(0)} ms`;
  }

  // The service never answers a change of the quantity, as an answer would reload all lines.
  sandbox.answer('PUT /c/shopCar/update', () => new Promise(() => {}));
  const middle = lines.nth(Math.floor((await lines.count()) / 2)).getByRole('checkbox');
  // By its name, as the list renders other rows while it scrolls, and `middle` is then another line.
  const tick = page.getByRole('checkbox', { name: await middle.getAttribute('aria-label'), exact: true });
  const line = lines.filter({ has: tick });
  await line.scrollIntoViewIfNeeded();
  // Waits until the list has rendered the rows around the visible ones.
  await pause(2000);
  return [
    ...scrolling,
    await press('A tick', tick, () => page.getByText('结算(1)').waitFor()),
    await press('A step', line.getByRole('button', { name: '增加數量' }), () =>
      line.getByRole('status').filter({ hasText: '2' }).waitFor(),
    ),
  ];
}
