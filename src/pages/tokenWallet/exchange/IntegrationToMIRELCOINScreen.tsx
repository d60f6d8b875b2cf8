import { useState } from 'react';
import { Text, View } from 'react-native';
import { Alert, FieldBox, FormCard, Icon, PageView, SubmitButton, TextInput, Toast } from '#/components';
import {
  getUserWalletBalance,
  listedDeed,
  QuickAmounts,
  spendAtMain,
  useFreshWallet,
  whileBooked,
} from '#/features/payment';
import { useStackNavigation } from '#/navigation';
import { getIntegrationBills, toIntegrationToMIRELCOIN } from '#/net/endpoints/wallet';
import { FittingText } from '#/platform/views/FittingText';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { useWalletBalance } from '#/store/selectors';
import { getBeeLevelConfig } from '#/store/slices/omuReducer';
import { type AppDispatch, useAppDispatch, useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { handleMoneyConversion, multiply, toWholeCents } from '#/utils/figures/money';
import { faultOf, getCurrentRatio, LEAST_POINTS } from './rules';

const conversion = listedDeed('conversion of points', getIntegrationBills, {
  Condition: { Kind: 'ToMIRELCOIN', Type: -1 },
});

const loadPoints = (dispatch: AppDispatch) => getUserWalletBalance({ isAction: true, dispatch });

const loadPointsAndRate = (dispatch: AppDispatch) => Promise.all([loadPoints(dispatch), getBeeLevelConfig(dispatch)]);

/** Exchanges points for MIRELCOIN, the app's own token. */
export default function IntegrationToMIRELCOINScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { TotalIntegration } = useWalletBalance();
  /** In hundredths of a point, unlike `points`. */
  const available = TotalIntegration ?? 0;
  const level = useAppSelector(({ omuReducer }) => omuReducer.beeLevelConfig[omuReducer.userInfo.BeeLevel ?? 0]);
  const rate = getCurrentRatio(level);
  const statusObj = useFreshWallet(loadPointsAndRate, TotalIntegration);
  const [points, setPoints] = useState('');
  const canExchange = available > 0 && points !== '';

  function handleSelectIntegration(amount: string) {
    const fault = faultOf(amount, available);
    return fault ? Toast.showInfo(fault) : setPoints(amount);
  }

  function handleConfirm() {
    const fault = faultOf(points, available);
    return fault ? Toast.showInfo(fault) : exchange(toWholeCents(points));
  }
  async function exchange(ToAmount: number) {
    const options = { name: '兌換', once: conversion, progress: '請稍後...' };
    const { status, earlier } = await spendAtMain(toIntegrationToMIRELCOIN, { ToAmount }, options);
    // Unlike payments, exchanges are booked at once, so only the new balance is waited for.
    if (status !== 'paid' || !(await whileBooked(0, () => loadPoints(dispatch)))) return;
    const message = earlier ?? '積分兌換 MIRELCOIN 成功';
    // The user may have opened a notification meanwhile, whose screen a dialog would cover.
    if (!navigation.isFocused()) return Toast.showSuccess(message);
    Alert.alert('系統提示', message, [
      { text: '關閉', style: 'cancel' },
      // The screen before this one lists the transactions of points.
      { text: '兌換明細', onPress: () => navigation.goBack() },
    ]);
  }

  return (
    <PageView statusObj={statusObj}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <View style={styles.picture}>
            <Icon name="star-filled" size={scalePx(52)} color={themeMap.$White} />
          </View>
          <View style={styles.points}>
            <Text style={styles.label}>可用積分</Text>
            <FittingText style={styles.total}>{handleMoneyConversion({ value: available })}</FittingText>
          </View>
        </View>
        <Text style={styles.rate}>
          {`(積分兌換MIRELCOIN，MIRELCOIN : 積分 = ${rate?.ratio ?? '--'}，最低兌換為${LEAST_POINTS}積分)`}
        </Text>
        <FormCard title={`兌換 MIRELCOIN 數量 ${rate ? multiply(points, rate.value) : ''}`}>
          <FieldBox onClear={canExchange ? () => setPoints('') : undefined}>
            <TextInput
              accessibilityLabel="積分"
              placeholder={available ? '請輸入積分' : '暫無積分可兌換'}
              keyboardType="decimal-pad"
              maxLength={16}
              value={points}
              style={styles.input}
              onChangeText={setPoints}
            />
            {canExchange && <Text style={styles.unit}>積分</Text>}
          </FieldBox>
          <QuickAmounts amount={points} onSelect={handleSelectIntegration} />
        </FormCard>
      </KeyboardAwareScrollView>
      <SubmitButton noEarlyPress text="立即兌換" disable={!canExchange} onPress={handleConfirm} />
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 20, padding: 24 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    padding: 28,
    borderRadius: 20,
    backgroundColor: '$White',
  },
  picture: {
    width: 92,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 46,
    backgroundColor: '$Yellow',
  },
  points: { flex: 1, gap: 8 },
  label: { fontSize: 26, color: '$BlackL' },
  total: { fontSize: 48, fontWeight: '600', color: '$BlackS' },
  rate: { paddingHorizontal: 8, fontSize: 24, lineHeight: 36, color: '$BlackL' },
  input: { flex: 1, height: 88, fontSize: 30 },
  unit: { fontSize: 26, color: '$BlackM' },
});
