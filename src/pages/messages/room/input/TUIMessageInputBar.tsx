import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DotIndicator, Icon, PressView, TextInput, type TextInputHandle, Toast } from '#/components';
import type { Recording } from '#/features/chat';
import { onKeyboard, sendOnReturn } from '#/platform/device/keyboard';
import { setWrittenTexts } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { moderateScale, themeMap, verticalScale } from '#/theme';
import { requestMicrophonePermission } from '#/utils/app/deviceServices';
import { useDebounce, useDelayed, useUpdateEffect } from '#/utils/hooks/hooks';
import { roomIcons } from '../icons';
import { HoldToTalk } from './HoldToTalk';
import { withoutLastCharacter } from './lastCharacter';
import { panelStyles } from './panelStyles';
import type { DriverName, PanelName } from './useDrivers';
import { useVoiceRecording } from './useVoiceRecording';

/** The maximum length of a text message in characters; the service accepts 12,000 bytes. */
const LONGEST_TEXT = 4000;

export interface TUIMessageInputBarHandle {
  addTextValue(text: string): void;
  deleteTextValue(): void;
  handleSendMessage(): void;
}

interface TUIMessageInputBarProps {
  chatID: string;
  /** What is open below the input bar: the keyboard or a panel. */
  driverName?: DriverName;
  /** Disables the input bar while older messages load. */
  loading: boolean;
  onPanelTap: (panel: PanelName) => void;
  hideAllPanel: () => void;
  onTyping: (isFocused: boolean) => void;
  /** Returns whether the text was accepted; otherwise it stays in the field. */
  onSendMessage: (text: string) => boolean;
  onSendSound: (recording: Recording) => boolean;
  onVoicePanelChange: (isRecording: boolean) => void;
  ref?: Ref<TUIMessageInputBarHandle>;
}

/** The text in a chat's field, which stays when the user leaves the chat. */
function useWrittenText(chatID: string) {
  const dispatch = useAppDispatch();
  const text = useAppSelector(({ messageReducer }) => messageReducer.writtenTexts[chatID]) ?? '';
  function setText(next: string) {
    // At this length the field cuts off what is typed or pasted, without saying so.
    if (next.length >= LONGEST_TEXT) Toast.showInfo(`每條消息最多${LONGEST_TEXT}字`);
    dispatch(setWrittenTexts({ [chatID]: next.slice(0, LONGEST_TEXT) }));
  }
  return { text, setText };
}

export function TUIMessageInputBar({
  chatID,
  driverName,
  loading,
  onPanelTap,
  hideAllPanel,
  onTyping,
  onSendMessage,
  onSendSound,
  onVoicePanelChange,
  ref,
}: TUIMessageInputBarProps) {
  const field = useRef<TextInputHandle>(null);
  const { text, setText } = useWrittenText(chatID);
  const [isVoice, setVoice] = useState(false);
  const hold = useVoiceRecording(onSendSound);
  // Delayed, so that a second tap on 發送 opens no tools. In voice mode the text is hidden, and must not be sent.
  const canSend = !!useDebounce(text.trim(), 100) && !isVoice;
  const isEmoji = driverName === 'emoji';

  useUpdateEffect(() => onVoicePanelChange(hold.isRecording), [hold.isRecording]);
  // Android's back key hides the keyboard without removing the focus from the field.
  useEffect(() => onKeyboard('hide', () => field.current?.blur()), []);

  function handleSendMessage() {
    const trimmed = text.trim();
    if (trimmed && onSendMessage(trimmed)) setText('');
  }

  useImperativeHandle(ref, () => ({
    addTextValue: (added) => setText(text + added),
    deleteTextValue: () => setText(withoutLastCharacter(text)),
    handleSendMessage,
  }));

  function switchVoice() {
    hideAllPanel();
    setVoice(!isVoice);
    if (isVoice) field.current?.focus();
    // On phones, the recorder fails without the permission, so each press asks those who have not given it.
    requestMicrophonePermission();
  }

  function openPanel(panel: PanelName) {
    onPanelTap(panel);
    setVoice(false);
    // Comes last: in browsers, the focus closes the panel at once, and the tap would open it again.
    if (panel === 'emoji' && isEmoji) field.current?.focus();
  }

  return (
    <View style={[panelStyles.panel, styles.bar]}>
      <BarButton name={isVoice ? '鍵盤' : '語音'} icon={isVoice ? 'keyboard' : 'voice'} onPress={switchVoice} />
      <View style={styles.box}>
        <TextInput
          ref={field}
          multiline
          value={text}
          maxLength={LONGEST_TEXT}
          placeholder="我來說兩句"
          accessibilityLabel="我來說兩句"
          style={[styles.field, isVoice && styles.covered]}
          onChangeText={setText}
          onFocus={() => onTyping(true)}
          onBlur={() => onTyping(false)}
          {...sendOnReturn(handleSendMessage)}
        />
        {isVoice && <HoldToTalk {...hold} />}
      </View>
      <BarButton
        name={isEmoji ? '鍵盤' : '表情'}
        icon={isEmoji ? 'keyboard' : 'face'}
        onPress={() => openPanel('emoji')}
      />
      {canSend ? (
        <PressView hideKeyboard={false} style={styles.send} onPress={handleSendMessage}>
          <Text style={styles.sendText}>發送</Text>
        </PressView>
      ) : (
        <BarButton name="更多" icon="more" onPress={() => openPanel('toolbox')} />
      )}
      {loading && <Cover />}
    </View>
  );
}

interface BarButtonProps {
  name: string;
  icon: 'voice' | 'keyboard' | 'face' | 'more';
  onPress: () => void;
}

const BarButton = ({ name, icon, onPress }: BarButtonProps) => (
  <PressView accessibilityLabel={name} style={styles.button} onPress={onPress}>
    <Icon name={roomIcons[icon]} size={moderateScale(28)} />
  </PressView>
);

/** Disables the input bar. The spinner appears only after a delay, because most pages load sooner. */
function Cover() {
  const [isLong, setLong] = useState(false);
  useDelayed(true, 300, () => setLong(true));
  return <View style={[styles.cover, isLong && styles.veil]}>{isLong && <DotIndicator />}</View>;
}

const lineHeight = moderateScale(18);
const lowest = verticalScale(35);
const sendSize = { width: moderateScale(52), height: moderateScale(30) };

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', padding: moderateScale(6) },
  button: { height: lowest, justifyContent: 'center', paddingHorizontal: moderateScale(5) },
  box: {
    flex: 1,
    marginHorizontal: moderateScale(3),
    borderRadius: moderateScale(6),
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  field: {
    minHeight: lowest,
    maxHeight: 93 + moderateScale(20),
    paddingVertical: (lowest - lineHeight) / 2,
    paddingHorizontal: moderateScale(10),
    fontSize: moderateScale(14),
    lineHeight,
  },
  // The button that covers the field dims when pressed, and would let the text show through.
  covered: { opacity: 0 },
  send: {
    ...sendSize,
    justifyContent: 'center',
    alignItems: 'center',
    marginHorizontal: moderateScale(3),
    marginBottom: (lowest - sendSize.height) / 2,
    borderRadius: moderateScale(6),
    backgroundColor: themeMap.$Primary,
  },
  sendText: { fontSize: moderateScale(14), color: '#fff' },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', alignItems: 'center' },
  veil: { backgroundColor: 'rgba(246, 246, 246, 0.8)' },
});
