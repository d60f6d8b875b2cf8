import { useEffect, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { FlatList, type ListHandle, LoadMoreView } from '#/components';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { onKeyboard } from '#/platform/device/keyboard';
import { setDecorFitsSystemWindows } from '#/platform/device/systemWindows';
import { useUserInfo } from '#/store/selectors';
import { isArrived, timeElemType } from '#/store/slices/messageLists';
import { dialogColors, moderateScale } from '#/theme';
import { useDelayed, useUpdateEffect } from '#/utils/hooks/hooks';
import { BubbleMessage } from '../bubbles/BubbleMessage';
import { readTip, type Tip } from './tips';
import { type MessagePages, PAGE_SIZE } from './useMessagePages';
import { useVoicePlayback } from './useVoicePlayback';

const TUIMessageTips = ({ prefix = '', texts: [before, after], memberStr }: Tip) => (
  <View style={styles.tips}>
    <Text style={styles.tipsText}>{`"${prefix}"${before}`}</Text>
    {!!memberStr && (
      <Text numberOfLines={1} style={[styles.tipsText, styles.members]}>
        {memberStr}
      </Text>
    )}
    {!!after && <Text style={styles.tipsText}>{after}</Text>}
  </View>
);

interface TUIMessageListProps {
  /** Messages and time dividers, newest first. */
  data: ImMessage[];
  isGroup?: boolean;
  /** Whether the chat is the screen in front. */
  isFocused: boolean;
  pageItem: MessagePages;
  /** Whether the keyboard or a panel is open. */
  driverShown: boolean;
  onCloseDriverPanel: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

export function TUIMessageList({
  data,
  isGroup = false,
  isFocused,
  pageItem: { isLoading, hasFailed, reload, isFirst, onLoadMore },
  driverShown,
  onCloseDriverPanel,
  onLayout,
}: TUIMessageListProps) {
  const list = useRef<ListHandle>(null);
  const { ChatUserID: ownID = '', Portrait: portrait = '' } = useUserInfo();
  const { currentMsgID, onClick } = useVoicePlayback(isFocused);
  const messages = data.filter(({ elemType }) => elemType !== timeElemType);
  // A chat shorter than a page has no older messages.
  const fillsPage = messages.length >= PAGE_SIZE;
  // The cursor for older messages is the oldest delivered one, because the service does not know unsent messages.
  const oldest = messages.findLast(isArrived);
  const isFinished = isFirst(oldest);
  const hasFooter = fillsPage || (hasFailed && data.length > 0);

  const scrollToBottom = () => list.current?.scrollToOffset({ offset: 0 });
  useEffect(() => onKeyboard('show', scrollToBottom), []);
  // A panel takes 200 ms to open.
  useDelayed(driverShown, 200, scrollToBottom);
  const newest = messages[0];
  useUpdateEffect(() => {
    if (newest?.isSelf) scrollToBottom();
  }, [newest?.msgID]);
  useEffect(() => {
    if (!isFocused) return;
    setDecorFitsSystemWindows(false);
    return () => setDecorFitsSystemWindows(true);
  }, [isFocused]);

  function pressVoice(message: ImMessage) {
    onCloseDriverPanel();
    onClick(message);
  }

  function renderMessage(item: ImMessage) {
    const tip = isGroup ? readTip(item, ownID) : undefined;
    if (tip === 'hidden') return null;
    if (tip) return <TUIMessageTips {...tip} />;
    return (
      <BubbleMessage
        item={item}
        portrait={portrait}
        currentMsgID={currentMsgID}
        onClick={pressVoice}
        onOpen={onCloseDriverPanel}
      />
    );
  }

  return (
    <FlatList
      ref={list}
      inverted
      data={data}
      keyExtractor={({ msgID }) => msgID}
      renderItem={({ item }) => renderMessage(item)}
      ListEmptyComponent={null}
      ListFooterComponent={
        <View style={styles.top}>
          {hasFooter && (
            <LoadMoreView isNotMore={isFinished} text="已加載全部消息" onRetry={hasFailed ? reload : undefined} />
          )}
        </View>
      }
      isLoading={isLoading}
      hasFailed={hasFailed}
      onRetry={reload}
      onEndReached={fillsPage && !isLoading && !isFinished ? () => onLoadMore(oldest) : undefined}
      // A press on an iPhone's status bar would scroll to the newest message, as the list is inverted.
      scrollsToTop={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.list, !data.length && styles.empty]}
      onScrollBeginDrag={onCloseDriverPanel}
      // Browsers never call `onScrollBeginDrag`, so a touch move closes the panel as well.
      onTouchMove={onCloseDriverPanel}
      onLayout={onLayout}
    />
  );
}

const styles = StyleSheet.create({
  // Aligns a short chat to the top. The background lets browsers scroll the list off the main thread.
  list: { flexGrow: 0, backgroundColor: '#fff' },
  empty: { flexGrow: 1 },
  top: { paddingTop: 12 },
  tips: { flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 20, paddingBottom: 15 },
  tipsText: { flexShrink: 1, fontSize: moderateScale(12), textAlign: 'center', color: '#999' },
  members: { flexShrink: 0, maxWidth: '50%', color: dialogColors.themeBlueColor },
});
