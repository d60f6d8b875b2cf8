const ENTRIES = 1000;

/** Fills the first tab's feed with more entries than the benchmark can scroll through. */
export function lengthenFeed({ world: { items } }) {
  const news = items.filter(({ CategoryKind }) => CategoryKind === 5);
  items.push(...Array.from({ length: ENTRIES }, (_, index) => ({ ...news[index % news.length], ID: 100_000 + index })));
}
