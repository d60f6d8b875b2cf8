import type { ContentBlock, ContentItem } from '#/net/contract/items';
import { parseAnswer } from '#/net/parseAnswer';
import { reportError } from '#/platform/reportError';
import { numberOf, textOf } from '#/utils/text/json';

const VIDEO_TYPE = 2;
const MICRO_HEADLINE_CATEGORY = 3;
const MICRO_VIDEO_CATEGORY = 4;
const UNDER_REVIEW_STATUS = 4;
const SELF_MEDIA_MARK = '"isSelfMedia":true';

export const isVideo = ({ ItemType }: ContentItem) => ItemType === VIDEO_TYPE;
export const isMicroVideo = (item: ContentItem) => isVideo(item) && item.CategoryID === MICRO_VIDEO_CATEGORY;
export const isMicroHeadline = ({ CategoryID }: ContentItem) => CategoryID === MICRO_HEADLINE_CATEGORY;
export const isUnderReview = ({ Status }: ContentItem) => Status === UNDER_REVIEW_STATUS;
/** Whether an item is the user's own. Guests own none, not even items without an author. */
export const isOwnItem = ({ UserID }: ContentItem, myID: number | undefined) => !!myID && UserID === myID;

export const videoCover = ({ CoverURL, VideoPreviewPic }: ContentItem) => CoverURL || VideoPreviewPic || undefined;
export const articlePicture = ({ Resources, CoverURL }: Partial<ContentItem>) =>
  Resources?.[0] || CoverURL || undefined;

/** Whether an article was written in the block editor; others are HTML. */
export const isSelfMedia = (content: unknown): content is string =>
  typeof content === 'string' && content.includes(SELF_MEDIA_MARK);

/** Validates a block, as users write articles and may send anything. Blocks of an unknown `type` are not shown. */
function readBlock(block: Partial<Record<keyof ContentBlock, unknown>>): ContentBlock {
  const { type, content, remoteUrl, remotePreviewUrl, width, height } = block;
  return {
    type: type as ContentBlock['type'],
    content: textOf(content),
    remoteUrl: textOf(remoteUrl),
    remotePreviewUrl: textOf(remotePreviewUrl),
    width: numberOf(width),
    height: numberOf(height),
  };
}

/** Parses an article from the block editor; undefined when it is invalid. */
export function selfMediaBlocks(content: string | undefined) {
  try {
    // `parseAnswer` removes `null`, which the clients do not do for JSON texts inside an answer.
    const { contentList } = parseAnswer(content?.trim() ?? '') as { contentList?: object[] };
    return Array.isArray(contentList) ? contentList.map(readBlock) : undefined;
  } catch (error) {
    return reportError(error);
  }
}

/** Route params of a micro headline's page, which shows `dataItem` until its own request is answered. */
export const microNewsParams = (item: ContentItem) => ({ ID: item.ID, UserID: item.UserID, dataItem: item });
