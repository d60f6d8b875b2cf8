import type { ContentItem, CorissaEntry } from '#/net/contract/items';
import type { User } from '../account/people';
import { HOUR } from '../dates';
import { filmAddresses } from '../film';
import type { Subject } from '../pictures/subject';
import { random } from '../random';
import type { Basis } from '../world';
import { ARTICLES, HEADLINES, HOT_WORDS, MICRO_VIDEOS, NEWS_VIDEOS } from './articles';
import { firstCategoryIDs, newsCategories, videoCategories } from './categories';

/** What the services keep of an item; the rest depends on its author, its readers and the visitor. */
export type StoredItem = Omit<
  ContentItem,
  'UserName' | 'UserPortrait' | 'Fanscount' | 'AttentionStatus' | 'CommentCount'
>;

/** What the pictures of a news channel show; the others have landscapes. */
const SUBJECTS: Record<number, Subject> = {
  13: 'tech',
  14: 'tech',
  15: 'stage',
  16: 'sport',
  17: 'health',
  18: 'books',
  20: 'food',
  21: 'road',
  22: 'books',
};

const MICRO_HEADLINE = 3;
const MICRO_VIDEO = 4;

export function createItems(url: string, users: User[], now: number): StoredItem[] {
  const { int, pick, chance } = random(11);
  const picture = (seed: number, channel = 0) => {
    const subject = SUBJECTS[channel];
    return subject ? `${url}/pictures/subject/${subject}-${seed}.svg` : `${url}/pictures/landscape/${seed}.svg`;
  };
  const figures = (hours: number) => ({
    CategoryType: 1,
    Status: 2,
    UserID: pick(users).info.ID,
    PublishTime: Math.floor(now / 1000) - hours * HOUR - int(0, HOUR),
    ReadCount: int(300, 90000),
    AddReadCount: int(0, 2000),
    LikeNum: int(10, 5200),
  });

  const articles = Object.entries(ARTICLES).flatMap(([channel, list]) =>
    list.map(([Title, ...paragraphs], at) => ({ channel: Number(channel), Title, paragraphs, at })),
  );
  const news = articles
    .sort((a, b) => a.at - b.at)
    .map(({ channel, Title, paragraphs }, at): StoredItem => {
      const ID = 1001 + at;
      const pictures = Title === '本港地區天氣報告' ? 0 : pick([1, 1, 1, 2, 3]);
      const body = paragraphs.map(
        (text, line) => `<p>${text}</p>${line === 0 && pictures ? `<img src="${picture(ID, channel)}">` : ''}`,
      );
      return {
        ID,
        ItemType: 1,
        CategoryID: channel,
        CategoryKind: 5,
        CategoryName: newsCategories.find((category) => category.ID === channel)?.Name,
        Title,
        Content: body.join(''),
        Resources: Array.from({ length: pictures }, (_, index) => picture(ID + index * 100, channel)),
        Source: 'Kestro 新聞',
        isOriginal: chance(0.4) ? 1 : 0,
        ...figures(1 + at * 3),
      };
    });

  const videos = NEWS_VIDEOS.map(([Title, channel], at): StoredItem => {
    const ID = 2001 + at;
    return {
      ID,
      ItemType: 2,
      CategoryID: channel,
      CategoryKind: 5,
      Title,
      Content: `${url}/media/film.mp4`,
      CoverURL: picture(ID, channel),
      Duration: 12,
      VideoView: 1,
      ...filmAddresses(url),
      ...figures(2 + at * 9),
    };
  });

  const micro = MICRO_VIDEOS.map(([Title, Description], at): StoredItem => {
    const ID = 3001 + at;
    return {
      ID,
      ItemType: 2,
      CategoryID: MICRO_VIDEO,
      CategoryKind: 2,
      CategoryName: '微視頻',
      Title,
      Description,
      Content: `${url}/media/micro.mp4`,
      CoverURL: picture(ID),
      Duration: 12,
      VideoView: 2,
      PlayStat: int(1000, 800000),
      ...figures(1 + at * 5),
    };
  });

  const headlines = HEADLINES.map((text, at): StoredItem => {
    const ID = 4001 + at;
    return {
      ID,
      ItemType: 1,
      CategoryID: MICRO_HEADLINE,
      CategoryKind: 1,
      CategoryName: '微頭條',
      Title: text.slice(0, 80),
      Content: text,
      Resources: Array.from({ length: pick([0, 1, 2, 3, 4, 6, 9]) }, (_, index) => picture(ID + index * 37)),
      ...figures(1 + at * 4),
    };
  });

  return [...news, ...videos, ...micro, ...headlines].sort((a, b) => b.PublishTime - a.PublishTime);
}

const contestants = (url: string): CorissaEntry[] =>
  ['葉芷晴', '方樂瑤', '蘇婉婷', '程思敏', '鍾雅文', '戴欣妍'].map((Name, at) => ({
    ID: at + 1,
    Name,
    AreaPlayerImage: `${url}/pictures/portrait/${400 + at * 2}.svg`,
  }));

export const contentRecords = ({ url, users, now }: Basis) => ({
  items: createItems(url, users, now),
  newsCategories,
  firstCategoryIDs,
  videoCategories,
  hotWords: HOT_WORDS.map((Content) => ({ Content })),
  contestants: contestants(url),
});
