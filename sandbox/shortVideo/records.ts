import dayjs from 'dayjs';
import type { Permission, VideoEpisode } from '#/net/contract/hall';
import type { Category } from '#/net/contract/items';
import { DRAMA_ACCOUNT } from '../account/people';
import type { Basis } from '../basis';
import { CLIP_SECONDS, playClip } from '../film';
import type { HallClassify, StoredResource } from '../hall/resource';
import { random } from '../random';
import { EPISODE_NAMES, FIRST_PLAY_ID, PLAYS } from './plays';

/** The price of an episode in hundredths of a gold coin. */
const EPISODE_PRICE = 200;

function createEpisodes({ url, now }: Basis, playID: number, permissions: Permission[]) {
  const firstPlayStat = random(playID).int(900_000, 2_400_000);
  return permissions.map((Permission, index): VideoEpisode => {
    const ID = playID * 1000 + index + 1;
    const { real } = random(ID);
    const { address } = playClip(url, playID, index, ID);
    // Fewer people watch each further episode.
    const PlayStat = Math.round(firstPlayStat * 0.9 ** index * real(0.97, 1.03));
    return {
      ID,
      SerialNO: index + 1,
      ShortName: index === permissions.length - 1 ? '大結局' : EPISODE_NAMES[index % EPISODE_NAMES.length],
      Duration: CLIP_SECONDS,
      Permission,
      Price: Permission === 4 ? EPISODE_PRICE : 0,
      Cover: `${url}/pictures/episode/${playID}-${index}.webp`,
      LikeStat: Math.round(PlayStat / 24),
      LikeType: 0,
      CommentStat: 0,
      PlayStat,
      PublicAt: dayjs(now)
        .subtract(permissions.length - index, 'day')
        .unix(),
      URL: address,
    };
  });
}

/** The section, regions and categories of films and TV. */
interface Shelves {
  Classify: HallClassify;
  areas: Category[];
  categories: Category[];
}

export function createShortPlays(basis: Basis, { Classify, areas, categories }: Shelves) {
  return PLAYS.map((play, index): StoredResource => {
    const ID = FIRST_PLAY_ID + index;
    const [free, vip, coins] = play.episodes;
    const { int } = random(ID);
    const cover = `${basis.url}/pictures/cover/${ID}.webp`;
    const repeat = (permission: Permission, count: number) => Array<Permission>(count).fill(permission);
    const Videos = createEpisodes(basis, ID, [...repeat(1, free), ...repeat(2, vip), ...repeat(4, coins)]);
    return {
      ID,
      Name: play.name,
      Describe: play.abstract,
      Year: play.year,
      Classify,
      Videos,
      Preview: cover,
      BannerPreview: cover,
      Area: areas.find(({ Name }) => Name === play.area)!,
      Categorys: categories.filter(({ Name }) => play.categories.includes(Name)),
      // Episodes paid for with gold coins are not counted, because the app does not sell them.
      CurNum: free + vip,
      TotalNum: free + vip,
      Permission: 1,
      CollectType: 0,
      LikeType: 0,
      VideoView: 2,
      UserID: basis.users[DRAMA_ACCOUNT]!.info.ID,
      Score: (int(68, 96) / 10).toFixed(1),
      FinishFlag: 2,
    };
  });
}
