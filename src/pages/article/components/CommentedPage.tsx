import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import type { ListHandle } from '#/components';
import { Browsing } from '#/features/behaviour';
import { CommentList, CommentsHeading } from '#/features/comments';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import type { ItemPage } from '../useItemPage';
import { ItemBar } from './ItemBar';

interface CommentedPageProps {
  page: ItemPage;
  /** The height of a bar that covers the top of the page. */
  coveredHeight?: number;
  onScroll?: (offset: number) => void;
  /** Called on pull-to-refresh; by default the comments are reloaded. */
  onRefresh?: () => void;
  commentsTitle?: string;
  children: ReactNode;
}

/** Milliseconds without a scroll event after which both an animation and the browser's scroll anchoring have ended. */
const SETTLING_TIME = 100;

/** A page with comments below its content, and a bar that scrolls between the two. */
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
  /** The scroll offsets of the visible area's edges. */
  const visible = useRef({ top: 0, bottom: 0 });
  /** Where the last jump led. If `following`, the page keeps the comments in place until a touch or mouse wheel. */
  const lastJump = useRef<'top' | 'following' | 'comments'>('top');
  const correction = useRef<ReturnType<typeof setTimeout>>(undefined);

  function scrollToComments(animated: boolean) {
    list.current?.scrollToOffset({ offset: commentsTop.current - coveredHeight, animated });
  }

  function goToComments() {
    lastJump.current = 'following';
    scrollToComments(true);
  }

  /** Whether the last jump led to the comments and they are still in view. */
  function isAtComments() {
    // While the page follows the comments, late content may have just pushed them out of view.
    if (lastJump.current === 'following') return true;
    return lastJump.current === 'comments' && visible.current.bottom >= commentsTop.current;
  }
  function pressComments() {
    // A page that is at its top already can only go to the comments.
    if (!isAtComments() || visible.current.top <= 0) return goToComments();
    lastJump.current = 'top';
    list.current?.scrollToOffset({ offset: 0 });
  }

  function stopFollowing() {
    if (lastJump.current === 'following') lastJump.current = 'comments';
  }

  /** Scrolls to the comments once the list stands still: a running animation would move on past them. */
  function correctLater() {
    clearTimeout(correction.current);
    correction.current = setTimeout(() => {
      correction.current = undefined;
      if (lastJump.current === 'following') scrollToComments(false);
    }, SETTLING_TIME);
  }

  /** Scrolls back to the comments when content above them, such as a picture, loads late and pushes them down. */
  function moveComments(top: number) {
    // Screens in the background report a height of 0.
    if (!top || top === commentsTop.current) return;
    commentsTop.current = top;
    // Readers may have scrolled on with the keyboard. One pixel is for rounding.
    const hasReadOn = visible.current.top > top - coveredHeight + 1;
    if (lastJump.current === 'following' && !hasReadOn) correctLater();
  }
  // Without comments, the page may be too short to scroll down to their heading. It goes there once some have loaded.
  useUpdateEffect(() => {
    if (lastJump.current === 'following') correctLater();
  }, [page.comments.list.rows.length > 0]);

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
        onTouchStart={stopFollowing}
        // Browsers only: React Native's types have no `onWheel`.
        {...{ onWheel: stopFollowing }}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // In browsers, screens in the background report zeros.
          if (!layoutMeasurement.height) return;
          visible.current = { top: contentOffset.y, bottom: contentOffset.y + layoutMeasurement.height };
          if (correction.current) correctLater();
          onScroll?.(contentOffset.y);
        }}
      />
      <ItemBar page={page} onComments={pressComments} onPublished={goToComments} />
      <Browsing {...page.subject} />
    </>
  );
}
