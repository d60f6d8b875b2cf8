import type {
  CoverMode,
  MediaBlock,
  PickedPhoto,
  PreviewSlot,
  PublishOption,
  VisibilityScope,
} from '#/features/publishing';
import type { SelfMediaBlock } from '#/net/contract/items';

/** Blocks keep their texts themselves, so each needs a name that outlives its place. */
export type EditorBlock = MediaBlock & { id: number };

/** What the author has chosen of the covers; all else follows the article. */
interface ChosenCovers {
  imgMode?: CoverMode;
  previewList?: PreviewSlot[];
}

/** What is chosen for an article beside its text. */
export interface ArticleChoices extends ChosenCovers {
  categoryInfo: { value: number; label: string };
  options: PublishOption[];
  scope: VisibilityScope;
}

let lastID = 0;

export const withID = (block: MediaBlock): EditorBlock => ({ ...block, id: ++lastID });

export const emptyText = () => withID({ type: 'TEXT' });

const isText = (block: MediaBlock | undefined) => block?.type === 'TEXT';

/** A picture or a video comes last, with room to write below it. */
export const addMedia = (blocks: EditorBlock[], media: EditorBlock) => [...blocks, media, emptyText()];

/** The picture or video right before a block. */
export function mediaBefore(blocks: EditorBlock[], id: number) {
  const before = blocks[blocks.findIndex((block) => block.id === id) - 1];
  return isText(before) ? undefined : before;
}

/** Backspace in an empty text takes the picture before it along. Something to write in always stays. */
export function removeBlock(blocks: EditorBlock[], id: number, byBackspace = false) {
  const taken = byBackspace ? mediaBefore(blocks, id) : undefined;
  const left = blocks.filter((block) => block.id !== id && block !== taken);
  return left.some(isText) ? left : [...left, emptyText()];
}

const slotOf = (imageInfo?: PickedPhoto): PreviewSlot => ({ type: 'PREVIEW', isEmpty: !imageInfo, imageInfo });

/** The article's first picture or video, as a cover. */
function firstPicture(blocks: MediaBlock[]): PickedPhoto | undefined {
  const first = blocks.find((block) => !isText(block));
  if (first?.type !== 'VIDEO') return first?.mediaInfo;
  return { ...first.imageInfo, remotePreviewURL: first.imageInfo.remoteVideoPreviewURL };
}

/**
 * An article shows no cover, one or three. Its first picture or video is the first cover until the author picks one; then
 * all covers are the author's. One cover shows as soon as there is a picture, unless the author has chosen another number.
 */
export function coversOf(blocks: MediaBlock[], { imgMode, previewList }: ChosenCovers): Required<ChosenCovers> {
  const first = firstPicture(blocks);
  return {
    imgMode: imgMode ?? (first ? 1 : 0),
    previewList: previewList ?? [slotOf(first), slotOf(), slotOf()],
  };
}

/** The author picks a cover. */
export function pickCover<Choices extends ChosenCovers>(
  blocks: MediaBlock[],
  choices: Choices,
  at: number,
  picture: PickedPhoto,
): Choices {
  const { imgMode, previewList } = coversOf(blocks, choices);
  return {
    ...choices,
    imgMode,
    previewList: previewList.map((slot, place) => (place === at ? slotOf(picture) : slot)),
  };
}

const countMedia = (blocks: MediaBlock[]) => blocks.filter((block) => !isText(block)).length;

/** The chosen number of covers holds until a picture comes or the last one goes; picked covers keep theirs. */
export function followBlocks<Choices extends ChosenCovers>(
  choices: Choices,
  before: MediaBlock[],
  after: MediaBlock[],
): Choices {
  const [former, current] = [countMedia(before), countMedia(after)];
  const isOpenAgain = !choices.previewList && (current > former || (current === 0 && former > 0));
  return isOpenAgain ? { ...choices, imgMode: undefined } : choices;
}

function toPublished(block: MediaBlock): SelfMediaBlock {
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

/** The article as readers get it. They know it by `"isSelfMedia":true`, so no blank may stand in there. */
export const toContent = (blocks: MediaBlock[]) =>
  JSON.stringify({ isSelfMedia: true, contentList: publishedBlocks(blocks) });

/** The article as the page that makes NFTs takes it. */
export const toNftBlocks = (blocks: MediaBlock[]) =>
  publishedBlocks(blocks).map(({ type, content, remoteUrl }) =>
    type === 'TEXT' ? { p: content } : type === 'IMAGE' ? { img: remoteUrl } : { video: remoteUrl },
  );

/** The addresses of the covers that are shown. */
export const coverAddresses = (imgMode: CoverMode, slots: PreviewSlot[]) =>
  slots.slice(0, imgMode).flatMap(({ imageInfo }) => imageInfo?.remotePreviewURL ?? []);

/** A video, or its still frame, is not up yet. */
export const isWaiting = (block: MediaBlock) =>
  block.type === 'VIDEO' && !(block.mediaInfo.remoteVideoURL && block.imageInfo.remoteVideoPreviewURL);
