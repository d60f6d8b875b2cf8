import { useRef, useState } from 'react';
import { SlidingUpPanel, type SlidingUpPanelHandle, type SlidingUpPanelProps } from '#/components';
import { countNewComment } from '#/features/marks';
import { pushOrReturn, toNavigate } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { CommentTarget, NewComment } from '#/net/contract/comments';
import { getComments } from '#/net/endpoints/comments';
import { expectSuccess } from '#/net/returnCodes';
import { useIsLogin } from '#/store/logins';
import { commentOnce } from '../commentOnce';
import { targetKey, totalKey } from '../commentRules';
import { useCommentList } from '../useCommentList';
import { createReplyCache } from './replyCache';
import { SheetContent } from './SheetContent';

/** The `categoriesId` of short videos; the profile takes it, but does not use it. */
const MICRO_VIDEOS = 4;

type PanelPropName = 'isRootSibling' | 'statusBarStyle' | 'onClose' | 'animatedOpenCallback' | 'animatedCloseCallback';

interface CommentProps extends Pick<SlidingUpPanelProps, PanelPropName> {
  /** Content that is commented on: `itemTarget(id)`, or `episodeTarget(id, videoId)` for the current episode. */
  target: CommentTarget;
  /** Id of the video's author. */
  authorId?: number;
  /** Whether the sheet is open; comments are loaded when it first opens. */
  visible: boolean;
  /** Number of comments in the header. */
  commentTotal?: number;
  commentContentHeight?: number;
  /** `false` draws the comments inside the parent view instead of in a panel. */
  showPanel?: boolean;
  showTotal?: boolean;
  /** Called when the panel begins to close; `onClose` follows when it has closed. */
  onQuickClose?: () => void;
  /** Called before the profile of a comment's writer opens. */
  onGoPersonalHome?: () => void;
  /** Called at every press of the publish button. Without a panel, the owner has to ask signed-out users to sign in. */
  onPublishComment?: (isLogin: boolean) => void;
  onWriting?: (isWriting: boolean) => void;
}

/** The comments of a short video or an episode, in a panel or inside the parent view. */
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
  ...panelProps
}: CommentProps) {
  const isLogin = useIsLogin();
  const panel = useRef<SlidingUpPanelHandle>(null);
  const signsInAfterClose = useRef(false);
  // The comments load once the panel has opened, as their rows would disturb its animation.
  const [isFullyOpen, setFullyOpen] = useState(false);
  const { list, replies } = useSheetComments(target, visible && (isFullyOpen || !showPanel));

  function handleQuickClose() {
    onQuickClose?.();
    panel.current?.handleSlideDown();
  }

  function signIn() {
    handleQuickClose();
    toNavigate('Login');
  }

  function goToWriter(ID: number) {
    handleQuickClose();
    onGoPersonalHome?.();
    pushOrReturn('SelfMedia', { ID, categoriesId: MICRO_VIDEOS }, 'ID');
  }

  async function publish(comment: NewComment) {
    onPublishComment?.(isLogin);
    if (!isLogin) {
      if (showPanel) signsInAfterClose.current = true;
      handleQuickClose();
      return false;
    }
    const { CommentID } = comment;
    const shown = CommentID ? replies.pagerOf({ ...target, CommentID }).getState().rows : list.rows;
    const done = await attempt(() => commentOnce(comment, shown), '發布失敗，請稍後再試');
    if (done) countNewComment(totalKey(target), commentTotal);
    return !!done;
  }

  function handleOpened() {
    setFullyOpen(true);
    // Does something only if the comments have failed to load before.
    list.retry();
    animatedOpenCallback?.();
  }

  function handleClosed() {
    setFullyOpen(false);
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

/** Loads the comments when a target is first shown, and keeps them for the next time. */
function useSheetComments(target: CommentTarget, isShown: boolean) {
  const [replies] = useState(createReplyCache);
  const [requestedKey, setRequestedKey] = useState<string>();
  const isRequested = requestedKey === targetKey(target);
  if (isShown && !isRequested) setRequestedKey(targetKey(target));

  function askPage(page: { Offset: number; Limit: number }) {
    // A reload of the comments also drops the cached replies.
    if (page.Offset === 1) replies.clear();
    return getComments({ body: { Condition: target, ...page } }).then(expectSuccess);
  }
  const list = useCommentList(target, askPage, isRequested);
  // Until the first request the list is empty, but must not say so.
  return { replies, list: isRequested ? list : { ...list, listProps: { ...list.listProps, isLoading: true } } };
}
