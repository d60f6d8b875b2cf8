import { useRef, useState, useSyncExternalStore } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { DotIndicator, Icon, PressView } from '#/components';
import type { CommentRecord } from '#/net/contract/comments';
import { moderateScale, themeMap } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { reloadAfterPublishing, useThreadSync } from '../useCommentList';
import { type CommentSheet, SheetRow } from './SheetRow';

interface CommentSecondProps {
  parent: CommentRecord;
  sheet: CommentSheet;
  onReply: (reply: CommentRecord) => void;
}

/** The replies to a comment; collapsed to their number until the user expands them. */
export function CommentSecond({ parent, sheet, onReply }: CommentSecondProps) {
  const thread = { ...sheet.target, CommentID: parent.ID };
  // Kept in a state: a reload of the comments clears the cache, whose new pager would have no replies.
  const [pager] = useState(() => sheet.replies.pagerOf(thread));
  const { rows, total, isEnd, isLoading, isLoadingMore } = useSyncExternalStore(pager.subscribe, pager.getState);
  const { stage, height, fitHeight, fold, unfold } = useFolding();
  // The replies load when they are first expanded. Until that request has ended, `isLoading` is true.
  const wasExpanded = stage === 'unfolded' || !isLoading;

  // The replies reload when `CommentCount` changes, by a reply of the user's own or a refresh of the comments. So the
  // user's own is only noted here: if they cannot see it because that reload fails, a message says so.
  const hasReplied = useRef(false);
  useThreadSync(thread, {
    updateRows: pager.updateRows,
    onPublished: () => (hasReplied.current = true),
    refresh: () => wasExpanded && pager.refresh(),
  });
  useUpdateEffect(() => {
    const reload = hasReplied.current ? () => reloadAfterPublishing(pager.reload) : pager.reload;
    if (wasExpanded) void reload();
    hasReplied.current = false;
  }, [parent.CommentCount]);

  const loadNext = rows.length ? pager.loadMore : pager.reload;

  function expand() {
    unfold({ isAnimated: rows.length > 0 });
    if (!rows.length) pager.reload();
  }

  // The replies may have been deleted since the comment was loaded.
  if (total === 0) return null;
  return (
    <Animated.View style={[styles.clip, { height }]}>
      <View style={styles.content} onLayout={fitHeight}>
        {stage !== 'folded' &&
          rows.map((reply) => (
            <SheetRow key={reply.ID} isReply comment={reply} sheet={sheet} onReply={() => onReply(reply)} />
          ))}
        {stage === 'unfolded' && (
          <View style={styles.bar}>
            {isLoading || isLoadingMore ? (
              <DotIndicator />
            ) : (
              <>
                {!isEnd && <OperationBar title="展開更多" icon="down" onPress={loadNext} />}
                <OperationBar title="收起" icon="up" onPress={fold} />
              </>
            )}
          </View>
        )}
      </View>
      {stage !== 'unfolded' && (
        <View style={styles.bar}>
          <OperationBar title={`展开${total ?? parent.CommentCount}条回复`} icon="down" onPress={expand} />
        </View>
      )}
    </Animated.View>
  );
}

/** Expands and collapses the replies. Until the panel has shrunk (`folding`), they are still rendered. */
function useFolding() {
  const [stage, setStage] = useState<'folded' | 'unfolded' | 'folding'>('folded');
  const [height] = useState(() => new Animated.Value(BAR_HEIGHT));
  const animatesNextLayout = useRef(false);
  const spring = (toValue: number) =>
    Animated.spring(height, { toValue, friction: 100, tension: 100, useNativeDriver: false });

  function unfold({ isAnimated }: { isAnimated: boolean }) {
    // A collapse that is still animated would remove the replies at its end.
    height.stopAnimation();
    setStage('unfolded');
    animatesNextLayout.current = isAnimated;
  }

  function fold() {
    setStage('folding');
    spring(BAR_HEIGHT).start(({ finished }) => finished && setStage('folded'));
  }

  /** Also called after each `unfold`, as the bar then joins the content. Newly loaded replies are not animated. */
  function fitHeight({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (stage !== 'unfolded') return;
    if (animatesNextLayout.current) spring(layout.height).start();
    else height.setValue(layout.height);
    animatesNextLayout.current = false;
  }

  return { stage, height, fitHeight, fold, unfold };
}

const OperationBar = ({ title, icon, onPress }: { title: string; icon: 'down' | 'up'; onPress: () => void }) => (
  <PressView bounce={false} debounceTime={0} style={styles.operation} onPress={onPress}>
    <Text style={styles.title}>{title}</Text>
    <Icon name={icon} size={moderateScale(16)} color="rgba(0, 0, 0, 0.15)" />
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
