import type { CoverMode, MediaBlock, PreviewSlot, PublishOption, VisibilityScope } from '#/features/publishing';
import type { SelfMediaBlock } from '#/net/contract/items';

/** Blocks keep their texts themselves, so each needs a name that outlives its place. */
export type EditorBlock = MediaBlock & { id: number };

/** What is chosen for an article beside its text. */
export interface ArticleChoices {
  imgMode: CoverMode;
  previewList: PreviewSlot[];
  /** The covers were picked, and no longer follow the article. */
  hasOwnCovers?: boolean;
  categoryInfo?: { value: number; label: string };
  options?: PublishOption[];
  scope?: VisibilityScope;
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

export const emptySlot = (): PreviewSlot => ({ type: 'PREVIEW', isEmpty: true });

/** Until the covers are picked, the first picture or video stands for the article. */
export function coversOf(blocks: MediaBlock[]): { imgMode: CoverMode; previewList: PreviewSlot[] } {
  const first = blocks.find((block) => block.type !== 'TEXT');
  if (!first) return { imgMode: 0, previewList: [emptySlot(), emptySlot(), emptySlot()] };
  const imageInfo =
    first.type === 'IMAGE'
      ? first.mediaInfo
      : { ...first.imageInfo, remotePreviewURL: first.imageInfo.remoteVideoPreviewURL };
  return { imgMode: 1, previewList: [{ type: 'PREVIEW', isEmpty: false, imageInfo }, emptySlot(), emptySlot()] };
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

export const isWaiting = (block: MediaBlock) => block.type === 'VIDEO' && !block.mediaInfo.remoteVideoURL;
