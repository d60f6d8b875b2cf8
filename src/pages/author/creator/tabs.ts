import type { ItemConditions, NewsCategory } from '#/net/contract/items';

/** The categories of micro headlines and of short videos. */
const MICRO_HEADLINES = 3;
const MICRO_VIDEOS = 4;
/** The `CategoryKind` of short videos. */
const VIDEO_KIND = 2;

const ACCOUNT_OF_PERSON = 1;
const ACCOUNT_OF_MEDIA = 2;

export interface CreatorTab {
  title: string;
  /** The layout: articles as cards, micro headlines (`posts`) in full, short videos in a grid. */
  shows: 'articles' | 'posts' | 'videos';
  category: Pick<ItemConditions, 'CategoryID' | 'CategoryType' | 'CategoryKind'>;
}

const tabOf = ({ ID, Name, CategoryType, CategoryKind }: NewsCategory, shows: CreatorTab['shows']) => ({
  title: Name,
  shows,
  category: { CategoryID: ID, CategoryType, CategoryKind },
});

const posts = (ID: number) => tabOf({ ID, Name: '微頭條', CategoryType: 1, CategoryKind: 1 }, 'posts');
const videos = tabOf({ ID: 0, Name: '微視頻', CategoryType: 1, CategoryKind: VIDEO_KIND }, 'videos');

function layoutOf({ ID, CategoryKind }: NewsCategory, accountType: number | undefined) {
  const isMicro = ID === MICRO_HEADLINES || ID === MICRO_VIDEOS;
  if (accountType === ACCOUNT_OF_MEDIA || !isMicro) return 'articles';
  return CategoryKind === VIDEO_KIND ? 'videos' : 'posts';
}

/** One tab for each category of the creator's works; without any works, the default tabs of the account's type. */
export function getTypeList(accountType: number | undefined, categories: readonly NewsCategory[] = []): CreatorTab[] {
  if (!categories.length) return accountType === ACCOUNT_OF_PERSON ? [posts(0), videos] : [posts(MICRO_HEADLINES)];
  return categories.map((category) => tabOf(category, layoutOf(category, accountType)));
}
