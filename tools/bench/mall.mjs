const PRODUCTS = 500;
const PAGE_SIZE = 5;

/** Scrolls down the mall's home until 500 products have come, page by page as people get them. */
export default async function measureMall({ openApp, sandbox }) {
  const { page, slowDown, scroll, memory, frameTime } = await openApp();
  await page.getByRole('tab', { name: 'MALL' }).click();
  await page.getByText('精選好貨').waitFor();
  await slowDown();

  const loaded = () => Number(sandbox.requests('GET /c/items/gatherMix').at(-1).query.pageNo) * PAGE_SIZE;
  const scrollUntil = (count) => async () => {
    while (loaded() < count) await scroll(3000);
  };
  const early = await frameTime(scrollUntil(100));
  const before = await memory();
  await scrollUntil(PRODUCTS - 100)();
  const late = await frameTime(scrollUntil(PRODUCTS));
  const growth = (await memory()) - before;

  return [
    `95 % of the frames within ${early.toFixed(0)} ms for the first hundred products, ${late.toFixed(0)} ms for the fifth`,
    `${await page.getByText('立即購買').count()} of ${loaded()} cards in the page, memory ${(growth / 1e6).toFixed(1)} MB larger than after the first hundred`,
  ];
}
