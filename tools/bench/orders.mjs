import { scrollThrough } from './shared/scrolling.mjs';

const ORDERS = 1000;
const PAGE_SIZE = 10;

/** Scrolls through a list of 1,000 orders and on; it loads its pages on the way. */
export default async function measureOrders({ openSignedIn, sandbox }) {
  const [user] = sandbox.world.users;
  const samples = user.orders;
  user.orders = Array.from({ length: 2 * ORDERS }, (_, at) => ({ ...samples[at % samples.length], id: 990_000 - at }));
  const loaded = () => Number(sandbox.requests('GET /c/orders/self').at(-1).query.pageNo) * PAGE_SIZE;

  const phone = await openSignedIn();
  await phone.page.evaluate(() => globalThis.workbench.push('userOrder'));
  const cards = phone.page.getByText(/^訂單號/);
  await cards.first().waitFor();
  await phone.slowDown();
  const lines = await scrollThrough(phone, () => loaded() >= ORDERS);
  return [...lines, `${await cards.count()} of ${loaded()} cards in the page`];
}
