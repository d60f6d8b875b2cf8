import { useRef, useState, useSyncExternalStore } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { DotIndicator, Icon, PressView } from '#/components';
import type { CommentRecord } from '#/net/contract/comments';
import { moderateScale, themeMap } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { showPublished, useThreadSync } from '../useCommentList';
import { type Sheet, SheetRow } from './SheetRow';

interface CommentSecondProps {
  parent: CommentRecord;
  sheet: Sheet;
  onReply: (reply: CommentRecord) => void;
}

/** The replies to a comment; collapsed to their number until the user expands them. */
export function CommentSecond({ parent, sheet, onReply }: CommentSecondProps) {
  const thread = { ...sheet.target, CommentID: parent.ID };
  const [pager] = useState(() => sheet.replies.pagerOf(thread));
  const { rows, total, isEnd, isLoading, isLoadingMore } = useSyncExternalStore(pager.subscribe, pager.getState);
  const [isFolded, setIsFolded] = useState(true);
  /** Whether the replies are rendered; after a collapse they are until the panel has shrunk. */
  const [showsReplies, setShowsReplies] = useState(false);
  // `isLoading` is true before the first request, too. So when it is false, the replies have been opened before.
  const wasOpened = !isFolded || !isLoading;
  const hasReplied = useRef(false);
  useThreadSync(thread, {
    updateRows: pager.updateRows,
    // The replies reload when their number changes, see below.
    reload() {
      hasReplied.current = true;
    },
    refresh: () => wasOpened && pager.refresh(),
  });

  // The number changes with a reply of the user's own, and when a refresh of the comments brings those of others.
  useUpdateEffect(() => {
    const reload = hasReplied.current ? () => showPublished(pager.reload) : pager.reload;
    if (wasOpened) void reload();
    hasReplied.current = false;
  }, [parent.CommentCount]);

  const [height] = useState(() => new Animated.Value(BAR_HEIGHT));
  const isUnfolding = useRef(false);
  const spring = (toValue: number) =>
    Animated.spring(height, { toValue, friction: 100, tension: 100, useNativeDriver: false });

  /** Adapts the panel's height to its content, without an animation for replies that have just loaded. */
  function fitHeight({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (isFolded) return;
    if (isUnfolding.current) spring(layout.height).start();
    else height.setValue(layout.height);
    isUnfolding.current = false;
  }

  // There are no rows when the first request has failed.
  const loadNext = rows.length ? pager.loadMore : pager.reload;

  function unfold() {
    // A collapse that is still animated would remove the replies at its end.
    height.stopAnimation();
    setIsFolded(false);
    setShowsReplies(true);
    isUnfolding.current = rows.length > 0;
    if (!rows.length) pager.reload();
  }

  function fold() {
    setIsFolded(true);
    spring(BAR_HEIGHT).start(({ finished }) => finished && setShowsReplies(false));
  }

  // The replies may have been deleted since the comment was loaded.
  if (total === 0) return null;
  return (
    <Animated.View style={[styles.clip, { height }]}>
      <View style={styles.content} onLayout={fitHeight}>
        {showsReplies &&
          rows.map((reply) => (
            <SheetRow key={reply.ID} isReply comment={reply} sheet={sheet} onReply={() => onReply(reply)} />
          ))}
        {!isFolded && (
          <View style={styles.bar}>
            {isLoading || isLoadingMore ? (
              <DotIndicator />
            ) : (
              <>
                {!isEnd && <OperationBar title="展開更多" iconName="down" onPress={loadNext} />}
                <OperationBar title="收起" iconName="up" onPress={fold} />
              </>
            )}
          </View>
        )}
      </View>
      {isFolded && (
        <View style={styles.bar}>
          <OperationBar title={`展开${total ?? parent.CommentCount}条回复`} iconName="down" onPress={unfold} />
        </View>
      )}
    </Animated.View>
  );
}

interface OperationBarProps {
  title: string;
  iconName: 'down' | 'up';
  onPress: () => void;
}

const OperationBar = ({ title, iconName, onPress }: OperationBarProps) => (
  <PressView bounce={false} debounceTime={0} style={styles.operation} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Icon name={iconName} size={moderateScale(16)} color="rgba(0, 0, 0, 0.15)" />
  </PressView>
);

const BAR_HEIGHT = moderateScale(30);

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
  bar: { flexDirection: 'row', gap: moderateScale(16), height: BAR_HEIGHT, backgroundColor: themeMap.$White },
  operation: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(2), paddingBottom: moderateScale(12) },
  title: { fontSize: moderateScale(12), color: themeMap.$BlackL },
});
