import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Alert, FlatList, HeaderBarButton, PageView, PressView, Toast } from '#/components';
import { getUserWalletAddressList } from '#/features/payment';
import { useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { WalletAddress } from '#/net/contract/wallet';
import { handleDeleteWalletAddress } from '#/net/endpoints/wallet';
import { withLookup } from '#/net/withLookup';
import { useAppDispatch } from '#/store/store';
import { scaleStyle } from '#/theme';
import { quietly } from '#/utils/notices';
import { loadAddresses } from '../targets';
import { AddressEditModal } from './AddressEditModal';

/** The user's withdrawal addresses. Pressing one selects it for the withdrawal form, or else asks to delete it. */
export default function WalletMaxAddressScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { isSelect, onSelect, onDelete } = useParams('walletMaxAddress') ?? {};
  const [isAdding, setAdding] = useState(false);
  const addresses = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const { Data, TotalCount } = await getUserWalletAddressList({ Offset: pageNo, Limit: pageSize, dispatch });
      return { rows: Data, total: TotalCount };
    },
    { pageSize: 20, keyOf: ({ ID }) => ID },
  );

  function choose(address: WalletAddress) {
    onSelect?.(address);
    navigation.goBack();
  }
  const askToRemove = ({ ID }: WalletAddress) =>
    Alert.alert('溫馨提示', '确定要删除当前的钱包地址吗？', [
      { text: '取消', style: 'cancel' },
      {
        text: '確定',
        async onPress() {
          const request = () => handleDeleteWalletAddress({ body: { ID }, showError: false });
          const isDeleted = async () => (await loadAddresses()).every((address) => address.ID !== ID);
          const done = await Toast.showLoadingWhile(() =>
            attempt(() => withLookup(request, isDeleted), '刪除失敗，請稍後再試'),
          );
          if (done) {
            addresses.removeRows((address) => address.ID === ID);
            onDelete?.(ID);
          }
          // Also after a failure, as the address may be gone all the same.
          addresses.reload();
        },
      },
    ]);

  return (
    <PageView headerObj={{ rightComponent: <HeaderBarButton text="新增地址" onPress={() => setAdding(true)} /> }}>
      <FlatList
        {...addresses.listProps}
        renderItem={({ item }) => (
          <PressView bounce={false} style={styles.row} onPress={() => (isSelect ? choose(item) : askToRemove(item))}>
            <View style={styles.texts}>
              <Text style={styles.address}>{item.Address}</Text>
              <Text style={styles.time}>{item.CreatedAt}</Text>
            </View>
            <Text numberOfLines={3} style={styles.chain}>
              {item.Chain}
            </Text>
          </PressView>
        )}
      />
      <AddressEditModal
        visible={isAdding}
        onClose={() => setAdding(false)}
        reload={() => void quietly(addresses.reload)}
      />
    </PageView>
  );
}

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    padding: 28,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
    backgroundColor: '$White',
  },
  texts: { flex: 3, gap: 10 },
  address: { fontSize: 28, color: '$BlackS' },
  time: { fontSize: 22, color: '$BlackL' },
  chain: { flex: 2, fontSize: 26, fontWeight: '600', textAlign: 'right', color: '$BlackS' },
});
