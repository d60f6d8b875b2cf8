import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Alert, alert, Icon, PressView, RedPage, SubmitButton } from '#/components';
import { getYueBaoData, useFreshWallet } from '#/features/payment';
import { useSysConfigValue } from '#/features/sysConfig';
import { useStackNavigation } from '#/navigation';
import { FittingText } from '#/platform/views/FittingText';
import { useTreasure } from '#/store/selectors';
import { dialogColors, scalePx, scaleStyle, themeMap } from '#/theme';
import { multiply } from '#/utils/figures/money';
import { inDollars } from '../moneyText';
import { canTransfer, directions, PUT_IN, TAKE_OUT } from './directions';

const explainYesterday = () =>
  alert.show({
    title: '昨日收益',
    message: (
      <View style={styles.hint}>
        <Text style={styles.hintText}>昨日收益=昨日已確定份額 / 10000</Text>
        <Text style={styles.hintText}>若資金已轉出，或當日轉入金額部分不會產生昨日收益哦</Text>
      </View>
    ),
    options: [{ text: '知道了', type: 'middle' }],
  });

/** The balance treasure, a savings account with daily interest. */
export default function WalletBalanceScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { YuebaoTotal, YuebaoYesterdayIncome, YuebaoTotalIncome } = useTreasure();
  const dailyPercent = useSysConfigValue('yuebaoIncomeRate');
  const status = useFreshWallet(getYueBaoData, YuebaoTotal);
  const isEmpty = !YuebaoTotal;

  async function openTransfer(value: 0 | 1) {
    const direction = directions[value];
    const refuse = () => Alert.alert('系統提示', direction.empty, [{ text: '知道了' }]);
    // One cent is enough to open the form.
    if (await canTransfer(direction, 1, refuse)) navigation.push('WalletTransfer', { value });
  }
  return (
    <RedPage reachesEdge statusObj={status}>
      <View style={[styles.card, { paddingBottom: bottom + scalePx(30) }]}>
        <Text style={styles.label}>總金額(HK$)</Text>
        <PressView
          disable={isEmpty}
          accessibilityLabel={`總金額 ${inDollars(YuebaoTotal)}`}
          style={styles.row}
          onPress={() => navigation.push('WalletBalanceDetail')}
        >
          <FittingText style={styles.total}>{inDollars(YuebaoTotal)}</FittingText>
          {!isEmpty && <Icon name="right" size={scalePx(40)} color={themeMap.$Primary} />}
        </PressView>
        {!!dailyPercent && <Text style={styles.label}>{`當日收益為萬分之${multiply(dailyPercent, 100)}`}</Text>}
        <View style={styles.cells}>
          <PressView bounce={false} style={styles.cell} onPress={explainYesterday}>
            <View style={styles.row}>
              <Text style={styles.label}>昨日收益(HK$)</Text>
              <Icon name="question" size={scalePx(28)} color="#bbb" />
            </View>
            <Text style={[styles.figure, styles.red]}>{inDollars(YuebaoYesterdayIncome)}</Text>
          </PressView>
          <View style={styles.cell}>
            <Text style={styles.label}>累計收益(HK$)</Text>
            <Text style={styles.figure}>{inDollars(YuebaoTotalIncome)}</Text>
          </View>
        </View>
        <View style={styles.buttons}>
          <View style={styles.button}>
            <SubmitButton
              isPure
              text="轉出"
              buttonStyle={styles.light}
              textStyle={styles.red}
              onPress={() => openTransfer(TAKE_OUT)}
            />
          </View>
          <View style={styles.button}>
            <SubmitButton isPure text="轉入" onPress={() => openTransfer(PUT_IN)} />
          </View>
        </View>
      </View>
    </RedPage>
  );
}

const styles = scaleStyle({
  card: {
    flex: 1,
    alignItems: 'center',
    gap: 20,
    margin: 24,
    marginBottom: 0,
    paddingTop: 60,
    paddingHorizontal: 30,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: '$White',
  },
  label: { fontSize: 26, color: '$BlackL' },
  row: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  total: { flexShrink: 1, fontSize: 80, fontWeight: '600', color: '$Primary' },
  cells: { alignSelf: 'stretch', flexDirection: 'row', marginTop: 30 },
  cell: { flex: 1, alignItems: 'center', gap: 14 },
  figure: { fontSize: 38, fontWeight: '500', color: '$BlackS' },
  red: { color: '$Primary' },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 24, marginTop: 'auto' },
  button: { flex: 1 },
  light: { backgroundColor: '#f2f3f5' },
  hint: { gap: 20 },
  hintText: { fontSize: 28, lineHeight: 40, textAlign: 'center', color: dialogColors.blockColor3 },
});
