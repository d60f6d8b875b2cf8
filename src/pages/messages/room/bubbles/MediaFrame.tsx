import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BounceTouchable } from '#/components';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { useAppSelector } from '#/store/store';
import { AnimatedProgress } from './AnimatedProgress';

interface MediaFrameProps {
  message: ImMessage;
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** A picture or video message beside its sender's portrait, with the progress of its upload or download. */
export function MediaFrame({ message: { msgID, progress }, label, onPress, children }: MediaFrameProps) {
  const download = useAppSelector(({ messageReducer }) => messageReducer.messageDownload[msgID]);
  return (
    <BounceTouchable accessibilityLabel={label} style={styles.frame} onPress={onPress}>
      {children}
      <AnimatedProgress progress={progress || download || 0} />
    </BounceTouchable>
  );
}

const styles = StyleSheet.create({ frame: { marginHorizontal: 10 } });
