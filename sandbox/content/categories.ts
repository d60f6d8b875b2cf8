import type { NewsCategory } from '#/net/contract/items';

/** The values of an item's `CategoryKind`. */
export const KIND = { headline: 1, shortVideo: 2, news: 5 };

const channel = (ID: number, Name: string, CategoryType: number, CategoryKind: number): NewsCategory => ({
  ID,
  Name,
  CategoryType,
  CategoryKind,
  AlwaysShow: ID <= 2 ? 1 : 0,
});

const NEWS = ['香港', '國際', '財經', '科技', '娛樂', '體育', '健康', '文化', '旅遊', '美食', '汽車'];

/** The default channel of articles whose author has selected none. */
export const generalNews = channel(22, '資訊', 1, 5);

/** The channels of the news tab. Headlines have the ID 3, short videos the ID 4. */
export const newsCategories: NewsCategory[] = [
  channel(1, '要聞', 1, 5),
  channel(2, '推薦', 1, 4),
  channel(3, '微頭條', 1, 1),
  channel(4, '微視頻', 1, 2),
  channel(5, '關注', 1, 3),
  channel(6, '熱榜', 1, 6),
  channel(7, '直播', 3, 0),
  channel(8, '活動', 2, 0),
  channel(9, '電視', 4, 0),
  ...NEWS.map((name, index) => channel(11 + index, name, 1, 5)),
  channel(23, '教育', 1, 5),
];

/** The default channels. */
export const firstCategoryIDs = [1, 2, 3, 4, 5, 6, 7, 9, 11, 12, 13];

/** The tabs of the short videos. */
export const videoCategories = [
  { ID: 1, Name: '關注' },
  { ID: 2, Name: '推薦' },
  { ID: 4, Name: '微視頻' },
  { ID: 29, Name: '短劇' },
  { ID: 30, Name: '直播' },
  { ID: 100, Name: '放映廳' },
];
