import { View } from 'react-native';
import { FlatList, Hairline, PageView } from '#/components';
import { getOrlvaneWithdraw } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { useInfinityList } from '#/utils/loading/requests';
import { scaleStyle } from '#/utils/theme';
import { WithdrawalItem } from './WithdrawalItem';

export default function OrlvaneWithdrawRecordScreen() {
  const withdrawals = useInfinityList(
    async ({ query: { pageNo, pageSize } }) =>
      expectSuccess(await getOrlvaneWithdraw({ body: { Offset: pageNo, Limit: pageSize } })).List,
    { keyOf: () => undefined },
  );
  return (
    <PageView title="提現記錄">
      <View style={styles.panel}>
        <FlatList
          ItemSeparatorComponent={Hairline}
          {...withdrawals.listProps}
          renderItem={({ item }) => <WithdrawalItem withdrawal={item} />}
        />
      </View>
    </PageView>
  );
}

const styles = scaleStyle({
  panel: {
    flex: 1,
    margin: 24,
    marginBottom: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '$White',
    overflow: 'hidden',
  },
});
