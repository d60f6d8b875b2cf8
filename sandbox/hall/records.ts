import dayjs from 'dayjs';
import type { VideoEpisode } from '#/net/contract/hall';
import type { Basis } from '../basis';
import { pictureOf } from '../content/picture';
import { FILM_SECONDS, filmAddresses, filmSubtitles } from '../film';
import { random } from '../random';
import { PLAYS, SHORT_PLAY_SECTION } from '../shortVideo/plays';
import { createShortPlays } from '../shortVideo/records';
import { ACTORS, DIRECTORS, PROGRAMMES } from './programmes';
import type { HallClassify, StoredResource } from './resource';
import { createStars } from './stars';

const shortPlays: HallClassify = { ID: SHORT_PLAY_SECTION, Name: '短劇', CoverInfoShowType: 2 };

/** The sections of films and TV. Covers show the rating (1) or the number of episodes (2). */
const hallClassifies: HallClassify[] = [
  { ID: 1, Name: '電影', CoverInfoShowType: 1 },
  { ID: 2, Name: '電視劇', CoverInfoShowType: 2 },
  { ID: 3, Name: '綜藝', CoverInfoShowType: 2 },
  { ID: 4, Name: '紀錄片', CoverInfoShowType: 1 },
  { ID: 5, Name: '動漫', CoverInfoShowType: 2 },
  shortPlays,
];

/** Numbers regions or categories in the order of their first appearance. */
const numbered = (names: string[]) => [...new Set(names)].map((Name, index) => ({ ID: index + 1, Name }));
const hallAreas = numbered([...PROGRAMMES, ...PLAYS].map(({ area }) => area));
const hallCategories = numbered([...PROGRAMMES, ...PLAYS].flatMap(({ categories }) => categories));

function createResources({ url, users, now }: Basis): StoredResource[] {
  return PROGRAMMES.map(({ name, classify, categories, area, year, episodes, picture, abstract }, row) => {
    const ID = row + 1;
    const { int, pick } = random(ID);
    const cover = `${url}/pictures/programme/${ID}.webp`;
    const isFilm = episodes === 1;
    // Series of 2026 are still running.
    const released = year < 2026 ? episodes : Math.ceil(episodes * 0.6);
    const Videos = Array.from({ length: released }, (_, index): VideoEpisode => {
      const isFree = isFilm ? row % 2 === 0 : index < 3;
      const videoID = ID * 1000 + index + 1;
      const chances = random(videoID);
      return {
        ID: videoID,
        SerialNO: index + 1,
        Duration: FILM_SECONDS,
        Permission: isFree ? 1 : 2,
        Price: 0,
        Cover: pictureOf(url, picture, videoID),
        SubtitleURL: index < 2 ? filmSubtitles(url) : '',
        LikeStat: chances.int(100, 60000),
        LikeType: 0,
        CommentStat: 0,
        PlayStat: chances.int(5000, 2000000),
        PublicAt: dayjs(now)
          .subtract(released - index, 'day')
          .unix(),
        ...filmAddresses(url, picture, videoID),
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
      Classify: hallClassifies.find((section) => section.ID === classify)!,
      Categorys: hallCategories.filter(({ Name }) => categories.includes(Name)),
      CurNum: released,
      // Not `episodes`: the cards of running shows write "共…集全" with it.
      TotalNum: released,
      Permission: Videos[0]?.Permission ?? 1,
      ResourceDetail: {
        Director: pick(DIRECTORS),
        Starring: ACTORS.map((names) => pick(names)).join(' '),
        Abstract: abstract,
      },
      Videos,
      CollectType: 0,
      LikeType: 0,
      VideoView: 1,
      UserID: pick(users).info.ID,
      Score: (int(68, 96) / 10).toFixed(1),
      FinishFlag: released === episodes ? 2 : 1,
    };
  });
}

const topic = (ID: number, ClassiFyID: number, Name: string, categories: string) => ({
  ID,
  ClassiFyID,
  Name,
  categories: categories.split(' '),
});

/** The editors' collections, each with its section and the categories that belong to it. */
export const TOPICS = [
  topic(11, 1, '心跳加速', '懸疑 犯罪 動作'),
  topic(12, 1, '笑中有淚', '家庭 喜劇 愛情'),
  topic(21, 2, '都市眾生相', '都市 職場 家庭'),
  topic(22, 2, '一追到天亮', '懸疑 警匪 古裝'),
  topic(31, 3, '週末出走', '戶外 美食'),
  topic(41, 4, '看見人間', '人文'),
  topic(51, 5, '陪孩子去冒險', '親子 冒險'),
];

export const hallRecords = (basis: Basis) => ({
  resources: [
    ...createResources(basis),
    ...createShortPlays(basis, { Classify: shortPlays, areas: hallAreas, categories: hallCategories }),
  ],
  hallClassifies,
  hallAreas,
  hallCategories,
  /** The IDs of programmes that are blocked in the user's region. */
  blockedHere: [17],
  stars: createStars(basis.url),
  subtitles: [] as { VideoID: number; SubtitleURL: string; UserID: number; sentAt: number }[],
  /** The simulated televisions in the local network, and what each is playing. */
  receivers: [{ name: '客廳的電視' }, { name: '睡房機頂盒' }] as {
    name: string;
    playing?: { address: string; start: number };
  }[],
});
