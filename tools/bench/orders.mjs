import { setTimeout as pause } from 'node:timers/promises';
import { countRedraws, watchRedraws } from './shared/redraws.mjs';
import { scrollThrough } from './shared/scrolling.mjs';

const ORDERS = 1000;
const PAGE_SIZE = 10;
const SECONDS = 5;

/** Scrolls through 1,000 orders and on, page by page as people get them, then lets the unpaid first one count down. */
export default async function measureOrders({ openSignedIn, sandbox }) {
  const [user] = sandbox.world.users;
  const samples = user.orders;
  user.orders = Array.from({ length: 2 * ORDERS }, (_, index) => ({
    ...samples[index % samples.length],
    id: 990_000 - index,
  }));
  const loaded = () => Number(sandbox.requests('GET /c/orders/self').at(-1).query.pageNo) * PAGE_SIZE;

  const phone = await openSignedIn();
  const { page } = phone;
  await watchRedraws(page);
  await page.evaluate(() => globalThis.workbench.push('userOrder'));
  const cards = page.getByText(/^訂單號/);
  await cards.first().waitFor();
  await phone.slowDown();
  const lines = await scrollThrough(phone, () => loaded() >= ORDERS);
  const drawn = `${await cards.count()} of ${loaded()} cards in the page`;

  await page.evaluate((id) => globalThis.workbench.push('selfProductOrderDetail', { id }), user.orders[0].id);
  await page.getByRole('timer').waitFor();
  // Lets the opened screen finish loading, so that only the countdown's renders are counted.
  await pause(2000);
  const { components, places } = await countRedraws(page, '[role=timer]', () => pause(SECONDS * 1000));
  return [...lines, drawn, `${SECONDS} seconds of a countdown: ${components} components drawn, in ${places} timer`];
}
