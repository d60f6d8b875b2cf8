import { Text, View } from 'react-native';
import { BillItem, BillPanel, Button, ListAccountDetail } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { amountText } from '#/utils/figures/money';
import { TO_ADDRESS, TO_CARD } from '../balanceWithdrawal/rules';
import { inDollars } from '../moneyText';
import { BALANCE, GOLD_COINS, HASH_RATE, INCOME, POINTS } from './assets';
import { Filters } from './Filters';
import { useAsset } from './useAsset';

/** The buttons for an asset. Withdrawals are disabled until the balance has loaded. */
function AssetActions({ type, isLoaded }: { type: number; isLoaded: boolean }) {
  const navigation = useStackNavigation();
  const actions: Record<number, [title: string, open: () => void][]> = {
    [BALANCE]: [
      ['銀行卡提現', () => navigation.navigate('BankCardWithdrawal', { kind: TO_CARD })],
      ['錢包地址提現', () => navigation.navigate('BankCardWithdrawal', { kind: TO_ADDRESS })],
    ],
    [GOLD_COINS]: [['充值金幣', () => navigation.navigate('purchaseHoney')]],
    [HASH_RATE]: [['去做任務', () => navigation.navigate('task')]],
    [POINTS]: [['兌換', () => navigation.navigate('IntegrationToMIRELCOIN')]],
  };
  return (
    <View style={styles.row}>
      {actions[type]?.map(([title, open]) => (
        <Button
          key={title}
          title={title}
          disable={type === BALANCE && !isLoaded}
          style={styles.button}
          textStyle={styles.text}
          onPress={open}
        />
      ))}
    </View>
  );
}

interface AssetBillsProps {
  type: number;
  /** The asset's name, which is also the unit of its transactions; money has a currency instead. */
  name?: string;
}

function signOf(billType: number, amount: number) {
  if (billType === INCOME) return '+';
  // Zero has none, and a negative amount brings its own.
  return amount > 0 ? '-' : '';
}

/** The balance of one asset, such as points, with its actions and transactions. */
export function AssetBills({ type, name = '' }: AssetBillsProps) {
  const { totals, bills, refresh, ...filters } = useAsset(type);
  const isMoney = type === BALANCE;
  const format = isMoney ? inDollars : amountText;
  const currency = isMoney ? 'HK$' : '';

  const header = (
    <View style={styles.header}>
      <Text style={styles.line}>
        {`當前${name}：`}
        <Text style={styles.total}>{format(totals?.total)}</Text>
        {` ${currency}`}
      </Text>
      <Text style={styles.line}>{`今日所得：${format(totals?.today)} ${currency}`}</Text>
      <Text style={styles.line}>{`昨日所得：${format(totals?.yesterday)} ${currency}`}</Text>
      <AssetActions type={type} isLoaded={totals !== undefined} />
    </View>
  );
  return (
    <>
      <Filters {...filters} />
      <BillPanel>
        <ListAccountDetail
          {...bills.listProps}
          keepsPlace
          onRefresh={refresh}
          ListHeaderComponent={header}
          renderItem={({ item: { Remark, CreatedAt, Type, Amount } }) => (
            <BillItem
              title={Remark}
              time={CreatedAt}
              amount={`${signOf(Type, Amount)}${format(Amount)} ${currency || name}`}
            />
          )}
        />
      </BillPanel>
    </>
  );
}

const styles = scaleStyle({
  header: { gap: 16, padding: 28, borderBottomWidth: 12, borderBottomColor: '$PageBg' },
  line: { fontSize: 28, color: '$BlackM' },
  total: { fontSize: 44, fontWeight: '600', color: '$Primary' },
  row: { flexDirection: 'row', gap: 20, marginTop: 8 },
  button: { minWidth: 140, height: 64, paddingHorizontal: 28, borderRadius: 32 },
  text: { fontSize: 26 },
});
