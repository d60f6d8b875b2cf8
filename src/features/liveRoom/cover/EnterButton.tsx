import { Text } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';
import { getLivePlayButtonText, LIVE_STATUS } from '../liveStatus';
import { LivingBars } from './LivingBars';

interface EnterButtonProps {
  status: number;
  /** Whether the bars of a running live are animated. */
  isMoving: boolean;
  bottom: number;
  onPress: () => void;
}

export function EnterButton({ status, isMoving, bottom, onPress }: EnterButtonProps) {
  return (
    <PressView style={[styles.pill, { bottom }]} onPress={onPress}>
      {status === LIVE_STATUS.living && <LivingBars isMoving={isMoving} />}
      <Text style={styles.text}>{getLivePlayButtonText(status)}</Text>
    </PressView>
  );
}

const styles = scaleStyle({
  pill: {
    position: 'absolute',
    alignSelf: 'center',
    height: 84,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingHorizontal: 48,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.5)',
    borderRadius: 42,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  text: { fontSize: 30, color: '$White' },
});
