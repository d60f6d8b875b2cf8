/*
 * Turns daily statistics into two charts of the viewers, a pie by gender and bars by age. The
 * helpers in `figures` add up the days; this component only lays out their results. Each chart
 * also gets its numbers as a text label, since a drawing says nothing to a screen reader.
 */
import { Text, View } from 'react-native';
import { SVGChart } from '#/features/publishing';
import type { DataCenterDay } from '#/net/contract/creator';
import { scaleStyle, windowWidth } from '#/theme';
import { Heading } from './Card';
import { AGE_COLOR, agesOf, sexesOf, sharesOf } from './figures';

/**
 * Shared by both charts and not passed through `scaleStyle`: a window 375 wide gives charts 327
 * wide.
 */
const size = { width: windowWidth - 48, height: 220 };

/** The viewers by gender, if known, and by age. */
export function Audience({ days }: { days: DataCenterDay[] }) {
  const shares = sharesOf(sexesOf(days));
  const ages = agesOf(days);
  // One group above zero is enough. Totals of 3 and 0 show the pie; 0 and 0, or no groups, hide it
  // with its heading and legend.
  const isShowSexData = shares.some(({ total }) => total > 0);
  // The pie's built-in legend is off because the one below it adds the percentages. The bar chart
  // takes one colour function per bar, so `colors` is built from the same `ages` as the data and
  // always matches it in length.
  return (
    <>
      {isShowSexData && (
        <>
          <Heading>性別分布</Heading>
          <SVGChart
            type="PieChart"
            aria-label={shares.map(({ name, percent }) => `${name} ${percent}%`).join('；')}
            {...size}
            accessor="total"
            hasLegend={false}
            data={sexesOf(days)}
          />
          <View style={styles.legend}>
            {shares.map(({ name, percent, color }) => (
              <View key={name} style={styles.entry}>
                <View style={[styles.dot, { backgroundColor: color }]} />
                <Text style={styles.share}>{`${percent}% ${name}`}</Text>
              </View>
            ))}
          </View>
        </>
      )}
      <Heading>年齡分布</Heading>
      <SVGChart
        type="BarChart"
        aria-label={ages.map(({ label, total }) => `${label}歲 ${total}`).join('；')}
        {...size}
        data={{
          labels: ages.map(({ label }) => label),
          datasets: [{ data: ages.map(({ total }) => total), colors: ages.map(() => () => AGE_COLOR) }],
        }}
      />
    </>
  );
}

/**
 * Digits of equal width keep the percentages aligned from one legend entry to the next.
 */
const styles = scaleStyle({
  legend: { alignSelf: 'center', gap: 14, marginTop: 20 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dot: { width: 32, height: 32, borderRadius: 16 },
  share: { fontSize: 24, color: '$BlackM', fontVariant: ['tabular-nums'] },
});
