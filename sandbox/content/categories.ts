import type { NewsCategory } from '#/net/contract/items';

/** The values of `CategoryKind`. Items are headlines, short videos or news; the others are kinds of channels. */
export const KIND = { headline: 1, shortVideo: 2, followed: 3, mixed: 4, news: 5, hot: 6 };
/** The values of a channel's `CategoryType`. */
const TYPE = { content: 1, activities: 2, lives: 3, tv: 4 };
export const CHANNEL = { topNews: 1, headlines: 3, shortVideos: 4, followed: 5 };

const channel = (ID: number, Name: string, CategoryType: number, CategoryKind = 0): Required<NewsCategory> => ({
  ID,
  Name,
  CategoryType,
  CategoryKind,
  AlwaysShow: ID <= 2 ? 1 : 0,
});

const newsChannel = (ID: number, Name: string) => channel(ID, Name, TYPE.content, KIND.news);

const TOPIC_NAMES = ['香港', '國際', '財經', '科技', '娛樂', '體育', '健康', '文化', '旅遊', '美食', '汽車'];
const topics = [...TOPIC_NAMES.map((name, index) => newsChannel(11 + index, name)), newsChannel(23, '教育')];

/** The channels for articles. The app's default is the first, which the news tab does not show. */
export const articleCategories = [newsChannel(22, '資訊'), ...topics];

/** The channels of the news tab. */
export const newsCategories = [
  newsChannel(CHANNEL.topNews, '要聞'),
  channel(2, '推薦', TYPE.content, KIND.mixed),
  channel(CHANNEL.headlines, '微頭條', TYPE.content, KIND.headline),
  channel(CHANNEL.shortVideos, '微視頻', TYPE.content, KIND.shortVideo),
  channel(CHANNEL.followed, '關注', TYPE.content, KIND.followed),
  channel(6, '熱榜', TYPE.content, KIND.hot),
  channel(7, '直播', TYPE.lives),
  channel(8, '活動', TYPE.activities),
  channel(9, '電視', TYPE.tv),
  ...topics,
];

/** The channels of users who have not chosen any. */
export const defaultCategoryIDs = [1, 2, 3, 4, 5, 6, 7, 9, 11, 12, 13];

/** The tabs of the short videos. */
export const videoCategories = [
  { ID: 1, Name: '關注' },
  { ID: 2, Name: '推薦' },
  { ID: 4, Name: '微視頻' },
  { ID: 29, Name: '短劇' },
  { ID: 30, Name: '直播' },
  { ID: 100, Name: '放映廳' },
];
