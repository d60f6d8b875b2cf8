import dayjs from 'dayjs';
import type { ContentItem } from '#/net/contract/items';
import type { Basis } from '../basis';
import { HOUR } from '../durations';
import { CLIP_SECONDS, FILM_SECONDS, filmAddresses, takeClip } from '../film';
import { filmedNumber, type Subject } from '../pictures/subject';
import { random } from '../random';
import { KIND, newsCategories } from './categories';
import { pictureOf } from './picture';
import { BACKGROUND } from './texts/background';
import { FEATURES } from './texts/features';
import { FRONT_PAGE } from './texts/frontPage';
import { HEADLINES } from './texts/headlines';
import { LEISURE } from './texts/leisure';
import { LIVING } from './texts/living';
import { NEWS } from './texts/news';
import { LEISURE_REPORTS } from './texts/reports/leisure';
import { LIVING_REPORTS } from './texts/reports/living';
import { NEWS_REPORTS } from './texts/reports/news';
import { MICRO_VIDEOS, NEWS_VIDEOS, TAKES } from './texts/videos';

/** The stored part of an item. The rest, such as the visitor's own like, is added for each request. */
export type StoredItem = Omit<
  ContentItem,
  'UserName' | 'UserPortrait' | 'Fanscount' | 'AttentionStatus' | 'CommentCount'
>;

const HEADLINE_CHANNEL = 3;
const VIDEO_CHANNEL = 4;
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
  /** The item's approximate age in hours. */
  hours: number;
  reads?: number;
}

/** The fields that all types of items share. */
function filed({ users, now }: Basis, { ID, channel, author, hours, reads }: Filing) {
  const { int, real, pick } = random(ID);
  const age = hours * real(0.96, 1.04);
  // Half of an item's readers come within its first three hours.
  const ReadCount = reads ?? Math.ceil((int(600, 90000) * age) / (age + 3));
  const CategoryName = newsCategories.find((category) => category.ID === channel)?.Name;
  return {
    ID,
    CategoryID: channel,
    CategoryName,
    Keywrods: channel > VIDEO_CHANNEL ? CategoryName : undefined,
    CategoryType: 1,
    CategoryKind: { [HEADLINE_CHANNEL]: KIND.headline, [VIDEO_CHANNEL]: KIND.shortVideo }[channel] ?? KIND.news,
    Status: 2,
    PublishTime: dayjs(now - age * HOUR).unix(),
    ReadCount,
    AddReadCount: Math.floor(ReadCount * real(0, 0.05)),
    LikeNum: Math.ceil(ReadCount / int(15, 90)),
    UserID: users[author ?? pick(WRITERS[channel] ?? [0])]!.info.ID,
  };
}

/** The subjects of an article's second and third picture, by the subject of its first. */
const ALSO_SHOWN: Partial<Record<Subject, Subject[]>> = {
  beach: ['lighthouse', 'ferry'],
  cinema: ['stage', 'street'],
  ferry: ['harbour', 'street'],
  food: ['noodles', 'claypot', 'congee', 'eggs', 'buns'],
  forest: ['peaks', 'camp'],
  peaks: ['forest', 'camp', 'beach', 'lighthouse', 'train'],
  road: ['peaks', 'beach'],
  running: ['harbour', 'beach', 'sport'],
  sport: ['running', 'street'],
  street: ['noodles', 'books', 'ferry'],
  train: ['peaks', 'beach', 'forest', 'street', 'lighthouse', 'harbour', 'ferry', 'camp'],
};

const pictures = (url: string, shows: Subject, ID: number, length: number) => {
  const shown = [shows, ...(ALSO_SHOWN[shows] ?? [])];
  return Array.from({ length }, (_, index) => pictureOf(url, shown[index % shown.length]!, ID + index * 100));
};

type Article = Omit<Filing, 'author'> & { Title: string; paragraphs: string[]; Resources: string[] };

function article(basis: Basis, { Title, paragraphs, Resources, ...filing }: Article): StoredItem {
  const isOriginal = random(-filing.ID).chance(0.4);
  // A picture follows each of the first paragraphs.
  const body = paragraphs.map(
    (text, index) => `<p>${text}</p>${Resources[index] ? `<img src="${Resources[index]}">` : ''}`,
  );
  return {
    ...filed(basis, filing),
    ItemType: 1,
    Title,
    Content: body.join(''),
    Resources,
    Source: 'Kestro 新聞',
    SourceURL: isOriginal ? undefined : `${basis.url}/about`,
    isOriginal: Number(isOriginal),
  };
}

