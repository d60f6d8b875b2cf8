import { lazy, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Loading } from '#/components';
import type { ChartSettings } from './charts';

type SVGChartProps = ChartSettings & {
  /** The figures in words, for those who cannot see them. */
  'aria-label'?: string;
  graphStyle?: StyleProp<ViewStyle>;
};

const Chart = lazy(() => import('./charts'));

/** A chart of one of several kinds; the code that draws it comes when the first one is shown. */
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
