import type { ContentItem } from '#/net/contract/items';
import { articleLayout, type Extras, extrasWanted, isItem, mixPage } from './entries';

const news = (length: number) => Array.from({ length }, (_, index) => ({ ID: index + 1 }) as ContentItem);
const all = { lives: [{}], contestants: [{}], microVideos: [{}], advert: { ID: 9 } } as Extras;

/** Lists a page's entries: items by ID, blocks by their `is…` flag. */
const order = (...page: Parameters<typeof mixPage>) =>
  mixPage(...page)
    .map((entry) => (isItem(entry) ? entry.ID : Object.keys(entry).find((key) => key.startsWith('is'))))
    .join(' ');

test.each([
  [10, all, 0, 'isGiftLive isCorissa 1 2 3 4 isAD 5 6 7 8 9 10 isMicroVideo'],
  [10, { advert: all.advert }, 0.99, '1 2 3 4 5 6 7 8 9 isAD 10'],
  [6, { ...all, lives: [] }, 0.8, 'isCorissa 1 2 3 4 5 6 isAD isMicroVideo'],
  [4, { advert: all.advert }, 0, '1 2 3 4'],
  [1, { hasFollowStrip: true }, 0, 'isFollowTab 1'],
  [0, all, 0, ''],
])('%i news are mixed with their extras (%#)', (count, extras, chance, expected) => {
  expect(order(news(count), extras, chance)).toBe(expected);
});

test.each([
  [1, true, 1, true],
  [2, true, 2, true],
  [2, false, undefined, false],
  [3, false, 2, true],
  [4, false, undefined, true],
  [5, false, 3, true],
  [6, false, undefined, false],
  [10, false, undefined, true],
])('extras of page %i, at the top: %s', (page, isTop, microVideoPage, hasAdvert) => {
  expect(extrasWanted(page, isTop)).toEqual({ microVideoPage, hasAdvert });
});

test.each([
  [undefined, '', 1, 'large'],
  [['a'], '', 5, 'large'],
  [['a', 'b'], '', 6, 'side'],
  [['a'], '本港地區天氣報告', 5, 'side'],
  [['a', 'b', 'c'], '', 5, 'row'],
])('layout of pictures %j of "%s" at place %i', (Resources, Title, place, layout) => {
  expect(articleLayout({ Resources, Title } as ContentItem, place)).toBe(layout);
});
