import { FlatList, HeaderTabs, PageView, TabPager } from '#/components';
import type { LiveKind } from '#/net/contract/liveRooms';
import { getLive } from '#/net/endpoints/live';
import { useInfinityList } from '#/loading';
import { KINDS } from './lives';
import { LiveRecordCard } from './records/LiveRecordCard';

function RecordList({ kind }: { kind: LiveKind }) {
  const records = useInfinityList(
    async ({ query }) => {
      const { data = [], count = 0 } = await getLive({ query: { ...query, kind } });
      return { rows: data, total: count };
    },
    { keyOf: ({ id }) => id },
  );
  function showDeleted(id: number) {
    records.removeRows((live) => live.id === id);
    void records.refresh();
  }
  return (
    <FlatList
      {...records.listProps}
      renderItem={({ item }) => <LiveRecordCard item={item} kind={kind} handleRefresh={() => showDeleted(item.id)} />}
    />
  );
}

const tabs = KINDS.map(({ kind, label }) => ({ title: label, page: <RecordList kind={kind} /> }));

export default function LiveRecordListScreen() {
  return (
    <PageView headerHide reachesEdge={false}>
      <TabPager loadsAll tabs={tabs} renderBar={(bar) => <HeaderTabs {...bar} />} />
    </PageView>
  );
}
