import type {
  CoverMode,
  MediaBlock,
  PickedPhoto,
  PreviewSlot,
  PublishOption,
  VisibilityScope,
} from '#/features/publishing';
import type { ContentBlock } from '#/net/contract/items';

/** The category of an article's drafts. */
export const ARTICLE = 2 as const;

/** A block of the article. The ID stays the same when the block moves. */
export type EditorBlock = MediaBlock & { id: number };

/** The covers that the author has chosen; undefined values are derived from the article. */
interface ChosenCovers {
  imgMode?: CoverMode;
  previewList?: PreviewSlot[];
}

export interface ArticleChoices extends ChosenCovers {
  categoryInfo: { value: number; label: string };
  options: PublishOption[];
  scope: VisibilityScope;
}

let lastID = 0;

export const withID = <Block extends MediaBlock>(block: Block) => ({ ...block, id: ++lastID });

export const emptyText = (): EditorBlock => withID({ type: 'TEXT' });

const isText = (block: MediaBlock | undefined) => block?.type === 'TEXT';

export const addMedia = (blocks: EditorBlock[], media: EditorBlock) => [...blocks, media, emptyText()];

/** The picture or video that is deleted with a block: the block itself, or the one directly above a paragraph. */
export function removedMedia(blocks: EditorBlock[], id: number) {
  const index = blocks.findIndex((block) => block.id === id);
  const media = isText(blocks[index]) ? blocks[index - 1] : blocks[index];
  return isText(media) ? undefined : media;
}

/** Removes a block and its `removedMedia`. The only paragraph is kept, so that the keyboard stays open. */
export function removeBlock(blocks: EditorBlock[], id: number) {
  const media = removedMedia(blocks, id);
  const left = blocks.filter((block) => block.id !== id && block !== media);
  return left.some(isText) ? left : [...left, blocks.find(isText) ?? emptyText()];
}

const slotOf = (imageInfo?: PickedPhoto): PreviewSlot => ({ type: 'PREVIEW', isEmpty: !imageInfo, imageInfo });

/** The preview of the article's first picture or video, as a cover. */
function firstPicture(blocks: MediaBlock[]): PickedPhoto | undefined {
  const first = blocks.find((block) => !isText(block));
  if (first?.type === 'VIDEO') return { ...first.imageInfo, remotePreviewURL: first.imageInfo.remoteVideoPreviewURL };
  return first?.mediaInfo;
}

/**
 * The article's covers: none, one or three. By default, the first picture is the only cover; once the author picks a
 * cover, all of them are the author's choice.
 */
export function coversOf(blocks: MediaBlock[], { imgMode, previewList }: ChosenCovers): Required<ChosenCovers> {
  const first = firstPicture(blocks);
  return {
    imgMode: imgMode ?? (first ? 1 : 0),
    previewList: previewList ?? [slotOf(first), slotOf(), slotOf()],
  };
}

export function pickCover<Choices extends ChosenCovers>(
  blocks: MediaBlock[],
  choices: Choices,
  index: number,
  picture: PickedPhoto,
): Choices {
  const { imgMode, previewList: slots } = coversOf(blocks, choices);
  const previewList = slots.map((slot, place) => (place === index ? slotOf(picture) : slot));
  return { ...choices, imgMode, previewList };
}

const countMedia = (blocks: MediaBlock[]) => blocks.filter((block) => !isText(block)).length;

/** Whether the author has picked a cover. Older drafts have stored the default one as well, which does not count. */
function hasPickedCover({ previewList }: ChosenCovers, blocks: MediaBlock[]) {
  const defaultCover = firstPicture(blocks)?.remotePreviewURL;
  return previewList?.some(({ imageInfo }) => imageInfo && imageInfo.remotePreviewURL !== defaultCover);
}

/** Resets covers that the author has not picked, and their number only when media are added or all removed. */
export function adaptCovers<Choices extends ChosenCovers>(
  choices: Choices,
  before: MediaBlock[],
  after: MediaBlock[],
): Choices {
  if (hasPickedCover(choices, before)) return choices;
  const former = countMedia(before);
  const current = countMedia(after);
  const isLastRemoved = former > 0 && current === 0;
  const imgMode = current > former || isLastRemoved ? undefined : choices.imgMode;
  return { ...choices, imgMode, previewList: undefined };
}

function toPublished(block: MediaBlock): ContentBlock {
  const { type, content = '' } = block;
  if (block.type === 'TEXT') return { type, content };
  if (block.type === 'IMAGE') {
    const { remotePreviewURL, width, height } = block.mediaInfo;
    return { type, content, remoteUrl: remotePreviewURL, width, height };
  }
  const { remoteVideoPreviewURL, width, height } = block.imageInfo;
  const { remoteVideoURL, duration = 0 } = block.mediaInfo;
  return { type, content, remoteUrl: remoteVideoURL, remotePreviewUrl: remoteVideoPreviewURL, width, height, duration };
}

const publishedBlocks = (blocks: MediaBlock[]) =>
  blocks.filter((block) => !isText(block) || block.content).map(toPublished);

/** The published article. `isSelfMedia` recognises it by the text `"isSelfMedia":true`, so no spaces may be added. */
export const toContent = (blocks: MediaBlock[]) =>
  JSON.stringify({ isSelfMedia: true, contentList: publishedBlocks(blocks) });

/** The article in the format of the web page that creates NFTs. */
export const toNftBlocks = (blocks: MediaBlock[]) =>
  publishedBlocks(blocks).map(({ type, content, remoteUrl }) =>
    type === 'TEXT' ? { p: content } : type === 'IMAGE' ? { img: remoteUrl } : { video: remoteUrl },
  );

/** The addresses of the visible covers. */
export const coverAddresses = (imgMode: CoverMode, slots: PreviewSlot[]) =>
  slots.slice(0, imgMode).flatMap(({ imageInfo }) => imageInfo?.remotePreviewURL ?? []);

/** Whether a video or its preview picture is not uploaded yet. */
export const needsUpload = (block: MediaBlock) =>
  block.type === 'VIDEO' && !(block.mediaInfo.remoteVideoURL && block.imageInfo.remoteVideoPreviewURL);
