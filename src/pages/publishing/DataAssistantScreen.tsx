import { LOAD_FAILED, PageView, TabPager } from '#/components';
import { DataAssistantTabBar } from './analytics/DataAssistantTabBar';
import { FansAnalyticsTab } from './analytics/FansAnalyticsTab';
import { useStatistics } from './analytics/useStatistics';
import { WorksAnalyticsTab } from './analytics/WorksAnalyticsTab';

/** The creator's statistics: one tab for works, one for fans. */
export default function DataAssistantScreen() {
  const { statistics, range, hasFailed, reload } = useStatistics();
  if (hasFailed) return <PageView statusObj={{ ...LOAD_FAILED, onPress: reload }} />;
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
