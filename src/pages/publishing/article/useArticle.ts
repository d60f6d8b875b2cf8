import { useRef, useState } from 'react';
import {
  type CreateDraft,
  getInitOptionList,
  getInitScopeList,
  type MediaBlock,
  type VideoCover,
  type VideoInfo,
} from '#/features/publishing';
import {
  adaptCovers,
  addMedia,
  type ARTICLE,
  type ArticleChoices,
  type EditorBlock,
  emptyText,
  removeBlock,
  withID,
} from './articleModel';

type ArticleDraft = Extract<CreateDraft, { category: typeof ARTICLE }>;

const DEFAULT_CATEGORY = { value: 22, label: '資訊' };

const withoutID = ({ id: _, ...block }: EditorBlock): MediaBlock => block;

const choicesOf = (draft?: ArticleDraft): ArticleChoices => ({
  imgMode: draft?.imgMode,
  previewList: draft?.previewList,
  categoryInfo: draft?.categoryInfo ?? DEFAULT_CATEGORY,
  options: draft?.options ?? getInitOptionList(),
  scope: draft?.scope ?? getInitScopeList()[0]!,
});

/**
 * The state of the article editor. Texts are kept outside React's state, so that typing re-renders only one paragraph;
 * `read` returns the complete article.
 */
export function useArticle(draft?: ArticleDraft) {
  const [{ blocks, choices }, setArticle] = useState(() => ({
    blocks: draft?.mediaList.length ? draft.mediaList.map(withID) : [emptyText()],
    choices: choicesOf(draft),
  }));
  const texts = useRef(new Map<number, string>());
  const firstTitle = draft?.mediaTitle ?? '';
  const title = useRef(firstTitle);
  const [hasTitle, setHasTitle] = useState(firstTitle !== '');
  const [initial] = useState(() => ({
    content: JSON.stringify([firstTitle, blocks.map(withoutID)]),
    choices: JSON.stringify(choices),
  }));
  /** Whether the title or a block has changed, by the user or a finished upload, even if that was undone. */
  const [isTouched, setTouched] = useState(false);
  const hasNewChoices = JSON.stringify(choices) !== initial.choices;

  const read = () =>
    blocks.map((block) => {
      const { content = '' } = block;
      const text = texts.current.get(block.id) ?? content;
      // An unchanged block is returned as it was stored, as an empty text may be stored as "" or left out.
      return withoutID(text === content ? block : { ...block, content: text });
    });
  const change = (next: (former: EditorBlock[]) => EditorBlock[]) => {
    setTouched(true);
    setArticle((former) => {
      const after = next(former.blocks);
      return { blocks: after, choices: adaptCovers(former.choices, former.blocks, after) };
    });
  };

  return {
    blocks,
    choices,
    hasTitle,
    /** Known while rendering, unlike `isChanged`, which reads the texts from refs. */
    mayBeChanged: isTouched || hasNewChoices,
    readTitle: () => title.current,
    read,
    /** Whether the article differs from the draft it began with. */
    isChanged: () => hasNewChoices || JSON.stringify([title.current, read()]) !== initial.content,
    choose: (next: ArticleChoices) => setArticle((former) => ({ ...former, choices: next })),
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
    remove: (id: number) => change((former) => removeBlock(former, id)),
    /** Stores the details of an uploaded video or preview picture, which include its address. */
    completeVideo: (id: number, uploaded: { mediaInfo?: VideoInfo; imageInfo?: VideoCover }) =>
      change((former) =>
        former.map((block) => (block.id === id && block.type === 'VIDEO' ? { ...block, ...uploaded } : block)),
      ),
  };
}

export type Article = ReturnType<typeof useArticle>;
