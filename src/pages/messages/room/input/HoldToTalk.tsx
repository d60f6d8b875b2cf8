import { StyleSheet, Text } from 'react-native';
import { PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';

interface HoldToTalkProps {
  isRecording: boolean;
  /** The countdown before the recording reaches its maximum length. */
  secondsLeft?: number;
  onLongPressHandler: () => void;
  onPressOutHandler: () => void;
}

/** The "hold to talk" button in place of the text field. Moving the finger does not end the recording. */
export const HoldToTalk = ({ isRecording, secondsLeft, onLongPressHandler, onPressOutHandler }: HoldToTalkProps) => (
  <PressView
    bounce={false}
    delayLongPress={250}
    pressRetentionOffset={1000}
    style={styles.control}
    onLongPress={onLongPressHandler}
    onPressOut={onPressOutHandler}
  >
    <Text style={[styles.text, isRecording && styles.recording]}>
      {isRecording ? `松開發送${secondsLeft ? ` ${secondsLeft}s` : ''}` : '按住說話'}
    </Text>
  </PressView>
);

const styles = StyleSheet.create({
  control: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: '#fff',
  },
  text: { fontSize: moderateScale(14), fontWeight: 'bold', color: '#333' },
  recording: { color: themeMap.$Primary },
});
