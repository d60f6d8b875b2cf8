import { scrollThrough } from './shared/scrolling.mjs';

const PRODUCTS = 500;
const PAGE_SIZE = 5;

/** Scrolls down the mall's home through 500 products and on, page by page as people get them. */
export default async function measureMall({ openApp, sandbox }) {
  const { products } = sandbox.world;
  // With ids of their own, as the list shows each product only once.
  products.push(...products.map((product) => ({ ...product, id: product.id + products.length })));
  const loaded = () => Number(sandbox.requests('GET /c/items/gatherMix').at(-1).query.pageNo) * PAGE_SIZE;

  const phone = await openApp();
  await phone.page.getByRole('tab', { name: 'MALL' }).tap();
  await phone.page.getByText('精選好貨').waitFor();
  await phone.slowDown();
  const lines = await scrollThrough(phone, () => loaded() >= PRODUCTS);
  return [...lines, `${await phone.page.getByText('立即購買').count()} of ${loaded()} cards in the page`];
}
