import { useRef, useState } from 'react';
import type { MediaBlock, VideoCover, VideoInfo } from '#/features/publishing';
import { addMedia, type EditorBlock, emptyText, removeBlock, withID } from './articleModel';

type DraftText = { mediaTitle: string; mediaList: MediaBlock[] };

const plain = ({ id: _, ...block }: EditorBlock): MediaBlock => block;

/**
 * An article while it is written. A key redraws its own block alone: texts are kept beside the state, and `read` puts
 * all together.
 */
export function useArticle(draft?: DraftText) {
  const [blocks, setBlocks] = useState(() => (draft?.mediaList.length ? draft.mediaList.map(withID) : [emptyText()]));
  const texts = useRef(new Map<number, string>());
  const firstTitle = draft?.mediaTitle ?? '';
  const title = useRef(firstTitle);
  const [hasTitle, setHasTitle] = useState(firstTitle !== '');
  const [initial] = useState(() => JSON.stringify([firstTitle, blocks.map(plain)]));
  const [isTouched, setTouched] = useState(false);

  const read = () => blocks.map((block) => plain({ ...block, content: texts.current.get(block.id) ?? block.content }));
  const change = (next: (former: EditorBlock[]) => EditorBlock[]) => {
    setTouched(true);
    setBlocks(next);
  };

  return {
    blocks,
    hasTitle,
    isTouched,
    readTitle: () => title.current,
    read,
    isChanged: () => JSON.stringify([title.current, read()]) !== initial,
    writeTitle(text: string) {
      title.current = text;
      setHasTitle(text !== '');
      setTouched(true);
    },
    write(id: number, text: string) {
      texts.current.set(id, text);
      setTouched(true);
    },
    add: (media: EditorBlock) => change((former) => addMedia(former, media)),
    remove: (id: number, byBackspace = false) => change((former) => removeBlock(former, id, byBackspace)),
    /** Addresses that a video has got meanwhile. */
    completeVideo: (id: number, found: { mediaInfo?: Partial<VideoInfo>; imageInfo?: Partial<VideoCover> }) =>
      setBlocks((former) =>
        former.map((block) =>
          block.id === id && block.type === 'VIDEO'
            ? {
                ...block,
                mediaInfo: { ...block.mediaInfo, ...found.mediaInfo },
                imageInfo: { ...block.imageInfo, ...found.imageInfo },
              }
            : block,
        ),
      ),
  };
}

export type Article = ReturnType<typeof useArticle>;
