import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { PressView, Toast } from '#/components';
import { KeyboardStickyView } from '#/platform/views/keyboardViews';
import { Transition } from '#/platform/views/Transition';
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
  const { lostText, setLostText } = channel;
  const [text, setText] = useState(lostText);
  // The text is now in this field, and is dropped when the user closes it.
  useEffect(() => setLostText(''), [setLostText]);

  function submit() {
    if (text && !channel.isConnected) return void Toast.showWarn('暫時無法聊天');
    if (text) channel.sendChat(text);
    onClose();
  }

  return (
    <KeyboardStickyView style={styles.box}>
      <Transition isThere away={{ opacity: 0 }} duration={100}>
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
      </Transition>
    </KeyboardStickyView>
  );
}

const styles = scaleStyle({
  box: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  send: { height: 72, justifyContent: 'center', paddingHorizontal: 32, borderRadius: 36, backgroundColor: '$Primary' },
  label: { fontSize: 28, color: '$White' },
});
