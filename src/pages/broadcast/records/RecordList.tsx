import { FlatList } from '#/components';
import type { LiveKind } from '#/net/contract/liveRooms';
import { getLive } from '#/net/endpoints/live';
import { useInfinityList } from '#/loading';
import { LiveRecordCard } from './LiveRecordCard';

export function RecordList({ kind }: { kind: LiveKind }) {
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
