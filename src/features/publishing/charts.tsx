import dayjs from 'dayjs';
import { Text, View } from 'react-native';
import { BarChart, LineChart, PieChart } from '#/platform/views/charts';
import { Path, Svg } from '#/platform/views/svg';
import { scaleStyle, themeMap } from '#/theme';

type ColorOf = (opacity?: number) => string;

interface Look {
  width: number;
  height: number;
  chartConfig?: {
    /** Of axes and labels, at the opacity that the chart asks for. */
    color?: ColorOf;
    fontSize?: number;
    /** Width of a bar against the room that it has. */
    barPercentage?: number;
  };
  /** Follows the numbers of the value axis, such as "%". */
  yAxisSuffix?: string;
}

export type ChartSettings = Look &
  (
    | { type: 'LineChart'; data: { labels: readonly string[]; datasets: readonly Series[] } }
    | { type: 'BarChart'; data: { labels: readonly string[]; datasets: readonly Bars[] } }
    | {
        type: 'PieChart';
        data: readonly Slice[];
        accessor: string;
        hasLegend?: boolean;
      }
    | { type: 'ProgressChart'; data: { data: readonly number[]; colors?: readonly string[] } }
    | {
        type: 'ContributionGraph';
        data: readonly { date: string; count: number }[];
        endDate?: string;
        numDays?: number;
      }
  );

interface Series {
  data: readonly number[];
  color?: ColorOf;
  strokeWidth?: number;
}

interface Bars {
  data: readonly number[];
  /** One for each bar. */
  colors?: readonly ColorOf[];
}

interface Slice {
  name: string;
  color: string;
  /** `accessor` names the one that is drawn. */
  [value: string]: string | number;
}

type SettingsOf<Type extends ChartSettings['type']> = Extract<ChartSettings, { type: Type }>;

const AXIS_WIDTH = 40;
/** Of a full date. */
const LABEL_WIDTH = 60;
const wide = { width: LABEL_WIDTH, maxWidth: LABEL_WIDTH };
const SECTIONS = 4;
const grey: ColorOf = (opacity = 1) => `rgba(110, 110, 110, ${opacity})`;

/** The top of the value axis: a round number above all values, so that its steps are whole numbers. */
function axisTop(values: readonly number[]) {
  const step = Math.max(...values, 1) / SECTIONS;
  const magnitude = 10 ** Math.floor(Math.log10(step));
  const round = [1, 2, 2.5, 5, 10].find((factor) => factor * magnitude >= step) ?? 10;
  return SECTIONS * Math.max(round * magnitude, 1);
}

const labelStyle = ({ chartConfig: { color = grey, fontSize = 10 } = {} }: Look) =>
  ({ color: color(), fontSize, textAlign: 'center' }) as const;

/** What lines and bars have in common. */
function axes(look: Look, values: readonly number[]) {
  const { width, height, chartConfig: { color = grey } = {}, yAxisSuffix } = look;
  return {
    width: width - AXIS_WIDTH,
    height: height - 40,
    maxValue: axisTop(values),
    noOfSections: SECTIONS,
    yAxisLabelWidth: AXIS_WIDTH,
    yAxisTextStyle: { ...labelStyle(look), textAlign: 'auto' },
    yAxisLabelSuffix: yAxisSuffix,
    // Columns without height would read "4.0".
    formatYLabel: (label: string) => String(Number(label)),
    xAxisLabelTextStyle: labelStyle(look),
    yAxisThickness: 0,
    xAxisColor: color(0.3),
    rulesColor: color(0.15),
    disableScroll: true,
  } as const;
}

function Lines({ data: { labels, datasets }, ...look }: SettingsOf<'LineChart'>) {
  const margin = 18;
  const spacing = (look.width - AXIS_WIDTH - 2 * margin) / Math.max(labels.length - 1, 1);
  return (
    <LineChart
      {...axes(
        look,
        datasets.flatMap(({ data }) => data),
      )}
      dataSet={datasets.map(({ data, color, strokeWidth = 2 }) => ({
        data: data.map((value) => ({ value })),
        color: color?.() ?? themeMap.$Primary,
        thickness: strokeWidth,
        hideDataPoints: true,
      }))}
      xAxisLabelTexts={[...labels]}
      xAxisLabelsAtBottom
      // Of many days only some have a label, which may reach over its neighbours' room.
      xAxisLabelTextStyle={{ ...labelStyle(look), ...wide, marginLeft: (spacing - LABEL_WIDTH) / 2 }}
      spacing={spacing}
      initialSpacing={margin}
      endSpacing={0}
    />
  );
}

