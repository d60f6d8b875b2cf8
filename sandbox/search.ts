/** Whether each of the keyword's words stands in one of a record's texts. The empty keyword finds everything. */
export function mentions(keyword: string | undefined, ...texts: (string | undefined)[]) {
  const all = texts.join('\n').toLowerCase();
  const words = keyword?.toLowerCase().split(/\s+/) ?? [];
  return words.every((word) => all.includes(word));
}
