import { useIsFocused } from '@react-navigation/native';
import { FlatList, PageView, statusUntil } from '#/components';
import { getBeeFans, getBeeStat } from '#/net/endpoints/tasks';
import { expectSuccess } from '#/net/returnCodes';
import { useHaveArrived, useInfinityList, useRequest } from '#/loading';
import { ItemCell } from './ItemCell';
import { TeamHeader } from './TeamHeader';

/** The people whom the user has invited, with their statistics. Both are reloaded on every focus. */
export default function Team() {
  const enabled = useIsFocused();
  const stat = useRequest(async () => expectSuccess(await getBeeStat({ body: {} })).Data ?? {}, { enabled });
  const fans = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const { Data, TotalCount } = expectSuccess(await getBeeFans({ body: { Limit: pageSize, Offset: pageNo } }));
      return { rows: Data, total: TotalCount };
    },
    { enabled, pageSize: 20, keyOf: ({ ID }) => ID },
  );
  const hasArrived = useHaveArrived([stat, fans]);
  const andStat = (load: () => unknown) => () => {
    stat.reload();
    load();
  };

  return (
    <PageView isWhite statusObj={statusUntil(hasArrived)}>
      <FlatList
        {...fans.listProps}
        keepsPlace
        onRefresh={andStat(fans.refresh)}
        onRetry={andStat(fans.retry)}
        ListHeaderComponent={<TeamHeader stat={stat.value} />}
        ListEmptyComponent={null}
        endsWhenEmpty
        renderItem={({ item }) => <ItemCell fan={item} />}
      />
    </PageView>
  );
}
