import { StyleSheet, Text } from 'react-native';
import { Alert, Icon, PageView, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';

export default function WalletSettingsScreen() {
  const navigation = useStackNavigation();
  const hasPassword = useUserInfo().SetPayPassword;

  function changePassword() {
    if (hasPassword) return navigation.push('UpdatePassword');
    Alert.alert('系統提示', '請先去設置安全支付密碼', [
      { text: '取消', style: 'cancel' },
      { text: '去設置', onPress: () => navigation.push('ResetPassword', { type: 1 }) },
    ]);
  }

  return (
    <PageView>
      <Row label="修改安全密碼" onPress={changePassword} />
      <Row label="重置安全密碼" onPress={() => navigation.push('ResetPassword', { type: 0 })} />
    </PageView>
  );
}

const Row = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressView bounce={false} style={styles.row} onPress={onPress}>
    <Text style={styles.label}>{label}</Text>
    <Icon name="right" size={scalePx(32)} color="#C4C4C4" />
  </PressView>
);

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 104,
    paddingHorizontal: 30,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
    backgroundColor: '$White',
  },
  label: { flex: 1, fontSize: 28, color: '$BlackS' },
});
