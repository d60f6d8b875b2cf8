import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { SVGChart } from '#/features/publishing';
import type { DataCenterDay } from '#/net/contract/creator';
import { scaleStyle, windowWidth } from '#/theme';
import { Card } from './Card';
import { AGE_COLOR, agesOf, DEFAULT_TRENDS, sexesOf, sharesOf, worksTrends } from './figures';
import { Overview } from './Overview';
import { RangeButton } from './RangeButton';
import { TrendChart } from './TrendChart';
import type { Statistics, StatisticsRange } from './useStatistics';

const CHART_SIZE = { width: windowWidth - 32, height: 220 };

const Heading = ({ children }: { children: string }) => <Text style={styles.heading}>{children}</Text>;

/** The viewers by gender, if known, and by age. */
function Audience({ days }: { days: DataCenterDay[] }) {
  const sexes = sexesOf(days);
  const shares = sharesOf(sexes);
  const ages = agesOf(days);
  const isShowSexData = shares.some(({ total }) => total > 0);
  return (
    <>
      {isShowSexData && (
        <>
          <Heading>性別分布</Heading>
          <SVGChart
            type="PieChart"
            aria-label={shares.map(({ name, percent }) => `${name} ${percent}%`).join('；')}
            {...CHART_SIZE}
            accessor="total"
            hasLegend={false}
            data={sexes}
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
        {...CHART_SIZE}
        data={{
          labels: ages.map(({ label }) => label),
          datasets: [{ data: ages.map(({ total }) => total), colors: ages.map(() => () => AGE_COLOR) }],
        }}
      />
    </>
  );
}

/** Remembers the selected trends for the next visit. */
const lastVisit = { chosen: DEFAULT_TRENDS };

export function WorksAnalyticsTab({ yesterday, dataList, ...range }: Statistics & StatisticsRange) {
  const [chosen, setChosen] = useState(lastVisit.chosen);
  function choose(next: number[]) {
    lastVisit.chosen = next;
    setChosen(next);
  }
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 30 }}>
      <Overview
        yesterday={yesterday}
        columns={[
          {
            caption: '昨日展現量',
            value: yesterday?.BrowseCount,
            showsFanChange: true,
            note: { label: '粉丝展现量', value: yesterday?.FansBrowseCount },
          },
          {
            caption: '昨日閱讀(播放)量',
            value: yesterday?.BrowsingCount,
            note: { label: '粉丝阅读(播放)量', value: yesterday?.FansBrowsingCount },
          },
        ]}
      />
      <Card title="消費分析" action={<RangeButton {...range} />}>
        <Heading>流量趨勢</Heading>
        <TrendChart days={dataList} trends={worksTrends} chosen={chosen} onChange={choose} />
        <Audience days={dataList} />
      </Card>
    </ScrollView>
  );
}

const styles = scaleStyle({
  heading: { margin: 28, marginBottom: 20, fontSize: 28, fontWeight: '500', color: '$BlackS' },
  legend: { alignSelf: 'center', gap: 14, marginTop: 20 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dot: { width: 32, height: 32, borderRadius: 16 },
  share: { fontSize: 24, color: '$BlackM', fontVariant: ['tabular-nums'] },
});
