import { useState } from 'react';
import { View } from 'react-native';
import { Alert, FlatList, HeaderBarButton, PageView, Toast } from '#/components';
import { getUserBankList } from '#/features/payment';
import { useInfinityList } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { WalletBankCard } from '#/net/contract/wallet';
import { handleDeleteBank } from '#/net/endpoints/wallet';
import { withLookup } from '#/net/withLookup';
import { useAppDispatch } from '#/store/store';
import { scalePx } from '#/theme';
import { quietly } from '#/utils/notices';
import { bankLogos } from '../banks/bankLogos';
import { loadCards } from '../targets';
import { CardTile } from './CardTile';
import { CreateBankCard } from './CreateBankCard';

/** The user's bank cards for withdrawals. The withdrawal form opens this screen to select one. */
export default function BankCardBindProScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { isSelect, onSelect, onDelete } = useParams('BankCardBindPro') ?? {};
  const [isAdding, setAdding] = useState(false);
  const cards = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const { Data, TotalCount } = await getUserBankList({ Offset: pageNo, Limit: pageSize, dispatch });
      return { rows: Data, total: TotalCount };
    },
    { keyOf: ({ ID }) => ID },
  );

  function choose(card: WalletBankCard) {
    onSelect?.({ ...card, icon: bankLogos[card.BankCode] });
    navigation.goBack();
  }
  const askToRemove = ({ ID, BankName }: WalletBankCard) =>
    Alert.alert('溫馨提示', `确定要删除【${BankName}】这张卡吗？`, [
      { text: '取消', style: 'cancel' },
      {
        text: '確定',
        async onPress() {
          const request = () => handleDeleteBank({ body: { ID }, showError: false });
          const look = async () => (await loadCards()).every((card) => card.ID !== ID);
          const done = await Toast.showLoadingWhile(() =>
            attempt(() => withLookup(request, look), '刪除失敗，請稍後再試'),
          );
          if (done) {
            Toast.showSuccess('刪除成功');
            cards.removeRows((card) => card.ID === ID);
            onDelete?.(ID);
          }
          cards.reload();
        },
      },
    ]);

  return (
    <PageView headerObj={{ rightComponent: <HeaderBarButton text="添加銀行卡" onPress={() => setAdding(true)} /> }}>
      <FlatList
        {...cards.listProps}
        ListHeaderComponent={<View style={{ height: scalePx(24) }} />}
        renderItem={({ item }) => (
          <CardTile
            card={item}
            onSelect={isSelect ? () => choose(item) : undefined}
            onDelete={() => askToRemove(item)}
          />
        )}
      />
      <CreateBankCard visible={isAdding} onClose={() => setAdding(false)} reload={() => void quietly(cards.reload)} />
    </PageView>
  );
}
