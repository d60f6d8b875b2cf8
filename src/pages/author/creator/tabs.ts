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

const posts = (CategoryID: number): CreatorTab => ({
  title: '微頭條',
  shows: 'posts',
  category: { CategoryID, CategoryType: 1, CategoryKind: 1 },
});
const videos: CreatorTab = {
  title: '微視頻',
  shows: 'videos',
  category: { CategoryID: 0, CategoryType: 1, CategoryKind: VIDEO_KIND },
};

function layoutOf({ ID, CategoryKind }: NewsCategory, accountType: number | undefined) {
  const isMicro = ID === MICRO_HEADLINES || ID === MICRO_VIDEOS;
  if (accountType === ACCOUNT_OF_MEDIA || !isMicro) return 'articles';
  return CategoryKind === VIDEO_KIND ? 'videos' : 'posts';
}

/** One tab for each category of the creator's works; without any works, the default tabs of the account's type. */
export function getTypeList(accountType: number | undefined, categories: readonly NewsCategory[] = []): CreatorTab[] {
  if (!categories.length) return accountType === ACCOUNT_OF_PERSON ? [posts(0), videos] : [posts(MICRO_HEADLINES)];
  return categories.map((category) => {
    const { ID, Name, CategoryType, CategoryKind } = category;
    const shows = layoutOf(category, accountType);
    return { title: Name, shows, category: { CategoryID: ID, CategoryType, CategoryKind } };
  });
}
