import { getShortReduxItem, NO_EPISODE, PERMISSION } from '#/features/episodes';
import { decipherAddress, getFirstVideoUri, getVideoDefinition } from '#/features/player';
import type { Resource, VideoEpisode } from '#/net/contract/hall';
import type { ContentItem } from '#/net/contract/items';
import type { EpisodeSelection } from '#/store/slices/microReducer';

/** Values of `VideoView`, a video's orientation, which may be missing. */
export const VIDEO_VIEW = { landscape: 1, portrait: 2 } as const;

interface Video {
  /** Id of the short video or play; `videoId` is that of a play's episode. */
  id: number;
  /** Decrypted stream address; '' for an episode that the user may not watch. */
  uri: string;
  poster: string;
  title: string;
  keywords?: string;
  videoView?: number;
  playStat?: number;
  userId: number;
  userName: string;
  userPortrait?: string;
  attentionStatus?: number;
  likeNum?: number;
  /** 1 when the user likes the video. */
  likeType?: number;
  commentCount?: number;
}

export interface MicroVideo extends Video {
  shortPlay: false;
  videoId?: undefined;
}

/** A short play together with the data of one episode. */
export type ShortPlay = Video &
  EpisodeSelection & {
    shortPlay: true;
    /** Whether the page is for this episode only, as in the pager of all episodes. On others the user selects one. */
    showShortPlayAll?: boolean;
    /** The cover that was on show while the play loaded; it stays until the video runs. */
    openingCover?: string;
    describe: string;
    totalNum: number;
    classifyId?: number;
  };

/** A page of a vertical video pager. */
export type FeedItem = MicroVideo | ShortPlay;

export const isLandscape = ({ videoView }: FeedItem) => videoView === VIDEO_VIEW.landscape;

/** Key of a page in a pager. Videos and plays may have the same id. */
export const feedKey = (item: FeedItem) => (item.shortPlay ? `play-${item.id}-${item.videoId}` : `video-${item.id}`);

/** Creates one page for each short video. */
export const getAppointAttrData = (items: ContentItem[]) =>
  items.map((item): MicroVideo => ({
    shortPlay: false,
    id: item.ID,
    uri: decipherAddress(getVideoDefinition(item)),
    poster: item.CoverURL || item.VideoPreviewPic || '',
    title: item.Title,
    keywords: item.Keywrods,
    videoView: item.VideoView,
    playStat: item.PlayStat || item.ReadCount,
    userId: item.UserID,
    userName: item.UserName,
    userPortrait: item.UserPortrait,
    attentionStatus: item.AttentionStatus,
    likeNum: item.LikeNum,
    likeType: item.LikeType,
    commentCount: item.CommentCount,
  }));

function playAt(play: Resource, videos: VideoEpisode[], episode: VideoEpisode | undefined): ShortPlay {
  const item = { ...NO_EPISODE, ...episode, Permission: episode?.Permission || PERMISSION.free };
  return {
    ...getShortReduxItem({ sourceId: play.ID, videos, poster: play.Preview || play.BannerPreview, item }),
    shortPlay: true,
    uri: getFirstVideoUri(episode ?? play),
    title: play.Name,
    keywords: play.Describe,
    describe: play.Describe,
    userId: play.UserID,
    userName: play.NickName,
    userPortrait: play.UserPortrait,
    attentionStatus: play.AttentionStatus,
    totalNum: videos.length || play.TotalNum,
  };
}

/** The episodes of a short play. If any lacks its `SerialNO`, all get their position, so that no number repeats. */
const numbered = (episodes: VideoEpisode[] = []) =>
  episodes.every(({ SerialNO }) => SerialNO)
    ? episodes
    : episodes.map((one, index) => ({ ...one, SerialNO: index + 1 }));

/** Creates one page for each play, with its first episode. */
export const getShortPlayAppointAttrData = (plays: Resource[]) =>
  plays.map((play): ShortPlay => {
    const videos = numbered(play.Videos);
    return { ...playAt(play, videos, videos[0]), videoView: play.VideoView, classifyId: play.Classify?.ID };
  });

export const episodeTitle = (playName: string | undefined, serialNo: number | undefined) =>
  `${playName ? `《${playName}》 ` : ''}第${serialNo || 1}集`;

/** Creates one page for each episode of a play. */
export function getShortPlayWatchAllData({ data, resource }: { data: VideoEpisode[]; resource: Resource }) {
  const videos = numbered(data);
  return videos.map((episode): ShortPlay => ({
    ...playAt(resource, videos, episode),
    showShortPlayAll: true,
    title: episodeTitle(resource.Name, episode.SerialNO),
  }));
}
