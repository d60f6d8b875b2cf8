import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Toast } from '#/components';
import { KeyboardStickyView } from '#/platform/views/keyboardViews';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import type { LiveChannel } from '../channel/useLiveChannel';
import { KeyboardField } from './KeyboardField';

interface ChatInputProps {
  channel: Pick<LiveChannel, 'isConnected' | 'sendChat'>;
  placeholder: string;
  onClose: () => void;
}

/** The field on top of the keyboard. A line that cannot be sent stays in it until the connection is back. */
export function ChatInput({ channel, placeholder, onClose }: ChatInputProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 100, useNativeDriver: hasNativeDriver }).start();
  }, [opacity]);

  function submit(text: string) {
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
          // Browsers know only the older setting.
          blurOnSubmit={false}
          onSubmitEditing={({ nativeEvent }) => submit(nativeEvent.text)}
          onClose={onClose}
        />
      </Animated.View>
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({ box: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1 } });
