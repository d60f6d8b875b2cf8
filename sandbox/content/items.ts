import dayjs from 'dayjs';
import type { ContentItem } from '#/net/contract/items';
import { CLIP_SECONDS, FILM_SECONDS, filmAddresses, takeClip } from '../film';
import { filmedNumber, type Subject } from '../pictures/subject';
import { random } from '../random';
import type { Basis } from '../basis';
import { newsCategories } from './categories';
import { pictureOf } from './picture';
import { BACKGROUND } from './texts/background';
import { FEATURES } from './texts/features';
import { HEADLINES } from './texts/headlines';
import { LEISURE } from './texts/leisure';
import { LIVING } from './texts/living';
import { NEWS } from './texts/news';
import { LEISURE_REPORTS } from './texts/reports/leisure';
import { LIVING_REPORTS } from './texts/reports/living';
import { NEWS_REPORTS } from './texts/reports/news';
import { MICRO_VIDEOS, NEWS_VIDEOS, TAKES } from './texts/videos';
import { HOUR } from '../durations';

/** The stored part of an item. The rest, such as the visitor's own like, is added for each request. */
export type StoredItem = Omit<
  ContentItem,
  'UserName' | 'UserPortrait' | 'Fanscount' | 'AttentionStatus' | 'CommentCount'
>;

const MICRO_HEADLINE = 3;
const MICRO_VIDEO = 4;
const WEATHER_REPORT = '本港地區天氣報告';

/** The authors of each channel, as indexes of the sample users. */
const WRITERS: Record<number, number[]> = {
  11: [13, 11],
  12: [13, 18],
  13: [1],
  14: [6],
  15: [4],
  16: [17, 9],
  17: [15],
  18: [19, 20],
  19: [18, 7],
  20: [2],
  21: [21],
  23: [19, 8],
};

interface Filing {
  ID: number;
  channel: number;
  author?: number;
  /** The item's age in hours. */
  hours: number;
}

/** The fields that all types of items share. */
function filed({ users, now }: Basis, { ID, channel, author, hours }: Filing) {
  const { int, real, pick } = random(ID);
  const age = hours + real(0, 1);
  // Half of an item's readers come within its first day.
  const ReadCount = Math.ceil((int(600, 90000) * age) / (age + 24));
  const CategoryName = newsCategories.find((category) => category.ID === channel)?.Name;
  return {
    ID,
    CategoryID: channel,
    CategoryName,
    Keywrods: channel > MICRO_VIDEO ? CategoryName : undefined,
    CategoryType: 1,
    CategoryKind: { [MICRO_HEADLINE]: 1, [MICRO_VIDEO]: 2 }[channel] ?? 5,
    Status: 2,
    PublishTime: dayjs(now - age * HOUR).unix(),
    ReadCount,
    AddReadCount: Math.floor(ReadCount * real(0, 0.05)),
    LikeNum: Math.ceil(ReadCount / int(15, 90)),
    UserID: users[author ?? pick(WRITERS[channel] ?? [0])]!.info.ID,
  };
}

const pictures = (url: string, shows: Subject, ID: number, length: number) =>
  Array.from({ length }, (_, at) => pictureOf(url, shows, ID + at * 100));

type Article = Omit<Filing, 'author'> & { shows: Subject; Title: string; paragraphs: string[] };

function article(basis: Basis, { shows, Title, paragraphs: [lead, ...rest], ...filing }: Article): StoredItem {
  const { ID } = filing;
  const { pick, chance } = random(-ID);
  const Resources = pictures(basis.url, shows, ID, Title === WEATHER_REPORT ? 0 : pick([1, 1, 1, 2, 3]));
  const [first = '', ...others] = Resources.map((address) => `<img src="${address}">`);
  const isOriginal = chance(0.4);
  return {
    ...filed(basis, filing),
    ItemType: 1,
    Title,
    Content: [`<p>${lead}</p>`, first, ...rest.map((text) => `<p>${text}</p>`), ...others].join(''),
    Resources,
    Source: 'Kestro 新聞',
    SourceURL: isOriginal ? undefined : `${basis.url}/about`,
    isOriginal: Number(isOriginal),
  };
}

