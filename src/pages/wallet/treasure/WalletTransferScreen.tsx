import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  Alert,
  HeaderBarButton,
  Icon,
  PageView,
  PressView,
  SubmitButton,
  TextInput,
  Toast,
  useLocked,
} from '#/components';
import { getUserWalletBalance, getYueBaoData, listedDeed, spendAtMain, useFreshWallet } from '#/features/payment';
import { useParams, useStackNavigation } from '#/navigation';
import { getBills, toYuebaoConvert } from '#/net/endpoints/wallet';
import { reportError } from '#/platform/reportError';
import { type AppDispatch, useAppDispatch, useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { quietly } from '#/utils/notices';
import { purse } from '../icons';
import { inDollars } from '../moneyText';
import { canTransfer, directions, PUT_IN, TAKE_OUT } from './directions';
import { readAmount } from './readAmount';

const loadAmounts = (dispatch: AppDispatch) =>
  Promise.all([getYueBaoData(dispatch), getUserWalletBalance({ isAction: true, dispatch })]);

/** Transfers money between the user's balance and the balance treasure. */
export default function WalletTransferScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  // Web pages pass `value` as a string.
  const isDeposit = Number(useParams('WalletTransfer')?.value) === PUT_IN;
  const direction = directions[isDeposit ? PUT_IN : TAKE_OUT];
  const { name, target, source, tooMuch, ConvertType, billKind } = direction;
  const available = useAppSelector(direction.total);
  const [text, setText] = useState('');
  const statusObj = useFreshWallet(loadAmounts, available);

  async function transfer(cents: number) {
    const body = { ConvertType, ToAmount: cents };
    const { status, earlier } = await spendAtMain(toYuebaoConvert, body, {
      name,
      once: listedDeed(billKind, getBills, { Condition: { Kind: billKind, Type: 0 } }),
      progress: '支付中...',
      reload: () => loadAmounts(dispatch),
    });
    if (status !== 'paid') return;
    setText('');
    quietly(() => loadAmounts(dispatch)).catch(reportError);
    const message = earlier ?? `已成功${name}到我的${target}`;
    if (!navigation.isFocused()) return Toast.showSuccess(message);
    Alert.alert('系統提示', message, [
      { text: '關閉', style: 'cancel' },
      // Going back leads to the treasure, or to the web page that has opened this screen.
      { text: `查看${target}`, onPress: () => (isDeposit ? navigation.goBack() : navigation.navigate('walletMax')) },
    ]);
  }
  // Locked, because both the keyboard and the button confirm the transfer.
  const confirm = useLocked(async () => {
    const cents = readAmount(text);
    if (cents === undefined) return Toast.showInfo('請輸入有效金額');
    if (await canTransfer(direction, cents, () => Toast.showInfo(tooMuch))) await transfer(cents);
  });

  return (
    <PageView
      title={name}
      statusObj={statusObj}
      headerObj={{
        rightComponent: <HeaderBarButton text="交易規則" onPress={() => navigation.push('TradingRules')} />,
      }}
    >
      <ScrollView keyboardShouldPersistTaps="handled">
        <Row label={`${name}到`}>
          <Icon name={purse} size={scalePx(36)} color="#F5A623" />
          <Text style={styles.value}>{target}</Text>
        </Row>
        <Row label={source}>
          <Text style={styles.value}>
            HK$ <Text style={styles.red}>{inDollars(available)}</Text>
          </Text>
        </Row>
        <Row label={`${name}金額`}>
          <TextInput
            accessibilityLabel={`${name}金額`}
            value={text}
            placeholder="請輸入金額"
            keyboardType="decimal-pad"
            returnKeyType="send"
            maxLength={16}
            style={[styles.field, styles.red]}
            onChangeText={setText}
            onSubmitEditing={confirm}
          />
          <PressView accessibilityLabel="清空" hitSlop={10} onPress={() => setText('')}>
            <Icon name="close-circle" size={scalePx(34)} color={text ? themeMap.$Primary : '#ccc'} />
          </PressView>
        </Row>
      </ScrollView>
      <SubmitButton noEarlyPress text={`确认${name}`} onPress={confirm} />
    </PageView>
  );
}

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: 104,
    paddingHorizontal: 30,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
    backgroundColor: '$White',
  },
  label: { marginRight: 'auto', fontSize: 28, color: '$BlackS' },
  value: { fontSize: 28, color: '$BlackS' },
  field: { flex: 1, height: 100, fontSize: 30, textAlign: 'right' },
  red: { color: '$Primary' },
});
