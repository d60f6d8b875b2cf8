/** Whether a record's texts contain all words of the search. An empty search matches everything. */
export function mentions(keyword: string | undefined, ...texts: (string | undefined)[]) {
  const all = texts.join('\n').toLowerCase();
  const words = keyword?.toLowerCase().split(/\s+/) ?? [];
  return words.every((word) => all.includes(word));
}
