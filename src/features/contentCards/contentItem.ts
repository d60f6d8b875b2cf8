import type { ContentItem, SelfMediaBlock } from '#/net/contract/items';
import { parseAnswer } from '#/net/parseAnswer';
import { ignoreError } from '#/platform/ignoreError';
import { numberOf, textOf } from '#/utils/text/json';

const VIDEO = 2;
const MICRO_HEADLINES = 3;
const MICRO_VIDEOS = 4;
const UNDER_REVIEW = 4;
const SELF_MEDIA_MARK = '"isSelfMedia":true';

export const isVideo = ({ ItemType }: ContentItem) => ItemType === VIDEO;
export const isMicroVideo = (item: ContentItem) => isVideo(item) && item.CategoryID === MICRO_VIDEOS;
export const isMicroHeadline = ({ CategoryID }: ContentItem) => CategoryID === MICRO_HEADLINES;
export const isUnderReview = ({ Status }: ContentItem) => Status === UNDER_REVIEW;
/** Nothing is a guest's own, not even an item that names no author. */
export const isOwnItem = ({ UserID }: ContentItem, myID: number | undefined) => !!myID && UserID === myID;

export const videoCover = ({ CoverURL, VideoPreviewPic }: ContentItem) => CoverURL || VideoPreviewPic || undefined;
export const articlePicture = ({ Resources, CoverURL }: Partial<ContentItem>) =>
  Resources?.[0] || CoverURL || undefined;

/** Whether a body was written with the block editor; any other is HTML. */
export const isSelfMedia = (content: unknown): content is string =>
  typeof content === 'string' && content.includes(SELF_MEDIA_MARK);

/** Other users write the bodies, so a block's parts may be anything. */
function readBlock(block: Partial<Record<keyof SelfMediaBlock, unknown>>): SelfMediaBlock {
  const { type, content, remoteUrl, remotePreviewUrl, width, height, duration } = block;
  return {
    type: type as SelfMediaBlock['type'],
    content: textOf(content),
    remoteUrl: textOf(remoteUrl),
    remotePreviewUrl: textOf(remotePreviewUrl),
    width: numberOf(width),
    height: numberOf(height),
    duration: numberOf(duration),
  };
}

/** The blocks of a body from the block editor; nothing when it cannot be read. */
export function selfMediaBlocks(content: string | undefined) {
  try {
    // The clients remove `null` from answers, but not from a JSON text inside one.
    const { contentList } = parseAnswer(content?.trim() ?? '') as { contentList?: object[] };
    return Array.isArray(contentList) ? contentList.map(readBlock) : undefined;
  } catch (error) {
    return ignoreError(error);
  }
}

/** What the page of a micro headline knows before its own request has been answered. */
export const microNewsParams = (item: ContentItem) => ({
  ID: item.ID,
  UserID: item.UserID,
  dataItem: item,
});
