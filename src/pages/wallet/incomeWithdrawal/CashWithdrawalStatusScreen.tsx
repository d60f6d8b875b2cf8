import { Text, View } from 'react-native';
import { GradientButton, Image, PageView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import success from './assets/success.svg';

export default function CashWithdrawalStatusScreen() {
  const navigation = useStackNavigation();
  return (
    <PageView isWhite>
      <View style={styles.page}>
        <Image src={success} style={styles.picture} />
        <Text accessibilityRole="header" style={styles.title}>
          提現申請提交成功
        </Text>
        <Text style={styles.line}>等待人工審核</Text>
        <Text style={styles.line}>1-7個工作日內審核完成，到達銀行卡</Text>
        <GradientButton type="Outline" title="返回首頁" style={styles.button} onPress={() => navigation.popToTop()} />
      </View>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { flex: 1, alignItems: 'center', gap: 16, paddingTop: 120 },
  picture: { width: 220, height: 220, marginBottom: 24 },
  title: { marginBottom: 12, fontSize: 36, fontWeight: 'bold', color: '$BlackS' },
  line: { fontSize: 28, color: '$BlackL' },
  button: { marginTop: 72 },
});
