import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LinearGradientItem } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { Path, Svg } from '#/platform/views/svg';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { getAnnularRatio, pointsText } from './figures';

const SIZE = 100;
const STROKE = 9;
const RADIUS = (SIZE - STROKE) / 2;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;
/** Two half circles, clockwise from the top, where the progress begins. */
const CIRCLE = `M${SIZE / 2} ${STROKE / 2}a${RADIUS} ${RADIUS} 0 1 1 0 ${2 * RADIUS}a${RADIUS} ${RADIUS} 0 1 1 0 ${-2 * RADIUS}`;

const DURATION = 800;

/** A number that animates from its last value to `target`. */
function useRunningNumber(target: number) {
  const [shown, setShown] = useState(0);
  const getShown = useEffectEvent(() => shown);
  useEffect(() => {
    const from = getShown();
    if (from === target) return;
    const start = Date.now();
    let frame = requestAnimationFrame(function step() {
      const remaining = Math.max(0, 1 - (Date.now() - start) / DURATION);
      // Slows down towards the end.
      setShown(target + (from - target) * remaining ** 3);
      if (remaining > 0) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [target]);
  return shown;
}

/**
 * An animated progress ring with the percentage in the middle. Above 100 percent the ring stays full. `percent` is
 * undefined until loaded.
 */
function ProgressRing({ percent }: { percent: number | undefined }) {
  const shown = useRunningNumber(percent ?? 0);
  const arc = Math.min(shown / 100, 1) * CIRCUMFERENCE;
  return (
    <View style={styles.ring}>
      <Svg width={scalePx(176)} height={scalePx(176)} viewBox={`0 0 ${SIZE} ${SIZE}`} fill="none">
        <Path d={CIRCLE} strokeWidth={STROKE} stroke="#ECECEC" />
        {arc > 0 && (
          <Path d={CIRCLE} strokeWidth={STROKE} stroke={themeMap.$Primary} strokeDasharray={[arc, CIRCUMFERENCE]} />
        )}
      </Svg>
      <View style={styles.middle}>
        <FittingText style={styles.ringFigure}>
          {percent === undefined ? '--' : `${Number(shown.toFixed(2))}%`}
        </FittingText>
      </View>
    </View>
  );
}

interface PointsCardProps {
  /** The user's points in hundredths; undefined until loaded. */
  stat: { TotalIntegration: number; RewardTotalIntegration: number } | undefined;
}

export const PointsCard = ({ stat }: PointsCardProps) => (
  <LinearGradientItem isLinear={false} isBgWhite>
    <View style={styles.row}>
      <View style={styles.figures}>
        <Figure label="截止昨日已空投積分" points={stat?.TotalIntegration} />
        <Figure label="活動獎勵積分" points={stat?.RewardTotalIntegration} />
      </View>
      <View style={styles.goal}>
        <ProgressRing percent={stat && getAnnularRatio(stat.TotalIntegration, stat.RewardTotalIntegration)} />
        <Text style={[styles.label, styles.caption]}>滿兩億積分，獎勵數字資產</Text>
      </View>
    </View>
  </LinearGradientItem>
);

const Figure = ({ label, points }: { label: string; points: number | undefined }) => (
  <View style={styles.figure}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.points}>{points === undefined ? '--' : pointsText(points)}</Text>
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', padding: 28 },
  figures: { flex: 1, gap: 36 },
  figure: { gap: 10 },
  label: { fontSize: 24, color: '$BlackL' },
  points: { fontSize: 40, fontWeight: 'bold', color: '$BlackS' },
  caption: { maxWidth: 330, textAlign: 'center' },
  goal: { alignItems: 'center', gap: 16 },
  ring: { width: 176, height: 176 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  ringFigure: { fontSize: 30, fontWeight: 'bold', color: '$BlackS' },
});
