import dayjs from 'dayjs';
import type { ContentItem } from '#/net/contract/items';
import type { Basis } from '../basis';
import { HOUR } from '../durations';
import { CLIP_SECONDS, FILM_SECONDS, filmAddresses, takeClip } from '../film';
import { filmedNumber, type Subject } from '../pictures/subject';
import { random } from '../random';
import { CHANNEL, KIND, newsCategories } from './categories';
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

/** The stored part of an item. The rest, such as the author's name, is added for each request. */
export type StoredItem = Omit<
  ContentItem,
  'UserName' | 'UserPortrait' | 'Fanscount' | 'AttentionStatus' | 'CommentCount'
>;

const FIRST_ID = { article: 1014, report: 1101, newsVideo: 2001, microVideo: 3001, headline: 4001 };

/** The authors of each channel's articles, as indexes of the sample users. */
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

interface Publication {
  ID: number;
  channel: number;
  author?: number;
  /** The item's approximate age in hours. */
  hours: number;
  reads?: number;
}

/** The fields that all types of items share. */
function published({ users, now }: Basis, { ID, channel, author, hours, reads }: Publication) {
  const { int, real, pick } = random(ID);
  const age = hours * real(0.96, 1.04);
  // Half of an item's readers come within its first three hours.
  const ReadCount = reads ?? Math.ceil((int(600, 90000) * age) / (age + 3));
  const { Name, CategoryType, CategoryKind } = newsCategories.find((category) => category.ID === channel)!;
  return {
    ID,
    CategoryID: channel,
    CategoryName: Name,
    Keywrods: CategoryKind === KIND.news ? Name : undefined,
    CategoryType,
    CategoryKind,
    Status: 2,
    PublishTime: dayjs(now - age * HOUR).unix(),
    ReadCount,
    AddReadCount: Math.floor(ReadCount * real(0, 0.05)),
    LikeNum: Math.ceil(ReadCount / int(15, 90)),
    UserID: users[author ?? pick(WRITERS[channel]!)]!.info.ID,
  };
}

/** The subjects of an article's further pictures, by the subject of its first. */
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
  // In steps of 100, as the next numbers belong to the pictures of the next articles.
  return Array.from({ length }, (_, index) => pictureOf(url, shown[index % shown.length]!, ID + index * 100));
};

type Article = Publication & { title: string; paragraphs: string[]; Resources: string[] };

function article(basis: Basis, { title, paragraphs, Resources, ...publication }: Article): StoredItem {
  // Not `random(ID)`, whose first number has already decided the age. That of `random(-ID)` also decides how many
  // pictures `fewPictures` gives: to originals only one.
  const isOriginal = random(-publication.ID).chance(0.4);
  // A picture follows each of the first paragraphs.
  const body = paragraphs.map(
    (text, index) => `<p>${text}</p>${Resources[index] ? `<img src="${Resources[index]}">` : ''}`,
  );
  return {
    ...published(basis, publication),
    ItemType: 1,
    Title: title,
    Content: body.join(''),
    Resources,
    Source: 'Kestro 新聞',
    SourceURL: isOriginal ? undefined : `${basis.url}/about`,
    isOriginal: Number(isOriginal),
  };
}

const frontPage = (basis: Basis) =>
  FRONT_PAGE.map(({ minutes, pictures: shots, ...story }) =>
    article(basis, {
      ...story,
      hours: minutes / 60,
      Resources: shots.map(([shows, number]) => pictureOf(basis.url, shows, number)),
    }),
  );

/** One to three pictures, or only one if no other subject goes with the first. */
const fewPictures = (url: string, shows: Subject, ID: number) =>
  pictures(url, shows, ID, ALSO_SHOWN[shows] ? random(-ID).pick([1, 1, 1, 2, 3]) : 1);