const frontPage = (basis: Basis) =>
  FRONT_PAGE.map(({ title, minutes, pictures: shots, ...story }) =>
    article(basis, {
      ...story,
      Title: title,
      hours: minutes / 60,
      Resources: shots.map(([shows, number]) => pictureOf(basis.url, shows, number)),
    }),
  );

/** The pictures of a short article; only different subjects make a series. */
const fewPictures = (url: string, shows: Subject, ID: number) =>
  pictures(url, shows, ID, ALSO_SHOWN[shows] ? random(-ID).pick([1, 1, 1, 2, 3]) : 1);

/** General paragraphs of the channel for an article, slightly different for each. */
const background = (channel: number, ID: number, count: number) =>
  Array.from({ length: count }, (_, index) => BACKGROUND[channel]![(ID + index) % BACKGROUND[channel]!.length]!);

const articles = (basis: Basis) =>
  Object.entries({ ...NEWS, ...LEISURE, ...LIVING }).flatMap(([key, list]) =>
    list.map(([ID, shows, Title, ...texts]) => {
      const channel = Number(key);
      const paragraphs = [...texts, ...(Title === WEATHER_REPORT ? [] : background(channel, ID, 4))];
      const Resources = Title === WEATHER_REPORT ? [] : fewPictures(basis.url, shows, ID);
      // The front page has the IDs up to 1012.
      return article(basis, { ID, channel, hours: 2 + (ID - 1012) * 1.5, Title, paragraphs, Resources });
    }),
  );

/** Generates the short news reports, alternating between types and channels. */
function reports(basis: Basis) {
  const templates = Object.entries({ ...NEWS_REPORTS, ...LEISURE_REPORTS, ...LIVING_REPORTS }).flatMap(
    ([channel, list]) => list.map((report, turn) => ({ ...report, channel: Number(channel), turn })),
  );
  const all = templates.flatMap(({ about, ...template }) =>
    about.map((line, round) => ({ ...template, values: line.split('|'), round })),
  );
  all.sort((a, b) => a.round - b.round || a.turn - b.turn || a.channel - b.channel);
  return all.map(({ channel, shows, title, text, values }, index) => {
    const ID = 1101 + index;
    const fill = (words: string) => words.replace(/\{(\d)\}/g, (_, place) => values[Number(place)] ?? '');
    const paragraphs = [...text.map(fill), ...background(channel, ID, 3)];
    const Resources = fewPictures(basis.url, shows, ID);
    return article(basis, { ID, channel, hours: 9 + index * 2, Title: fill(title), paragraphs, Resources });
  });
}

const features = (basis: Basis) =>
  FEATURES.map(({ ID, channel, shows, title, body }, index): StoredItem => ({
    ...filed(basis, { ID, channel, hours: 5 + index * 6 }),
    ItemType: 1,
    Title: title,
    Content: body(basis.url),
    Resources: pictures(basis.url, shows, ID, index % 2 ? 3 : 1),
    isOriginal: 1,
  }));

const newsVideos = (basis: Basis) =>
  NEWS_VIDEOS.map(([shows, Title, channel], index): StoredItem => {
    const ID = 2001 + index;
    const addresses = filmAddresses(basis.url, shows, ID);
    return {
      // The first video belongs to the front page.
      ...filed(basis, { ID, channel, hours: 2 + index * 9, reads: index ? undefined : 29_460 }),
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
  MICRO_VIDEOS.map(([take, author, plays, Title, Description], index): StoredItem => {
    const ID = 3001 + index;
    const { address, cover } = takeClip(basis.url, take, ID);
    const filing = filed(basis, { ID, channel: VIDEO_CHANNEL, author, hours: 1 + index * 5, reads: plays * 1000 });
    return {
      ...filing,
      ItemType: 2,
      Title,
      Description,
      Content: address,
      CoverURL: cover,
      VideoPreviewPic: cover,
      Duration: CLIP_SECONDS,
      VideoView: TAKES[take]!.isWide ? 1 : 2,
      PlayStat: filing.ReadCount,
    };
  });

const headlines = (basis: Basis) =>
  HEADLINES.map(([shows, author, count, text], index): StoredItem => ({
    ...filed(basis, { ID: 4001 + index, channel: HEADLINE_CHANNEL, author, hours: 1 + index * 4 }),
    ItemType: 1,
    Title: text.slice(0, 80),
    Content: text,
    Resources: pictures(basis.url, shows, 4001 + index, count),
  }));

/**
 * All sample items, newest first. IDs: articles from 1001, reports 1101, features 1501, videos 2001, short videos 3001,
 * headlines 4001.
 */
export const createItems = (basis: Basis) =>
  [frontPage, articles, reports, features, newsVideos, microVideos, headlines]
    .flatMap((create) => create(basis))
    .sort((a, b) => b.PublishTime - a.PublishTime);
