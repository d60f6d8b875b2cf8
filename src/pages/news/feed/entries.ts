import type { ContentItem, CorissaEntry } from '#/net/contract/items';
import type { ActivityLiveRoom } from '#/net/contract/live';
import type { AdvertRecord } from '#/net/contract/system';

/** An entry of the feed. The `is…` flags tell blocks apart. `keepFirstPage` stores entries in this form. */
export type FeedEntry =
  | ContentItem
  | (AdvertRecord & { isAD: true })
  | { isGiftLive: true; data: ActivityLiveRoom[] }
  | { isCorissa: true; data: CorissaEntry[] }
  | { isMicroVideo: true; pageNo: 1; data: ContentItem[] }
  | { isFollowTab: true };

export const isItem = (entry: FeedEntry): entry is ContentItem =>
  !('isAD' in entry || 'data' in entry || 'isFollowTab' in entry);

/** The blocks and the advert that are mixed into a page of news. */
export interface Extras {
  lives?: ActivityLiveRoom[];
  contestants?: CorissaEntry[];
  microVideos?: ContentItem[];
  advert?: AdvertRecord;
  hasFollowStrip?: boolean;
}

/** Decides which blocks a page of the feed contains. `isTop` is true for the first page and after a refresh. */
export function extrasWanted(page: number, isTop: boolean) {
  const isOdd = page % 2 === 1;
  // Further down, every other page has short videos: page 3 the second page of them, page 5 the third.
  const laterVideos = isOdd ? (page + 1) / 2 : undefined;
  // Every second and every third page has an advert: 3, 4, 5, 7, 9, 10, 11, 13 …
  return { microVideoPage: isTop ? page : laterVideos, hasAdvert: isTop || isOdd || page % 3 === 1 };
}

/** An advert follows four to nine news, most often four, or ends a shorter page. With only four news there is none. */
const FIRST_ADVERT_PLACE = 4;
const ADVERT_PLACES = 10;

/** Mixes adverts and blocks into a page of news. `chance`, from 0 to below 1, decides the advert's position. */
export function mixPage(items: ContentItem[], extras: Extras, chance = Math.random()): FeedEntry[] {
  if (!items.length) return [];
  const { lives, contestants, microVideos, advert, hasFollowStrip } = extras;
  const entries: FeedEntry[] = [...items];
  if (advert && items.length > FIRST_ADVERT_PLACE) {
    const place = Math.max(Math.floor(chance * ADVERT_PLACES), FIRST_ADVERT_PLACE);
    entries.splice(place, 0, { ...advert, isAD: true });
  }
  if (contestants?.length) entries.unshift({ isCorissa: true, data: contestants });
  if (lives?.length) entries.unshift({ isGiftLive: true, data: lives });
  if (hasFollowStrip) entries.unshift({ isFollowTab: true });
  if (microVideos?.length) entries.push({ isMicroVideo: true, pageNo: 1, data: microVideos });
  return entries;
}

const LARGE_EVERY = 5;
/** The title of the weather report, whose small icon would look bad at full width. */
const WEATHER_REPORT = '本港地區天氣報告';

/** The layout of an article's pictures, which depends on its position in the feed. */
export function articleLayout({ Resources, Title }: ContentItem, index: number) {
  if (!Resources) return 'large';
  if (Resources.length > 2) return 'row';
  return index % LARGE_EVERY === 0 && Title !== WEATHER_REPORT ? 'large' : 'side';
}
