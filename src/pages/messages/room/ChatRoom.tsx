import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Content } from '#/components';
import { addChatListener } from '#/features/chat';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { getAppState, useAppState } from '#/platform/lifecycle/appState';
import { reportError } from '#/platform/reportError';
import { KeyboardDriver, StayingView } from '#/platform/views/KeyboardDriver';
import { clipped } from '#/platform/views/offscreenStyles';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { useSize } from '#/utils/hooks/useSize';
import { panelHeights, Panels, TALLEST_PANEL } from './input/Panels';
import { TUIMessageInputBar, type TUIMessageInputBarHandle } from './input/TUIMessageInputBar';
import { useDrivers } from './input/useDrivers';
import { VoicePanel } from './input/VoicePanel';
import { TUIMessageList } from './list/TUIMessageList';
import type { MessagePages } from './list/useMessagePages';
import type { Sending } from './sending';
import { useSpokenMessages } from './useSpokenMessages';

interface ChatRoomProps {
  /** The other person's chat ID, or the group's ID. */
  chatID: string;
  markAsRead: (chatID: string) => Promise<unknown>;
  title?: string | ReactElement;
  rightComponent: ReactElement;
  onBack: () => void;
  isGroup?: boolean;
  /** The messages, newest first. */
  messages: ImMessage[];
  pageItem: MessagePages;
  sending: Sending;
  /** Content that covers the room. */
  children?: ReactNode;
}

/** The layout of every chat: messages, input bar, and the panels below it. */
export function ChatRoom({
  chatID,
  markAsRead,
  title,
  rightComponent,
  onBack,
  isGroup,
  messages,
  pageItem,
  sending,
  children,
}: ChatRoomProps) {
  const isFocused = useIsFocused();
  const isActive = useAppState() === 'active';
  const bar = useRef<TUIMessageInputBarHandle>(null);
  const drivers = useDrivers();
  const { driver } = drivers;
  const isTyping = driver === 'keyboard';
  const [isRecording, setRecording] = useState(false);
  const [area, measureArea] = useSize();
  const [list, measureList] = useSize();
  const freeHeight = area && list ? area.height - list.height : 0;
  const newestID = messages[0]?.msgID;
  // Marks the chat as read when it opens, at new messages, on reconnection, and, as a mark may be lost, when it closes.
  useEffect(() => {
    if (!isFocused || !isActive || !chatID) return;
    const mark = () => void markAsRead(chatID).catch(reportError);
    mark();
    const stopListening = addChatListener({ onConnectSuccess: mark });
    return () => {
      stopListening();
      // Messages that arrive while the app goes to the background stay unread.
      if (getAppState() === 'active') mark();
    };
  }, [isFocused, isActive, chatID, newestID, markAsRead]);
  useSpokenMessages(chatID, isFocused && isActive);
  // The first press of the back key only closes an open panel.
  useBackKey(() => {
    drivers.hidePanel();
    return !!drivers.panel;
  });

  return (
    <Content title={title ?? ''} rightComponent={rightComponent} style={styles.body} onBack={onBack}>
      <KeyboardDriver panelHeight={driver ? panelHeights[driver] : 0} isTyping={isTyping} style={styles.frame}>
        <StayingView freeHeight={freeHeight} style={styles.area} onLayout={measureArea} {...tapHandlers(drivers.close)}>
          <TUIMessageList
            data={messages}
            isGroup={isGroup}
            isFocused={isFocused}
            pageItem={pageItem}
            driverShown={!!driver}
            onCloseDriverPanel={drivers.close}
            onLayout={measureList}
          />
          <VoicePanel open={isRecording} />
        </StayingView>
        <TUIMessageInputBar
          ref={bar}
          // Unsent text is kept by this ID. People who have never used the chats have none, so their name replaces it.
          chatID={chatID || String(title)}
          driverName={driver}
          loading={pageItem.isLoadingOlder}
          onPanelTap={drivers.toggle}
          hideAllPanel={drivers.hidePanel}
          onTyping={drivers.noteTyping}
          onSendMessage={sending.handleSendMessage}
          onSendSound={sending.handleSendSound}
          onVoicePanelChange={setRecording}
        />
        <Panels barRef={bar} drivers={drivers} sending={sending} />
      </KeyboardDriver>
      {children}
    </Content>
  );
}

/** Handles taps that no other component handles. */
const tapHandlers = (onTap: () => void) => ({
  onStartShouldSetResponder: () => true,
  onResponderRelease: onTap,
});

const styles = StyleSheet.create({
  // Clipped, so that browsers do not scroll the room when a button in a rising panel gets the focus.
  body: { ...clipped, backgroundColor: '#f6f6f6' },
  // The panels are below the visible area until the frame moves up.
  frame: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -TALLEST_PANEL },
  area: { flex: 1, overflow: 'hidden', backgroundColor: '#fff' },
});
