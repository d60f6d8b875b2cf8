import { customPinyin, pinyin } from 'pinyin-pro';

// In lists of people, 曾 is mostly the surname "zēng", not the word "céng". Other characters keep their usual reading.
customPinyin({ 曾: 'zēng' });

export const alphabet = Array.from('ABCDEFGHIJKLMNOPQRSTUVWXYZ');

/** The first letter of a text's pinyin, or its first character if that is not Chinese; in upper case. */
export function getFirstLetter(text: string) {
  const [first = ''] = text;
  return pinyin(first, { pattern: 'first', toneType: 'none' }).toUpperCase();
}

export interface LetterSection<Item> {
  title: string;
  data: Item[];
}

/** Groups records by the pinyin initial of one of their texts. */
export function processData<Item extends object>(
  list: readonly Item[],
  key = 'title' as keyof Item,
): LetterSection<Item>[] {
  const groups = new Map<string, Item[]>();
  for (const item of list) {
    const letter = getFirstLetter(String(item[key] ?? ''));
    const group = groups.get(letter);
    if (group) group.push(item);
    else groups.set(letter, [item]);
  }
  return Array.from(groups, ([title, data]) => ({ title, data })).sort((a, b) => (a.title < b.title ? -1 : 1));
}

/**
 * Filters records whose title, pinyin or code contains the text. If there are none, the text's pinyin is searched for:
 * titles may be written with other characters, as 臺灣 is for 台灣.
 */
export function fuzzySearch<Item extends { title: string; code: string }>(
  sections: LetterSection<Item>[],
  text: string,
) {
  const word = text.trim().toLowerCase();
  if (!word) return sections;
  const reading = (title: string) => pinyin(title, { toneType: 'none', separator: '' }).toLowerCase();
  const search = (part: string) =>
    sections
      .map((section) => ({
        ...section,
        data: section.data.filter(
          ({ title, code }) =>
            title.toLowerCase().includes(part) || reading(title).includes(part) || `+${code}`.includes(part),
        ),
      }))
      .filter((section) => section.data.length);
  const found = search(word);
  return found.length ? found : search(reading(word));
}
