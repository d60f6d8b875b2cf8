import { BarChart, ContributionGraph, LineChart, PieChart, ProgressChart } from '#/platform/views/charts';
import { themeMap } from '#/theme';
import { axisOf } from './chartAxis';

type ColorOf = (opacity?: number) => string;

export type ChartSettings = { width: number; height: number } & (
  | { type: 'LineChart'; data: { labels: string[]; datasets: { data: number[]; color?: ColorOf }[] } }
  | { type: 'BarChart'; data: { labels: string[]; datasets: { data: number[]; colors?: ColorOf[] }[] } }
  | {
      type: 'PieChart';
      data: { name: string; color: string; [value: string]: string | number }[];
      /** Key of the value to draw. */
      accessor: string;
      hasLegend?: boolean;
    }
  | { type: 'ProgressChart'; data: { labels?: string[]; data: number[]; colors?: string[] } }
  | { type: 'ContributionGraph'; data: { date: string; count: number }[]; endDate?: Date; numDays?: number }
);

const grey: ColorOf = (opacity = 1) => `rgba(110, 110, 110, ${opacity})`;

const chartConfig = {
  backgroundGradientFromOpacity: 0,
  backgroundGradientToOpacity: 0,
  color: grey,
  decimalPlaces: 0,
  propsForLabels: { fontSize: 10 },
  barPercentage: 0.5,
};

const primary: ColorOf = () => themeMap.$Primary;

/** Width of the axis with its numbers. The lines behind bars begin there; by default they begin at the left edge. */
const AXIS_WIDTH = 64;
const barConfig = { ...chartConfig, propsForBackgroundLines: { x1: AXIS_WIDTH } };

export default function Chart(chart: ChartSettings) {
  switch (chart.type) {
    case 'LineChart': {
      const { labels, datasets } = chart.data;
      const { bottom, top, segments } = axisOf(datasets.flatMap(({ data }) => data));
      // The chart library derives the axis from the data, so an invisible line adds round minimum and maximum values.
      const ends = { data: [bottom, top], color: () => 'transparent' };
      return (
        <LineChart
          {...chart}
          chartConfig={chartConfig}
          data={{ labels, datasets: [...datasets, ends] }}
          segments={segments}
          withDots={false}
          withShadow={false}
          withVerticalLines={false}
          // Widens the drawing for the last date, which is centred below the end of the line.
          style={{ marginRight: -12 }}
        />
      );
    }
    case 'BarChart': {
      const { labels, datasets } = chart.data;
      const { top, segments } = axisOf(datasets.flatMap(({ data }) => data));
      const bars = datasets.map(({ data, colors }) => ({ data, colors: colors ?? data.map(() => primary) }));
      return (
        <BarChart
          {...chart}
          fromZero
          fromNumber={top}
          chartConfig={barConfig}
          data={{ labels, datasets: bars }}
          segments={segments}
          yAxisLabel=""
          yAxisSuffix=""
          flatColor
          withCustomBarColorFromData
          showBarTops={false}
          showValuesOnTopOfBars
        />
      );
    }
    case 'PieChart': {
      const { hasLegend = true, width, data } = chart;
      const legend = { legendFontColor: themeMap.$BlackM, legendFontSize: 12 };
      return (
        <PieChart
          {...chart}
          chartConfig={chartConfig}
          data={data.map((slice) => ({ ...legend, ...slice }))}
          backgroundColor="transparent"
          // Without a legend, the pie chart is centred.
          paddingLeft={String(hasLegend ? 0 : width / 4)}
        />
      );
    }
    case 'ProgressChart':
      return <ProgressChart {...chart} chartConfig={chartConfig} withCustomBarColorFromData={!!chart.data.colors} />;
    case 'ContributionGraph':
      return (
        <ContributionGraph
          // The default period; `chart` may contain another one.
          endDate={new Date('2022-05-01')}
          numDays={105}
          tooltipDataAttrs={() => ({})}
          {...chart}
          chartConfig={chartConfig}
          values={chart.data}
        />
      );
  }
}