/** General paragraphs of the channel. Consecutive IDs begin with different ones. */
const background = (channel: number, ID: number, count: number) =>
  Array.from({ length: count }, (_, index) => BACKGROUND[channel]![(ID + index) % BACKGROUND[channel]!.length]!);

const articles = (basis: Basis) =>
  Object.entries({ ...NEWS, ...LEISURE, ...LIVING }).flatMap(([key, list]) =>
    list.map(([ID, shows, title, ...texts]) => {
      const channel = Number(key);
      const paragraphs = [...texts, ...background(channel, ID, 4)];
      const Resources = fewPictures(basis.url, shows, ID);
      return article(basis, { ID, channel, hours: 5 + (ID - FIRST_ID.article) * 1.5, title, paragraphs, Resources });
    }),
  );

/** The short news reports: one for each line of a template. */
function reports(basis: Basis) {
  const all = Object.entries({ ...NEWS_REPORTS, ...LEISURE_REPORTS, ...LIVING_REPORTS }).flatMap(([key, templates]) =>
    templates.flatMap(({ about, ...template }, templateIndex) =>
      about.map((line, lineIndex) => ({ ...template, key, templateIndex, lineIndex, values: line.split('|') })),
    ),
  );
  // All first lines come first, template by template, so that neighbours belong to different channels.
  all.sort((a, b) => a.lineIndex - b.lineIndex || a.templateIndex - b.templateIndex);
  return all.map(({ key, shows, title, text, values }, index) => {
    const channel = Number(key);
    const ID = FIRST_ID.report + index;
    const fill = (words: string) => words.replace(/\{(\d)\}/g, (_, number) => values[Number(number)] ?? '');
    const paragraphs = [...text.map(fill), ...background(channel, ID, 3)];
    const Resources = fewPictures(basis.url, shows, ID);
    return article(basis, { ID, channel, hours: 9 + index * 2, title: fill(title), paragraphs, Resources });
  });
}

const features = (basis: Basis) =>
  FEATURES.map(({ ID, channel, shows, title, body }, index): StoredItem => ({
    ...published(basis, { ID, channel, hours: 5 + index * 6 }),
    ItemType: 1,
    Title: title,
    Content: body(basis.url),
    Resources: pictures(basis.url, shows, ID, index % 2 ? 3 : 1),
    isOriginal: 1,
  }));

const newsVideos = (basis: Basis) =>
  NEWS_VIDEOS.map(([shows, Title, channel], index): StoredItem => {
    const ID = FIRST_ID.newsVideo + index;
    const addresses = filmAddresses(basis.url, shows, ID);
    return {
      // The first video has enough reads to be recommended among the articles of the front page.
      ...published(basis, { ID, channel, hours: 2 + index * 9, reads: index ? undefined : 29_460 }),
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
    const ID = FIRST_ID.microVideo + index;
    const { address, cover } = takeClip(basis.url, take, ID);
    const reads = plays * 1000;
    return {
      ...published(basis, { ID, channel: CHANNEL.shortVideos, author, hours: 1 + index * 5, reads }),
      ItemType: 2,
      Title,
      Description,
      Content: address,
      CoverURL: cover,
      VideoPreviewPic: cover,
      Duration: CLIP_SECONDS,
      VideoView: TAKES[take]!.isWide ? 1 : 2,
      PlayStat: reads,
    };
  });

const headlines = (basis: Basis) =>
  HEADLINES.map(([shows, author, count, text], index): StoredItem => ({
    ...published(basis, { ID: FIRST_ID.headline + index, channel: CHANNEL.headlines, author, hours: 1 + index * 4 }),
    ItemType: 1,
    Title: text,
    Content: text,
    Resources: pictures(basis.url, shows, FIRST_ID.headline + index, count),
  }));

/** All sample items, newest first. */
export const createItems = (basis: Basis) =>
  [frontPage, articles, reports, features, newsVideos, microVideos, headlines]
    .flatMap((create) => create(basis))
    .sort((a, b) => b.PublishTime - a.PublishTime);
