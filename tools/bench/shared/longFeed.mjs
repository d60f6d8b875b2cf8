const ENTRIES = 1000;

/** Gives the first tab more entries than anybody scrolls through. */
export function lengthenFeed({ world: { items } }) {
  const news = items.filter(({ CategoryKind }) => CategoryKind === 5);
  items.push(...Array.from({ length: ENTRIES }, (_, at) => ({ ...news[at % news.length], ID: 100_000 + at })));
}
