import { Text, View } from 'react-native';
import { LinearGradientItem } from '#/components';
import { scaleStyle } from '#/theme';
import { getAnnularRatio, pointsText } from './figures';
import { ProgressRing } from './ProgressRing';

/** All points are in hundredths, and undefined until loaded. */
interface PointsCardProps {
  airdropped: number | undefined;
  rewarded: number | undefined;
}

export const PointsCard = ({ airdropped, rewarded }: PointsCardProps) => (
  <LinearGradientItem isLinear={false} isBgWhite>
    <View style={styles.row}>
      <View style={styles.figures}>
        <Figure label="截止昨日已空投積分" points={airdropped} />
        <Figure label="活動獎勵積分" points={rewarded} />
      </View>
      <View style={styles.goal}>
        <ProgressRing percent={airdropped === undefined ? undefined : getAnnularRatio(airdropped, rewarded ?? 0)} />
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
});
