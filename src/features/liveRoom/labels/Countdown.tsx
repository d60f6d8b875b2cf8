import { Fragment } from 'react';
import { Text } from 'react-native';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { scaleStyle } from '#/theme';
import { useTimeLeft } from './useTimeLeft';

interface CountdownProps extends Pick<LivePlayerRoom, 'predictTime'> {
  /** Text before the remaining time. */
  label?: string;
}

/** The time left until an announced live. */
export function Countdown({ label, predictTime }: CountdownProps) {
  const timeLeft = useTimeLeft(predictTime);
  return (
    <Text role="timer" style={styles.words}>
      {label}
      {timeLeft.map(([unit, digits]) => (
        <Fragment key={unit}>
          <Text style={styles.digits}>{digits}</Text>
          {unit}
        </Fragment>
      ))}
    </Text>
  );
}

const styles = scaleStyle({
  words: { fontSize: 26, color: '$BlackL' },
  digits: { fontWeight: 'bold', fontVariant: ['tabular-nums'], color: '#61ba55' },
});
