/*
 * Shows yesterday's fan figures above a chart of the fan trends, whose date range is changed from
 * the card's title row.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Card } from './Card';
import { fansTrends, FIRST_TRENDS, netFansOf } from './figures';
import { Overview } from './Overview';
import { RangeButton } from './RangeButton';
import { TrendChart } from './TrendChart';
import type { Statistics, StatisticsRange } from './useStatistics';

/**
 * The props that remain after `yesterday` and `dataList` go to `RangeButton` unchanged.
 */
export function FansAnalyticsTab({ yesterday, dataList, ...range }: Statistics & StatisticsRange) {
  // The tab owns the selection; the chart reads it and sends back a new array on each change.
  const [chosen, setChosen] = useState(FIRST_TRENDS);
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 30 }}>
      <Overview
        yesterday={yesterday}
        columns={[
          { caption: '昨日凈增粉絲數', value: netFansOf(yesterday), hasBadge: true },
          { caption: '昨日總粉絲數', value: yesterday?.AllFansCount },
        ]}
      />
      <Card title="流量趨勢" action={<RangeButton {...range} />}>
        <TrendChart days={dataList} trends={fansTrends} chosen={chosen} onChange={setChosen} />
      </Card>
    </ScrollView>
  );
}
