import { View } from 'react-native';
import { Button } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { BALANCE, GOLD_COINS, HASH_RATE } from './assets';

/** The buttons for an asset. Withdrawals are disabled until the balance has loaded. */
export function AssetActions({ type, isKnown }: { type: number; isKnown: boolean }) {
  const navigation = useStackNavigation();
  const button = (title: string, onPress: () => void, disable = false) => (
    <Button title={title} disable={disable} style={styles.button} textStyle={styles.text} onPress={onPress} />
  );
  return (
    <View style={styles.row}>
      {type === BALANCE ? (
        <>
          {button('銀行卡提現', () => navigation.navigate('BankCardWithdrawal', { kind: 2 }), !isKnown)}
          {button('錢包地址提現', () => navigation.navigate('BankCardWithdrawal', { kind: 1 }), !isKnown)}
        </>
      ) : type === GOLD_COINS ? (
        button('充值金幣', () => navigation.navigate('purchaseHoney'))
      ) : type === HASH_RATE ? (
        button('去做任務', () => navigation.navigate('task'))
      ) : (
        button('兌換', () => navigation.navigate('IntegrationToMIRELCOIN'))
      )}
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 20, marginTop: 8 },
  button: { height: 64, paddingHorizontal: 28, borderRadius: 32 },
  text: { fontSize: 26 },
});
