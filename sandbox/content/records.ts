import type { ContentItem, CorissaEntry } from '#/net/contract/items';
import type { Basis } from '../world';
import { firstCategoryIDs, newsCategories, videoCategories } from './categories';
import { createItems } from './items';
import { HOT_WORDS } from './texts/headlines';

/** What the services keep of an item; the rest depends on its author, its readers and the visitor. */
export type StoredItem = Omit<
  ContentItem,
  'UserName' | 'UserPortrait' | 'Fanscount' | 'AttentionStatus' | 'CommentCount'
>;

const contestants = (url: string): CorissaEntry[] =>
  ['葉芷晴', '方樂瑤', '蘇婉婷', '程思敏', '鍾雅文', '戴欣妍'].map((Name, at) => ({
    ID: at + 1,
    Name,
    AreaPlayerImage: `${url}/pictures/portrait/${400 + at * 2}.webp`,
  }));

export const contentRecords = (basis: Basis) => ({
  items: createItems(basis),
  newsCategories,
  firstCategoryIDs,
  videoCategories,
  hotWords: HOT_WORDS.map((Content) => ({ Content })),
  contestants: contestants(basis.url),
});
