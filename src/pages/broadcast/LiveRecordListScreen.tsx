import { HeaderTabs, PageView, TabPager } from '#/components';
import { KINDS } from './lives';
import { RecordList } from './records/RecordList';

const tabs = KINDS.map(({ kind, label }) => ({ title: label, page: <RecordList kind={kind} /> }));

export default function LiveRecordListScreen() {
  return (
    <PageView headerHide reachesEdge={false}>
      <TabPager loadsAll tabs={tabs} renderBar={(bar) => <HeaderTabs {...bar} />} />
    </PageView>
  );
}