/** Adds general paragraphs of the channel to an article, slightly different for each. */
const background = (channel: number, ID: number, count: number) =>
  Array.from({ length: count }, (_, at) => BACKGROUND[channel]![(ID + at) % BACKGROUND[channel]!.length]!);

const articles = (basis: Basis) =>
  Object.entries({ ...NEWS, ...LEISURE, ...LIVING }).flatMap(([key, list]) =>
    list.map(([ID, shows, Title, ...texts]) => {
      const channel = Number(key);
      const paragraphs = [...texts, ...(Title === WEATHER_REPORT ? [] : background(channel, ID, 4))];
      return article(basis, { ID, channel, hours: (ID - 1001) * 2, shows, Title, paragraphs });
    }),
  );

/** Generates the short news reports, alternating between types and channels. */
function reports(basis: Basis) {
  const kinds = Object.entries({ ...NEWS_REPORTS, ...LEISURE_REPORTS, ...LIVING_REPORTS }).flatMap(([channel, list]) =>
    list.map((report, turn) => ({ ...report, channel: Number(channel), turn })),
  );
  const all = kinds.flatMap(({ about, ...kind }) =>
    about.map((line, round) => ({ ...kind, values: line.split('|'), round })),
  );
  all.sort((a, b) => a.round - b.round || a.turn - b.turn || a.channel - b.channel);
  return all.map(({ channel, shows, title, text, values }, at) => {
    const ID = 1101 + at;
    const fill = (words: string) => words.replace(/\{(\d)\}/g, (_, place) => values[Number(place)] ?? '');
    const paragraphs = [...text.map(fill), ...background(channel, ID, 3)];
    return article(basis, { ID, channel, hours: 9 + at * 2, shows, Title: fill(title), paragraphs });
  });
}

const features = (basis: Basis) =>
  FEATURES.map(({ ID, channel, shows, title, body }, at): StoredItem => ({
    ...filed(basis, { ID, channel, hours: 5 + at * 6 }),
    ItemType: 1,
    Title: title,
    Content: body(basis.url),
    Resources: pictures(basis.url, shows, ID, at % 2 ? 3 : 1),
    isOriginal: 1,
  }));

const newsVideos = (basis: Basis) =>
  NEWS_VIDEOS.map(([shows, Title, channel], at): StoredItem => {
    const ID = 2001 + at;
    const addresses = filmAddresses(basis.url, shows, ID);
    return {
      ...filed(basis, { ID, channel, hours: 2 + at * 9 }),
      ...addresses,
      ItemType: 2,
      Title,
      Content: addresses.JobIndex,
      CoverURL: pictureOf(basis.url, shows, filmedNumber(shows)),
      Duration: FILM_SECONDS,
      VideoView: 1,
    };
  });

const microVideos = (basis: Basis) =>
  MICRO_VIDEOS.map(([take, author, Title, Description], at): StoredItem => {
    const ID = 3001 + at;
    const { shows, isWide } = TAKES[take]!;
    const { address, cover } = takeClip(basis.url, take, ID);
    const filing = filed(basis, { ID, channel: MICRO_VIDEO, author, hours: 1 + at * 5 });
    return {
      ...filing,
      ItemType: 2,
      Title,
      Description,
      Content: address,
      CoverURL: pictureOf(basis.url, shows, take, isWide ? undefined : '450x800'),
      VideoPreviewPic: cover,
      Duration: CLIP_SECONDS,
      VideoView: isWide ? 1 : 2,
      PlayStat: filing.ReadCount,
    };
  });

const headlines = (basis: Basis) =>
  HEADLINES.map(([shows, author, count, text], at): StoredItem => ({
    ...filed(basis, { ID: 4001 + at, channel: MICRO_HEADLINE, author, hours: 1 + at * 4 }),
    ItemType: 1,
    Title: text.slice(0, 80),
    Content: text,
    Resources: pictures(basis.url, shows, 4001 + at, count),
  }));

/**
 * All sample items, newest first. IDs: articles from 1001, reports 1101, features 1501, videos 2001, short videos 3001,
 * headlines 4001.
 */
export const createItems = (basis: Basis) =>
  [articles, reports, features, newsVideos, microVideos, headlines]
    .flatMap((create) => create(basis))
    .sort((a, b) => b.PublishTime - a.PublishTime);
