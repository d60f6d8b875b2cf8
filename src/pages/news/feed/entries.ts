import type { ContentItem, CorissaEntry } from '#/net/contract/items';
import type { ActivityLiveRoom } from '#/net/contract/live';
import type { AdvertRecord } from '#/net/contract/system';

/** What a feed holds. Blocks are known by their marks, under which the first pages are also stored. */
export type FeedEntry =
  | ContentItem
  | (AdvertRecord & { isAD: true })
  | { isGiftLive: true; data: ActivityLiveRoom[] }
  | { isCorissa: true; data: CorissaEntry[] }
  | { isMicroVideo: true; pageNo: 1; data: ContentItem[] }
  | { isFollowTab: true };

export const isItem = (entry: FeedEntry): entry is ContentItem =>
  !('isAD' in entry || 'data' in entry || 'isFollowTab' in entry);

/** What a page has beside its news. */
export interface Extras {
  lives?: ActivityLiveRoom[];
  contestants?: CorissaEntry[];
  microVideos?: ContentItem[];
  advert?: AdvertRecord;
  hasFollowStrip?: boolean;
}

/** What the mixed feed adds to a page. The top is the first page, or the one that a refresh puts in its place. */
export function extrasWanted(page: number, isTop: boolean) {
  const isOdd = page % 2 === 1;
  const laterStrip = isOdd ? Math.floor(page / 2) + 1 : undefined;
  return { microVideoPage: isTop ? page : laterStrip, hasAdvert: isTop || isOdd || (page + 2) % 3 === 0 };
}

/** So many news come before an advert at least, and it needs one more than that. */
const FIRST_ADVERT_PLACE = 4;
const ADVERT_PLACES = 10;

/** `chance`, from 0 to below 1, places the advert. A page without news stays empty. */
export function mixPage(items: ContentItem[], extras: Extras, chance = Math.random()): FeedEntry[] {
  if (!items.length) return [];
  const { lives, contestants, microVideos, advert, hasFollowStrip } = extras;
  const entries: FeedEntry[] = [...items];
  if (advert && items.length > FIRST_ADVERT_PLACE) {
    entries.splice(Math.max(Math.floor(chance * ADVERT_PLACES), FIRST_ADVERT_PLACE), 0, { ...advert, isAD: true });
  }
  if (contestants?.length) entries.unshift({ isCorissa: true, data: contestants });
  if (lives?.length) entries.unshift({ isGiftLive: true, data: lives });
  if (hasFollowStrip) entries.unshift({ isFollowTab: true });
  if (microVideos?.length) entries.push({ isMicroVideo: true, pageNo: 1, data: microVideos });
  return entries;
}

const LARGE_EVERY = 5;
/** Its picture is a small sign that would look poor at full width. */
const WEATHER_REPORT = '本港地區天氣報告';

/** How an article shows its pictures at a place of the feed. */
export function articleLayout({ Resources, Title }: ContentItem, place: number) {
  if (!Resources) return 'large';
  if (Resources.length > 2) return 'row';
  return place % LARGE_EVERY === 0 && Title !== WEATHER_REPORT ? 'large' : 'side';
}
