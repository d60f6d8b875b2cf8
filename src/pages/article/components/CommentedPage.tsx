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

/** In ms. */
const SETTLING_TIME = 100;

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
  /** From a jump to the comments until the reader's next touch. */
  const isHeld = useRef(false);

  function scrollToComments(animated: boolean) {
    list.current?.scrollToOffset({ offset: commentsTop.current - coveredHeight, animated });
  }

  function jump(toComments: boolean) {
    isAtComments.current = toComments;
    isHeld.current = toComments;
    if (toComments) scrollToComments(true);
    else list.current?.scrollToOffset({ offset: 0 });
  }

  /** What comes late above the comments must not push them away from who has just opened them. */
  function moveComments(top: number) {
    // A page behind another screen has no height.
    if (!top || top === commentsTop.current) return;
    commentsTop.current = top;
    // Browsers move the page along by themselves, but a jump that is still under way then ends at the old place.
    const hasGoneOn = offset.current > top - coveredHeight + 1;
    if (!isHeld.current || hasGoneOn) return;
    setTimeout(() => isHeld.current && scrollToComments(false), SETTLING_TIME);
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
        onTouchStart={() => (isHeld.current = false)}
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
