import { useEffect, useState } from 'react';
import { Animated, Text } from 'react-native';
import { PressView, Toast } from '#/components';
import { KeyboardStickyView } from '#/platform/views/keyboardViews';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { scaleStyle } from '#/theme';
import type { LiveChannel } from '../channel/useLiveChannel';
import { KeyboardField } from './KeyboardField';

interface ChatInputProps {
  channel: Pick<LiveChannel, 'isConnected' | 'lostText' | 'setLostText' | 'sendChat'>;
  placeholder: string;
  onClose: () => void;
}

/** The chat's text field above the keyboard. While offline, a message stays in the field. */
export function ChatInput({ channel, placeholder, onClose }: ChatInputProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const { lostText, setLostText } = channel;
  const [text, setText] = useState(lostText);
  // From now on the text belongs to this field, and goes when that closes.
  useEffect(() => setLostText(''), [setLostText]);
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 100, useNativeDriver: hasNativeDriver }).start();
  }, [opacity]);

  function submit() {
    if (text && !channel.isConnected) return void Toast.showWarn('暫時無法聊天');
    if (text) channel.sendChat(text);
    onClose();
  }

  return (
    <KeyboardStickyView style={styles.box}>
      <Animated.View style={{ opacity }}>
        <KeyboardField
          placeholder={placeholder}
          returnKeyType="send"
          submitBehavior="submit"
          // Browsers support only this older prop, not `submitBehavior`.
          blurOnSubmit={false}
          value={text}
          onChangeText={setText}
          onSubmitEditing={submit}
          onClose={onClose}
        >
          <PressView hideKeyboard={false} style={styles.send} onPress={submit}>
            <Text style={styles.label}>發送</Text>
          </PressView>
        </KeyboardField>
      </Animated.View>
    </KeyboardStickyView>
  );
}

const styles = scaleStyle({
  box: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1 },
  send: { height: 72, justifyContent: 'center', paddingHorizontal: 32, borderRadius: 36, backgroundColor: '$Primary' },
  label: { fontSize: 28, color: '$White' },
});
