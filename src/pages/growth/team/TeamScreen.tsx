import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, FlatList, PageView, statusUntil } from '#/components';
import { useHaveArrived, useInfinityList, useRequest } from '#/loading';
import type { BeeFan } from '#/net/contract/tasks';
import { getBeeFans, getBeeStat } from '#/net/endpoints/tasks';
import { expectSuccess } from '#/net/returnCodes';
import { moderateScale, themeMap } from '#/theme';
import { TeamHeader } from './TeamHeader';

const ItemCell = ({ fan: { Portrait, NickName, CreateAt } }: { fan: BeeFan }) => (
  <View style={styles.row}>
    <Avatar src={Portrait} size={moderateScale(40)} keepsBackground />
    <View style={styles.words}>
      <Text numberOfLines={1} style={styles.name}>
        {NickName}
      </Text>
      <Text numberOfLines={1} style={styles.time}>
        {CreateAt}
      </Text>
    </View>
  </View>
);

/** The people whom the user has invited, with their statistics. Both are reloaded on every focus. */
export default function Team() {
  const isFocused = useIsFocused();
  const stat = useRequest(async () => expectSuccess(await getBeeStat({ body: {} })).Data ?? {}, { enabled: isFocused });
  const fans = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const { Data, TotalCount } = expectSuccess(await getBeeFans({ body: { Limit: pageSize, Offset: pageNo } }));
      return { rows: Data, total: TotalCount };
    },
    { enabled: isFocused, pageSize: 20, keyOf: ({ ID }) => ID },
  );
  const hasArrived = useHaveArrived([stat, fans]);
  function loadWithStat(loadFans: () => unknown) {
    stat.refresh();
    loadFans();
  }

  return (
    <PageView isWhite statusObj={statusUntil(hasArrived)}>
      <FlatList
        {...fans.listProps}
        keepsPlace
        onRefresh={() => loadWithStat(fans.refresh)}
        onRetry={() => loadWithStat(fans.retry)}
        ListHeaderComponent={<TeamHeader stat={stat.value} />}
        ListEmptyComponent={null}
        endsWhenEmpty
        renderItem={({ item }) => <ItemCell fan={item} />}
      />
    </PageView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(12),
    paddingHorizontal: moderateScale(15),
    paddingVertical: moderateScale(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  words: { flex: 1, gap: moderateScale(4) },
  name: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  time: { fontSize: moderateScale(12), color: themeMap.$BlackL },
});
