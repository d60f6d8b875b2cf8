/*
 * Draws the selected trends as lines over the given days, with a checkbox below for each available
 * trend. The parent holds the selection: a press produces a new list, and the chart changes once
 * that list comes back as `chosen`.
 */
import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { SVGChart } from '#/features/publishing';
import type { DataCenterDay } from '#/net/contract/creator';
import { cellWidth, scaleStyle, themeMap, windowWidth } from '#/theme';
import { labelsOf, linesOf, type Trend } from './figures';

interface TrendChartProps {
  /**
   * One list feeds both the axis labels and the lines, which keeps their points in step.
   */
  days: DataCenterDay[];
  trends: Trend[];
  /** The types of the selected trends. */
  chosen: number[];
  onChange: (chosen: number[]) => void;
}

export function TrendChart({ days, trends, chosen, onChange }: TrendChartProps) {
  const lines = linesOf(days, trends, chosen);
  // Builds a new array and leaves `chosen` untouched, so React sees a change. From [1, 3],
  // pressing 3 gives [1] and pressing 2 gives [1, 3, 2]. The last trend can be switched off too,
  // which gives an empty list.
  const changeAnalyze = (type: number) =>
    onChange(chosen.includes(type) ? chosen.filter((other) => other !== type) : [...chosen, type]);

  // The label reads out each line's name with its values. The chart takes colours as functions;
  // these ignore their arguments, so a line has one colour throughout.
  return (
    <>
      <SVGChart
        type="LineChart"
        aria-label={lines.map(({ label, data }) => `${label} ${data.join('、')}`).join('；')}
        width={windowWidth - 48}
        height={220}
        graphStyle={styles.chart}
        data={{
          labels: labelsOf(days),
          datasets: lines.map(({ color, data }) => ({ data, color: () => color, strokeWidth: 2 })),
        }}
      />
      <View style={styles.switches}>
        {trends.map(({ type, label, color }) => {
          // A checked box takes the colour of its line, so the checkboxes double as the chart's
          // legend.
          const isChecked = chosen.includes(type);
          return (
            <PressView
              key={type}
              bounce={false}
              accessibilityRole="switch"
              aria-checked={isChecked}
              style={styles.switch}
              onPress={() => changeAnalyze(type)}
            >
              <Icon
                name={isChecked ? 'check-box' : 'check-box-empty'}
                size={16}
                color={isChecked ? color : themeMap.$BlackXL}
              />
              <Text style={styles.label}>{label}</Text>
            </PressView>
          );
        })}
      </View>
    </>
  );
}

/**
 * The switches have a width in percent and wrap, so more trends add rows instead of squeezing the
 * labels.
 */
const styles = scaleStyle({
  chart: { marginTop: 32, marginLeft: 4 },
  switches: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 28, paddingBottom: 16 },
  switch: { width: `${cellWidth(3, 100)}%`, flexDirection: 'row', alignItems: 'center', gap: 8, height: 64 },
  label: { fontSize: 24, color: '$BlackM' },
});
