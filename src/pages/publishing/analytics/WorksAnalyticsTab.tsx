import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Card, Heading } from './Card';
import { Audience } from './Audience';
import { FIRST_TRENDS, worksTrends } from './figures';
import { Overview } from './Overview';
import { RangeButton } from './RangeButton';
import { TrendChart } from './TrendChart';
import type { Statistics, StatisticsRange } from './useStatistics';

/** Remembers the selected trends for the next visit. */
const lastVisit = { chosen: FIRST_TRENDS };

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
            hasBadge: true,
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
