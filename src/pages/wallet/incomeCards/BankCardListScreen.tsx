import { ScrollView, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Alert,
  Icon,
  LinearGradient,
  LoadMoreView,
  PageView,
  PressView,
  statusOf,
  SwipeRow,
  Toast,
} from '#/components';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { ShopBankCard } from '#/net/contract/orders';
import { deleteBankCard, getBankCardsList } from '#/net/endpoints/bankCards';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { tailOf } from '#/utils/figures/bankCard';

interface BankCardRowProps {
  card: ShopBankCard;
  onPress?: () => void;
  onUnbind: () => void;
}

/** A bank card; swiping it to the left reveals the button that removes it. */
const BankCardRow = ({ card: { bankName, cardId }, onPress, onUnbind }: BankCardRowProps) => (
  <SwipeRow actionWidth={scalePx(130)} actions={[{ text: '解綁', color: themeMap.$Primary, onPress: onUnbind }]}>
    {(accessibility) => (
      <PressView
        {...accessibility}
        disable={!onPress}
        accessibilityRole={onPress ? 'button' : 'none'}
        style={styles.face}
        onPress={onPress}
      >
        <LinearGradient colors={['#F7776B', '#DF3B4A']} style={styles.card}>
          <Text numberOfLines={1} style={styles.bank}>
            {bankName}
          </Text>
          <Text style={styles.kind}>儲蓄卡</Text>
          <Text numberOfLines={1} style={styles.number}>
            {`****  ****  ****  ${tailOf(cardId)}`}
          </Text>
        </LinearGradient>
      </PressView>
    )}
  </SwipeRow>
);

/** The bank cards for paying out live income. `onChange` turns the list into a selection. */
export default function BankCardListScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { onChange, onDelete } = useParams('bankCardList') ?? {};
  const cards = useRequest(getBankCardsList);

  function choose(card: ShopBankCard) {
    onChange?.(card);
    navigation.goBack();
  }

  async function unbind({ id }: ShopBankCard) {
    const request = () => deleteBankCard({ params: { id }, showError: false });
    const done = await Toast.showLoadingWhile(() => attempt(request, '未能確認是否已解綁'));
    if (done) {
      cards.update((all) => all.filter((card) => card.id !== id));
      onDelete?.(id);
      Toast.showSuccess('解綁成功');
    }
    // After a failure, too, as only the answer may have been lost.
    cards.reload();
  }

  const askToUnbind = (card: ShopBankCard) =>
    Alert.alert('提示', '確認解綁嗎？', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: () => unbind(card) },
    ]);

  return (
    <PageView reachesEdge statusObj={statusOf(cards)}>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + scalePx(30) }]}>
        {cards.value?.map((card) => (
          <BankCardRow
            key={card.id}
            card={card}
            onPress={onChange && (() => choose(card))}
            onUnbind={() => askToUnbind(card)}
          />
        ))}
        {cards.hasFailed && <LoadMoreView onRetry={cards.refresh} />}
        <PressView style={styles.add} onPress={() => navigation.push('bankCardBind', { refresh: cards.reload })}>
          <Icon name="plus" size={scalePx(40)} color={themeMap.$BlackM} />
          <Text style={styles.addText}>添加銀行卡</Text>
        </PressView>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 24, paddingTop: 24 },
  add: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    marginHorizontal: 24,
    borderRadius: 20,
    backgroundColor: '$White',
  },
  addText: { fontSize: 30, color: '$BlackM' },
  face: { paddingHorizontal: 24 },
  card: { height: 240, justifyContent: 'center', paddingHorizontal: 40, borderRadius: 20 },
  bank: { fontSize: 34, fontWeight: 'bold', color: '$White' },
  kind: { marginTop: 8, fontSize: 24, color: 'rgba(255, 255, 255, 0.8)' },
  number: { marginTop: 32, fontSize: 36, letterSpacing: 1, color: '$White' },
});
