import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { SlidingUpPanel, type SlidingUpPanelHandle, type SlidingUpPanelProps } from '#/components';
import { countNewComment } from '#/features/marks';
import type { CommentTarget, NewComment } from '#/net/contract/comments';
import { getComments } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { useIsLogin } from '#/store/logins';
import { toNavigate, toPush } from '#/navigation';
import { targetKey, totalKey } from '../commentRules';
import { useCommentList } from '../useCommentList';
import { SheetContent } from './SheetContent';
import { createReplyCache, publishComment } from './sheetRequests';

interface CommentHandle {
  handleQuickClose(): void;
  handleRefresh(): void;
}

type PanelProps = 'isRootSibling' | 'statusBarStyle' | 'onClose' | 'animatedOpenCallback' | 'animatedCloseCallback';

interface CommentProps extends Pick<SlidingUpPanelProps, PanelProps> {
  /** `itemTarget(id)`, or `episodeTarget(id, videoId)` with the episode that plays. */
  target: CommentTarget;
  /** Who made the video. */
  authorId?: number;
  /** Nothing is loaded before it has been shown. */
  visible: boolean;
  /** The count in the header. */
  commentTotal?: number;
  /** The height of the panel. */
  commentContentHeight?: number;
  /** False draws it in place, filling the view that holds it. */
  showPanel?: boolean;
  showTotal?: boolean;
  /** The panel begins to slide down; `onClose` follows when it is gone. */
  onQuickClose?: () => void;
  /** Before a writer's page opens. */
  onGoPersonalHome?: () => void;
  /** At every press of the publish button. Drawn in place, it leaves a signed-out user to its host. */
  onPublishComment?: (isLogin: boolean) => void;
  onWriting?: (isWriting: boolean) => void;
  ref?: Ref<CommentHandle>;
}

/** The comments of a short video or an episode, in a panel below its player or in place. */
export function Comment({
  target,
  authorId,
  visible,
  commentTotal,
  commentContentHeight = 0,
  showPanel = true,
  showTotal = true,
  onQuickClose,
  onGoPersonalHome,
  onPublishComment,
  onWriting,
  animatedOpenCallback,
  animatedCloseCallback,
  ref,
  ...panelProps
}: CommentProps) {
  const isLogin = useIsLogin();
  const panel = useRef<SlidingUpPanelHandle>(null);
  const signsInAfterClose = useRef(false);
  // Rows that arrive while the panel slides would make it stutter.
  const [isUp, setIsUp] = useState(false);
  const { list, replies } = useSheetComments(target, visible && (isUp || !showPanel));

  function handleQuickClose() {
    onQuickClose?.();
    panel.current?.handleSlideDown();
  }
  useImperativeHandle(ref, () => ({ handleQuickClose, handleRefresh: list.reload }));

  function signIn() {
    handleQuickClose();
    toNavigate('Login');
  }

  function goToWriter(ID: number) {
    handleQuickClose();
    onGoPersonalHome?.();
    toPush('SelfMedia', { ID, categoriesId: 4 });
  }

  async function publish(comment: NewComment) {
    onPublishComment?.(isLogin);
    if (!isLogin) {
      signsInAfterClose.current = showPanel;
      handleQuickClose();
      return false;
    }
    const isPublished = await publishComment(comment);
    if (isPublished) countNewComment(totalKey(target), commentTotal);
    return isPublished;
  }

  function handleOpened() {
    setIsUp(true);
    list.retry();
    animatedOpenCallback?.();
  }

  function handleClosed() {
    setIsUp(false);
    animatedCloseCallback?.();
    if (signsInAfterClose.current && !isLogin) toNavigate('Login');
    signsInAfterClose.current = false;
  }

  const content = (
    <SheetContent
      key={targetKey(target)}
      sheet={{ target, authorId, replies, signIn, goToWriter }}
      list={list}
      total={showTotal ? (commentTotal ?? list.total ?? 0) : undefined}
      onPublish={publish}
      onWriting={onWriting}
    />
  );
  if (!showPanel) return content;
  return (
    <SlidingUpPanel
      {...panelProps}
      ref={panel}
      accessibilityLabel="評論"
      visible={visible}
      contentHeight={commentContentHeight}
      showCloseLine
      onQuickClose={handleQuickClose}
      animatedOpenCallback={handleOpened}
      animatedCloseCallback={handleClosed}
    >
      {content}
    </SlidingUpPanel>
  );
}

/** Loads when a target is first shown, and keeps its rows for the next time. */
function useSheetComments(target: CommentTarget, isShown: boolean) {
  const [replies] = useState(createReplyCache);
  const [shownKey, setShownKey] = useState<string>();
  const wasShown = shownKey === targetKey(target);
  if (isShown && !wasShown) setShownKey(targetKey(target));

  function askPage(page: { Offset: number; Limit: number }) {
    if (page.Offset === 1) replies.clear();
    return getComments({ body: { Condition: target, ...page } }).then(expectSuccess);
  }
  const list = useCommentList(target, askPage, wasShown);
  return { replies, list: wasShown ? list : { ...list, listProps: { ...list.listProps, isLoading: true } } };
}
