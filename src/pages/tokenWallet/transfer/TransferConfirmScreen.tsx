import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Alert, PageView, SubmitButton, Toast } from '#/components';
import { spendAtMain } from '#/features/payment';
import { useStackNavigation } from '#/navigation';
import { toWalletBSCTransfer } from '#/net/endpoints/wallet';
import { scaleStyle } from '#/theme';
import { useDelayed } from '#/utils/hooks/hooks';

const SAMPLE = '0x57822b4bb...ed97bede6';

const FACTS = [
  ['幣種：', 'MIRELCOIN'],
  ['交易hash：', SAMPLE],
  ['轉出地址：', SAMPLE],
  ['轉入地址：', SAMPLE],
  ['交易數量：', '3'],
  ['網絡費用：', '3.00'],
] as const;

/** Milliseconds before the request, in which leaving the screen prevents it. */
const SENDING_PAUSE = 1000;

/**
 * A placeholder for the confirmation of a transfer, which only web pages open. Its figures are samples, and its request
 * has neither amount nor address, so the service refuses it, and nothing can be paid twice.
 */
export default function TransferConfirmScreen() {
  const navigation = useStackNavigation();
  const [isSending, setIsSending] = useState(false);

  async function send() {
    const { status } = await spendAtMain(toWalletBSCTransfer, {}, { name: '轉賬', once: false });
    setIsSending(false);
    if (status !== 'paid' || !navigation.isFocused()) return;
    Alert.alert('系統提示', '轉賬成功', [
      { text: '取消', style: 'cancel' },
      { text: '貨幣中心', onPress: () => navigation.navigate('Token') },
    ]);
  }
  useEffect(() => {
    if (!isSending) return;
    const loading = Toast.showLongLoading('轉賬中...');
    return () => loading.destroy();
  }, [isSending]);
  useDelayed(isSending, SENDING_PAUSE, send);

  return (
    <PageView>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          {FACTS.map(([label, value]) => (
            <View key={label} style={styles.fact}>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.value}>{value}</Text>
            </View>
          ))}
        </View>
      </ScrollView>
      <SubmitButton onPress={() => setIsSending(true)} />
    </PageView>
  );
}

const styles = scaleStyle({
  page: { padding: 24 },
  card: { gap: 32, padding: 28, borderRadius: 20, backgroundColor: '$White' },
  fact: { flexDirection: 'row', gap: 20 },
  label: { fontSize: 28, lineHeight: 40, color: '$BlackL' },
  value: { flex: 1, fontSize: 28, lineHeight: 40, textAlign: 'right', color: '$BlackS' },
});
