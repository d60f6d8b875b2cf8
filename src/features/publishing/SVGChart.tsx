import { lazy, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Loading } from '#/components';
import type { ChartSettings } from './charts';

type SVGChartProps = ChartSettings & {
  /** The chart's data in words, for screen readers. */
  'aria-label'?: string;
  graphStyle?: StyleProp<ViewStyle>;
};

const Chart = lazy(() => import('./charts'));

/** A chart of the given type; the code for charts is loaded when the first one is shown. */
export function SVGChart({ graphStyle, 'aria-label': label, ...chart }: SVGChartProps) {
  return (
    <View
      accessible
      role="img"
      aria-label={label}
      style={[{ width: chart.width, minHeight: chart.height }, graphStyle]}
    >
      <Suspense fallback={<Loading />}>
        <Chart {...chart} />
      </Suspense>
    </View>
  );
}