function Columns({ data: { labels, datasets }, ...look }: SettingsOf<'BarChart'>) {
  const { data = [], colors = [] } = datasets[0] ?? {};
  const room = (look.width - AXIS_WIDTH) / Math.max(data.length, 1);
  const barWidth = room * (look.chartConfig?.barPercentage ?? 0.5);
  return (
    <BarChart
      {...axes(look, data)}
      data={data.map((value, index) => ({
        value,
        label: labels[index],
        frontColor: colors[index]?.() ?? themeMap.$Primary,
      }))}
      barWidth={barWidth}
      spacing={room - barWidth}
      initialSpacing={0}
      endSpacing={0}
      showValuesAsTopLabel
      topLabelTextStyle={{ color: grey(), fontSize: 10 }}
    />
  );
}

function Pie({ data, accessor, hasLegend = true, height, width }: SettingsOf<'PieChart'>) {
  return (
    <View style={[styles.pie, { width }]}>
      <PieChart
        data={data.map((slice) => ({ value: Number(slice[accessor]), color: slice.color }))}
        radius={height / 2 - 10}
      />
      {hasLegend && (
        <View style={styles.legend}>
          {data.map(({ name, color }) => (
            <View key={name} style={styles.entry}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/** A ring for each share between 0 and 1, the first one outermost. */
function Rings({ data: { data, colors = [] }, width, height }: SettingsOf<'ProgressChart'>) {
  const stroke = 14;
  const circle = (radius: number) =>
    `M${width / 2} ${height / 2 - radius}a${radius} ${radius} 0 1 1 0 ${2 * radius}a${radius} ${radius} 0 1 1 0 ${-2 * radius}`;
  return (
    <Svg width={width} height={height} fill="none" strokeWidth={stroke} strokeLinecap="round">
      {data.map((share, index) => {
        const radius = height / 2 - stroke - index * (stroke + 6);
        const color = colors[index] ?? themeMap.$Primary;
        const length = 2 * Math.PI * radius;
        return [
          <Path key={`${index} track`} d={circle(radius)} stroke={color} strokeOpacity={0.2} />,
          <Path key={index} d={circle(radius)} stroke={color} strokeDasharray={[share * length, length]} />,
        ];
      })}
    </Svg>
  );
}

/** A square for each day, a column for each week; the fuller the colour, the more happened. */
function Days({ data, endDate = '2022-05-01', numDays = 105, width, height }: SettingsOf<'ContributionGraph'>) {
  const counts = new Map(data.map(({ date, count }) => [date, count]));
  const most = Math.max(...counts.values(), 1);
  const room = Math.min(width / Math.ceil(numDays / 7), height / 7);
  return (
    <View style={{ height: room * 7, flexWrap: 'wrap' }}>
      {Array.from({ length: numDays }, (_, index) => {
        const date = dayjs(endDate)
          .subtract(numDays - 1 - index, 'day')
          .format('YYYY-MM-DD');
        const opacity = 0.1 + (0.9 * (counts.get(date) ?? 0)) / most;
        const size = room - 3;
        return (
          <View
            key={date}
            style={{
              width: size,
              height: size,
              margin: 1.5,
              borderRadius: 3,
              opacity,
              backgroundColor: themeMap.$Primary,
            }}
          />
        );
      })}
    </View>
  );
}

export default function Chart(settings: ChartSettings) {
  switch (settings.type) {
    case 'LineChart':
      return <Lines {...settings} />;
    case 'BarChart':
      return <Columns {...settings} />;
    case 'PieChart':
      return <Pie {...settings} />;
    case 'ProgressChart':
      return <Rings {...settings} />;
    case 'ContributionGraph':
      return <Days {...settings} />;
  }
}

const styles = scaleStyle({
  pie: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 40 },
  legend: { gap: 16 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dot: { width: 20, height: 20, borderRadius: 10 },
  name: { fontSize: 24, color: '$BlackM' },
});
