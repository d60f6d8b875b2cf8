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

  function jump(toComments: boolean) {
    isAtComments.current = toComments;
    list.current?.scrollToOffset({ offset: toComments ? commentsTop.current - coveredHeight : 0 });
  }

  return (
    <>
      <CommentList
        ref={list}
        comments={page.comments}
        ListHeaderComponent={
          <>
            <View onLayout={({ nativeEvent }) => (commentsTop.current = nativeEvent.layout.height)}>{children}</View>
            <CommentsHeading comments={page.comments} title={commentsTitle} />
          </>
        }
        onRefresh={onRefresh}
        onScroll={({ nativeEvent }) => onScroll?.(nativeEvent.contentOffset.y)}
      />
      <ItemBar page={page} onComments={() => jump(!isAtComments.current)} onPublished={() => jump(true)} />
      <Browsing {...page.subject} />
    </>
  );
}
