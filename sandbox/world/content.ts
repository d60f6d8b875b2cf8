import type { HallClassify } from './categories';
import type { CommentRecord } from '#/net/contract/comments';
import type { PlayAddresses, Resource, VideoEpisode } from '#/net/contract/hall';
import type { ContentItem } from '#/net/contract/items';
import type { Subject } from '../pictures/subject';
import { ARTICLES, COMMENTS, HEADLINES, MICRO_VIDEOS, NEWS_VIDEOS } from './articles';
import { hallClassifies, newsCategories } from './categories';
import type { User } from './people';
import { CAST, CREW, PROGRAMMES, SHORT_PLAYS } from './programmes';
import { random } from './random';

/** What the services keep of an item; the rest depends on its author, its readers and the visitor. */
export type StoredItem = Omit<
  ContentItem,
  'UserName' | 'UserPortrait' | 'Fanscount' | 'AttentionStatus' | 'CommentCount'
>;

export type StoredResource = Omit<Resource, 'Videos' | 'NickName' | 'UserPortrait' | 'AttentionStatus'> & {
  Videos: VideoEpisode[];
};

export interface StoredComment extends Omit<CommentRecord, 'User' | 'LightStatus' | 'CommentCount'> {
  UserID: number;
  TargetType: number;
  /** The comment that this one replies to, or 0. */
  ParentID: number;
}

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
const HOUR = 3600;

/** The sample film in every quality. */
const filmAddresses = (url: string): PlayAddresses => ({
  Hls480p: `${url}/media/film/480p.m3u8`,
  Hls720p: `${url}/media/film/720p.m3u8`,
  Hls1080p: `${url}/media/film/1080p.m3u8`,
  JobIndex: `${url}/media/film/index.m3u8`,
  JobStatus: 'COMPLETE',
});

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

/** Ids of the hall's areas and categories count from 1 in the order of their first programme. */
const named = (names: string[]) => [...new Set(names)].map((Name, at) => ({ ID: at + 1, Name }));
export const hallAreas = named(PROGRAMMES.map(({ area }) => area));
export const hallCategories = named(PROGRAMMES.flatMap(({ categories }) => categories));

export function createResources(url: string, users: User[], now: number): StoredResource[] {
  const { int, pick } = random(23);
  return PROGRAMMES.map(({ name, classify, categories, area, year, episodes, abstract }, at) => {
    const ID = at + 1;
    const isShortPlay = classify === SHORT_PLAYS;
    const cover = `${url}/pictures/cover/${ID}.svg`;
    const isFilm = episodes === 1;
    const released = isFilm || at % 3 ? episodes : Math.ceil(episodes * 0.6);
    const Videos = Array.from({ length: released }, (_, index): VideoEpisode => {
      const free = isShortPlay ? index < 5 : isFilm ? at % 2 === 0 : index < 3;
      return {
        ID: ID * 1000 + index + 1,
        SerialNO: index + 1,
        Duration: 12,
        Permission: free ? 1 : isShortPlay ? 4 : 2,
        Price: free || !isShortPlay ? 0 : 200,
        Cover: `${url}/pictures/landscape/${ID * 100 + index}.svg`,
        LikeStat: int(100, 60000),
        LikeType: 0,
        CommentStat: int(0, 900),
        PlayStat: int(5000, 2000000),
        PublicAt: Math.floor(now / 1000) - (released - index) * 24 * HOUR,
        ...filmAddresses(url),
      };
    });
    return {
      ID,
      Name: name,
      Describe: abstract,
      Preview: cover,
      BannerPreview: cover,
      Area: hallAreas.find(({ Name }) => Name === area)!,
      Year: year,
      Classify: hallClassifies.find((one) => one.ID === classify) as HallClassify,
      Categorys: hallCategories.filter(({ Name }) => categories.includes(Name)),
      CurNum: released,
      TotalNum: episodes,
      Permission: Videos[0]?.Permission ?? 1,
      ResourceDetail: {
        Director: pick(CREW),
        Starring: `${pick(CAST.slice(0, 6))} ${pick(CAST.slice(6))}`,
        Abstract: abstract,
      },
      Videos,
      CollectType: 0,
      LikeType: 0,
      VideoView: isShortPlay ? 2 : 1,
      UserID: pick(users).info.ID,
      Score: (int(68, 96) / 10).toFixed(1),
      FinishFlag: released === episodes ? 2 : 1,
    };
  });
}

/** Comments below items (target type 6) and programmes (5), some with replies. */
export function createComments(targets: { type: number; id: number }[], users: User[], now: number): StoredComment[] {
  const { int, pick, chance } = random(37);
  const comments: StoredComment[] = [];
  const add = (type: number, id: number, parent: number, hours: number) => {
    comments.push({
      ID: comments.length + 1,
      Content: pick(COMMENTS),
      CommentTime: Math.floor(now / 1000) - Math.floor(hours * HOUR),
      LightCount: int(0, 260),
      TargetID: id,
      TargetType: type,
      ParentID: parent,
      UserID: pick(users).info.ID,
    });
    return comments.length;
  };
  for (const { type, id } of targets) {
    for (let left = int(0, 14); left > 0; left--) {
      const comment = add(type, id, 0, left * 2 + 1);
      if (chance(0.25)) add(type, id, comment, left);
    }
  }
  return comments;
}
