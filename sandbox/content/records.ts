import type { CorissaEntry } from '#/net/contract/items';
import type { Basis } from '../basis';
import { firstCategoryIDs, newsCategories, videoCategories } from './categories';
import { createItems, type StoredItem } from './items';
import { HOT_WORDS } from './texts/headlines';

const contestants = (url: string): CorissaEntry[] =>
  ['葉芷晴', '方樂瑤', '蘇婉婷', '程思敏', '鍾雅文', '戴欣妍'].map((Name, at) => ({
    ID: at + 1,
    Name,
    AreaPlayerImage: `${url}/pictures/portrait/${400 + at * 2}.webp`,
  }));

/** Sets each author's numbers of works and likes to match their items. */
function countWorks({ users }: Basis, items: StoredItem[]) {
  for (const { info } of users) {
    const works = items.filter(({ UserID }) => UserID === info.ID);
    info.HeadLineCount = works.length;
    info.GetlikeCount = works.reduce((sum, { LikeNum = 0 }) => sum + LikeNum, 0);
  }
  return items;
}

export const contentRecords = (basis: Basis) => ({
  items: countWorks(basis, createItems(basis)),
  newsCategories,
  firstCategoryIDs,
  videoCategories,
  hotWords: HOT_WORDS.map((Content) => ({ Content })),
  contestants: contestants(basis.url),
});
