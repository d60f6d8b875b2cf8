import { useState } from 'react';
import { Text } from 'react-native';
import { PressView, RedPage, statusOf } from '#/components';
import { calcPrice } from '#/utils/figures/money';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { Balance } from './Balance';
import { Detail } from './Detail';
import { Totals } from './Totals';
import { INCOME, type RecordType, useUserDeduction } from './useUserDeduction';

const inDollars = (cents: number | undefined) => `HK$${calcPrice(cents)}`;

/** The balance and history of the cash red packet, which users spend in the mall. */
export default function UserDeductionScreen() {
  const navigation = useStackNavigation();
  const [type, setType] = useState<RecordType>(INCOME);
  const { details, records } = useUserDeduction(type);
  const { consumableDeduction, totalDeduction = NaN, lockedDeduction = NaN } = details ?? {};

  return (
    <RedPage statusObj={statusOf({ ...records, value: details, reload: records.retry })}>
      <Balance label="當前現金紅包" value={inDollars(consumableDeduction)}>
        <PressView style={styles.button} onPress={() => navigation.navigate('HomeShop')}>
          <Text style={styles.buttonText}>立即使用</Text>
        </PressView>
      </Balance>
      <Totals
        figures={[
          ['累計現金紅包', inDollars(totalDeduction)],
          ['已入賬', inDollars(totalDeduction - lockedDeduction)],
          ['入賬中', inDollars(lockedDeduction)],
        ]}
      />
      <Detail type={type} records={records} onChangeType={setType} />
    </RedPage>
  );
}

const styles = scaleStyle({
  button: { height: 64, justifyContent: 'center', paddingHorizontal: 32, borderRadius: 32, backgroundColor: '$White' },
  buttonText: { fontSize: 28, fontWeight: 'bold', color: '$Primary' },
});
