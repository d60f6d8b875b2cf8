import { PageView, statusOf, TabPager } from '#/components';
import { DataAssistantTabBar } from './analytics/DataAssistantTabBar';
import { FansAnalyticsTab } from './analytics/FansAnalyticsTab';
import { useStatistics } from './analytics/useStatistics';
import { WorksAnalyticsTab } from './analytics/WorksAnalyticsTab';

/** The creator's statistics: one tab for works, one for fans. */
export default function DataAssistantScreen() {
  const { statistics, range, record } = useStatistics();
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
