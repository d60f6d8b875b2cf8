/*
 * Loads the creator's statistics once and shows them in two tabs that share the same data and date
 * range. Changing the range in one tab therefore affects the other as well. Until there is a
 * value, the page shows the state of the request instead of the tabs.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { PageView, statusOf, TabPager } from '#/components';
import { Card } from './analytics/Card';
import { DataAssistantTabBar } from './analytics/DataAssistantTabBar';
import { DEFAULT_TRENDS, fansTrends, netFansOf } from './analytics/figures';
import { Overview } from './analytics/Overview';
import { RangeButton } from './analytics/RangeButton';
import { TrendChart } from './analytics/TrendChart';
import { type Statistics, type StatisticsRange, useStatistics } from './analytics/useStatistics';
import { WorksAnalyticsTab } from './analytics/WorksAnalyticsTab';

/**
 * `range` collects all props except the two named ones, and `RangeButton` receives them as they
 * are.
 */
function FansAnalyticsTab({ yesterday, dataList, ...range }: Statistics & StatisticsRange) {
  // Holds the types of the selected trends. It lives in this tab, so a selection here does not
  // touch the works tab.
  const [chosen, setChosen] = useState(DEFAULT_TRENDS);
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 30 }}>
      <Overview
        yesterday={yesterday}
        columns={[
          { caption: '昨日凈增粉絲數', value: netFansOf(yesterday), showsFanChange: true },
          { caption: '昨日總粉絲數', value: yesterday?.AllFansCount },
        ]}
      />
      <Card title="流量趨勢" action={<RangeButton {...range} />}>
        <TrendChart days={dataList} trends={fansTrends} chosen={chosen} onChange={setChosen} />
      </Card>
    </ScrollView>
  );
}

/** The creator's statistics: one tab for works, one for fans. */
export default function DataAssistantScreen() {
  const { statistics, range, record } = useStatistics();
  // This early return has to stay below the hook. The page keeps its standard header here, because
  // the tab bar with its own back button is not drawn yet.
  if (!record.value) return <PageView statusObj={statusOf(record)} />;
  return (
    <PageView headerHide style={{ backgroundColor: '#F1F1F1' }}>
      <TabPager
        renderBar={(state) => <DataAssistantTabBar {...state} />}
        tabs={[
          { title: '作品', page: <WorksAnalyticsTab {...statistics} {...range} /> },
          { title: '粉絲', page: <FansAnalyticsTab {...statistics} {...range} /> },
        ]}
      />
    </PageView>
  );
}
