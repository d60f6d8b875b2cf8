const ENTRIES = 500;

/** Scrolls through 500 entries of the first tab's feed, which loads its pages on the way. */
export default async function measureFeed({ sandbox, openApp }) {
  const { items } = sandbox.world;
  const news = items.filter(({ CategoryKind }) => CategoryKind === 5);
  items.push(...Array.from({ length: ENTRIES }, (_, at) => ({ ...news[at % news.length], ID: 100_000 + at })));
  const loaded = () =>
    10 * sandbox.requests('/Recommend/GetItems').filter(({ body }) => body.CategoryKind === 5).length;

  const { page, slowDown, scroll, memory, frameTime } = await openApp();
  const cards = page.getByRole('button', { name: '不感興趣', exact: true });
  await cards.first().waitFor();
  await slowDown();

  const stretch = () => scroll(9000);
  await stretch();
  const before = await memory();
  const early = await frameTime(stretch);
  for (let left = 40; left && loaded() < ENTRIES - 50; left -= 1) await stretch();
  const late = await frameTime(stretch);
  const growth = (await memory()) - before;

  return [
    `95 % of the frames within ${early.toFixed(0)} ms at the beginning, ${late.toFixed(0)} ms at the end`,
    `${await cards.count()} of ${loaded()} entries in the page, memory ${(growth / 1e6).toFixed(1)} MB larger`,
  ];
}
