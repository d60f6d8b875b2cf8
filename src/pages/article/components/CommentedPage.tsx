import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import type { ListHandle } from '#/components';
import { Browsing } from '#/features/behaviour';
import { CommentList, CommentsHeading } from '#/features/comments';
import type { ItemPage } from '../useItemPage';
import { ItemBar } from './ItemBar';

interface CommentedPageProps {
  page: ItemPage;
  /** How much of the page's top a bar covers. */
  coveredHeight?: number;
  onScroll?: (offset: number) => void;
  /** Takes the place of loading the comments anew. */
  onRefresh?: () => void;
  commentsTitle?: string;
  /** All that stands above the comments. */
  children: ReactNode;
}

/** Something to read, with its comments below it and the bar that jumps between the two. */
export function CommentedPage({
  page,
  coveredHeight = 0,
  onScroll,
  onRefresh = page.comments.list.refresh,
  commentsTitle,
  children,
}: CommentedPageProps) {
  const list = useRef<ListHandle>(null);
  const commentsTop = useRef(0);
  const isAtComments = useRef(false);
  const offset = useRef(0);
  /** From a jump until the reader's next touch. */
  const isJumping = useRef(false);

  function jump(toComments: boolean) {
    isAtComments.current = toComments;
    isJumping.current = true;
    list.current?.scrollToOffset({ offset: toComments ? commentsTop.current - coveredHeight : 0 });
  }

  /** What comes late above the comments must not push them away from who reads them. */
  function moveComments(top: number) {
    const moved = top - commentsTop.current;
    const readsComments = offset.current > 0 && offset.current >= commentsTop.current - coveredHeight;
    commentsTop.current = top;
    if (!moved || !(isJumping.current ? isAtComments.current : readsComments)) return;
    const place = isJumping.current ? top - coveredHeight : offset.current + moved;
    list.current?.scrollToOffset({ offset: place, animated: false });
  }

  return (
    <>
      <CommentList
        ref={list}
        comments={page.comments}
        ListHeaderComponent={
          <>
            <View onLayout={({ nativeEvent }) => moveComments(nativeEvent.layout.height)}>{children}</View>
            <CommentsHeading comments={page.comments} title={commentsTitle} />
          </>
        }
        onRefresh={onRefresh}
        onTouchStart={() => (isJumping.current = false)}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
          onScroll?.(offset.current);
        }}
      />
      <ItemBar page={page} onComments={() => jump(!isAtComments.current)} onPublished={() => jump(true)} />
      <Browsing {...page.subject} />
    </>
  );
}
