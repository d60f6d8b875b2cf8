import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, Loading } from '#/components';
import { MessageStatus } from '#/platform/chat/chatProtocol';
import { useDelayed } from '#/utils/hooks/hooks';
import { themeMap } from '#/theme';
import { roomIcons } from '../icons';

/** Milliseconds until the "sending" icon appears, because most messages are sent sooner. */
const USUAL_WAY = 400;

/** The icon beside the user's own messages that are pending or have failed. */
export function SendStatus({ status }: { status?: number }) {
  const isSending = status === MessageStatus.sending;
  const [isLate, setLate] = useState(false);
  useDelayed(isSending, USUAL_WAY, () => setLate(true));
  if (status === MessageStatus.failed) {
    return (
      <View role="img" aria-label="發送失敗" style={styles.sign}>
        <Icon name={roomIcons.failed} size={20} color={themeMap.$Error} />
      </View>
    );
  }
  if (!isSending || !isLate) return null;
  return <Loading size="small" aria-label="發送中" color="#bbb" style={styles.sign} />;
}

// Aligned with the bottom of the message, so that it is visible beside a text taller than the screen.
const styles = StyleSheet.create({ sign: { alignSelf: 'flex-end', width: 20, height: 20, marginBottom: 10 } });
