import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadMoreView, RowBoundary } from '#/components';
import { onKeyboard } from '#/platform/device/keyboard';
import { setDecorFitsSystemWindows } from '#/platform/device/systemWindows';
import type { ImMessage } from '#/platform/vendors/chatProtocol';
import { timeElemType } from '#/store/actions/messageLists';
import { useAppSelector } from '#/store/store';
import { useDelayed } from '#/utils/hooks/hooks';
import { BubbleMessage } from '../bubbles/BubbleMessage';
import { BUNDLE_SIZE, createBundler } from './bundles';
import { readTip } from './tips';
import { TUIMessageTips } from './TUIMessageTips';
import { PAGE_SIZE, type PageItem } from './useMessagePages';
import { useVoicePlayback } from './useVoicePlayback';

/** In heights of the list. */
const AHEAD = 1.5;

interface TUIMessageListProps {
  /** Newest first, with the time dividers among them. */
  data: ImMessage[];
  isGroup?: boolean;
  /** The room is the screen in front. */
  isFocused: boolean;
  pageItem: PageItem;
  /** The keyboard or a panel is up. */
  driverShown: boolean;
  onLoadMore: (msgID: string) => void;
  onCloseDriverPanel: () => void;
  /** How much room a short chat leaves below it. */
  onFreeHeight: (height: number) => void;
}

export function TUIMessageList({
  data,
  isGroup = false,
  isFocused,
  pageItem: { loading, isFinished, hasFailed },
  driverShown,
  onLoadMore,
  onCloseDriverPanel,
  onFreeHeight,
}: TUIMessageListProps) {
  const list = useRef<LegendListRef>(null);
  const hasScrolled = useRef(false);
  const [bundle] = useState(createBundler);
  const { ChatUserID: ownID = '', Portrait: portrait = '' } = useAppSelector(({ omuReducer }) => omuReducer.userInfo);
  const { currentMsgID, onClick } = useVoicePlayback(isFocused);
  const messages = data.filter(({ elemType }) => elemType !== timeElemType);
  const hasPages = messages.length >= PAGE_SIZE;

  const scrollToBottom = () => void list.current?.scrollToEnd({ animated: true });
  useEffect(() => onKeyboard('show', scrollToBottom), []);
  useDelayed(driverShown, 200, scrollToBottom);
  useEffect(() => {
    if (!isFocused) return;
    setDecorFitsSystemWindows(false);
    return () => setDecorFitsSystemWindows(true);
  }, [isFocused]);

  function measureFreeHeight() {
    if (!list.current) return;
    const { scrollLength, contentLength } = list.current.getState();
    onFreeHeight(Math.max(0, scrollLength - contentLength));
  }
  const onResize = useEffectEvent(() => {
    measureFreeHeight();
    // The first page may come above messages that are there already, which the list would rather keep in their place.
    if (!hasScrolled.current) list.current?.scrollToEnd({ animated: false });
  });
  useEffect(() => list.current?.getState().listen('totalSize', () => onResize()), []);

  const loadOlder = () => onLoadMore(messages.at(-1)!.msgID);

  /** Older messages come before their place is reached, but only once somebody looks for them. */
  function lookAhead() {
    if (!list.current || !hasScrolled.current || !hasPages || loading || isFinished || hasFailed) return;
    const { scroll, scrollLength } = list.current.getState();
    if (scroll < AHEAD * scrollLength) loadOlder();
  }
  // A short page leaves the list near its beginning.
  useDelayed(!loading, 300, lookAhead);

  function pressVoice(message: ImMessage) {
    onCloseDriverPanel();
    onClick(message);
  }

  function renderMessage(item: ImMessage): ReactNode {
    const read = isGroup ? readTip(item, ownID) : undefined;
    if (read) return read.tip && <TUIMessageTips {...read.tip} />;
    return <BubbleMessage item={item} portrait={portrait} currentMsgID={currentMsgID} onClick={pressVoice} />;
  }

  return (
    <LegendList
      ref={list}
      data={bundle([...data].reverse())}
      keyExtractor={([first]) => first!.msgID}
      extraData={currentMsgID}
      estimatedItemSize={65 * BUNDLE_SIZE}
      // Bundles of one length are about as high as one another, so the list guesses better before it has measured them.
      getItemType={({ length }) => String(length)}
      recycleItems={false}
      initialScrollAtEnd
      maintainScrollAtEnd
      maintainVisibleContentPosition
      ListHeaderComponent={
        hasPages ? (
          <LoadMoreView
            isNotMore={isFinished}
            text="已加載全部消息"
            style={styles.loadMore}
            onRetry={hasFailed ? loadOlder : undefined}
          />
        ) : null
      }
      renderItem={({ item }) => (
        <View>
          {item.map((message) => (
            <RowBoundary key={message.msgID} item={message}>
              {renderMessage(message)}
            </RowBoundary>
          ))}
        </View>
      )}
      showsVerticalScrollIndicator={false}
      scrollsToTop={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      style={styles.list}
      onUserScroll={() => {
        hasScrolled.current = true;
        onCloseDriverPanel();
      }}
      onScroll={lookAhead}
      onLayout={measureFreeHeight}
    />
  );
}

const styles = StyleSheet.create({
  // On a ground of its own a browser scrolls it without the scripts.
  list: { flex: 1, backgroundColor: '#fff' },
  content: { paddingTop: 12 },
  loadMore: { paddingTop: 10 },
});
