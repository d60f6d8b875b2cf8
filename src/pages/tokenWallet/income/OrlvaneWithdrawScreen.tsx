import { useState } from 'react';
import { Text, type TextStyle, View } from 'react-native';
import { FieldBox, FormCard, PageView, SubmitButton, TextInput, Toast } from '#/components';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { useUserInfo } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { scaleStyle, themeMap } from '#/theme';
import { TokenAmountBox } from '../components/TokenAmountBox';
import { afterFee, inOrlvane, limitTo, withdrawalTerms } from './orlvane';

const Row = ({ label, value, valueStyle = styles.value }: { label: string; value: string; valueStyle?: TextStyle }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={valueStyle}>{value}</Text>
  </View>
);

const CAUTIONS = [
  '為保障資金安全，當您賬戶安全策略變更、密碼修改、我們會對提幣進行人工審核，請耐心等待工作人員電話或郵件聯系。',
  '請務必確認電腦及瀏覽器安全，防止信息被篡改或泄露。',
].join('\n');

/** The withdrawal form for Orlvane coins. It cannot be submitted yet, as the company offers no withdrawals. */
export default function OrlvaneWithdrawScreen() {
  const { OrlvaneAddress = '', Orlvane } = useUserInfo();
  const { network, fee, least } = withdrawalTerms(useAppSelector(({ omuReducer }) => omuReducer.sysConfig));
  // The limit stays the same while the user types.
  const [available] = useState(() => inOrlvane(Orlvane));
  const [address, setAddress] = useState(OrlvaneAddress);
  const [amount, setAmount] = useState('');

  return (
    <PageView>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <FormCard>
          <Row label="幣種" value="Orlvane" />
        </FormCard>
        <FormCard>
          <Text style={styles.title}>提幣地址</Text>
          <FieldBox>
            <TextInput
              value={address}
              placeholder="輸入或長按粘貼地址"
              accessibilityLabel="提幣地址"
              autoCapitalize="none"
              autoCorrect={false}
              style={styles.address}
              onChangeText={setAddress}
            />
          </FieldBox>
          <Row label="提幣網絡" value={network} valueStyle={network ? styles.network : undefined} />
          <Row label="手續費" value={`${fee} Orlvane`} />
        </FormCard>
        <FormCard>
          <Row label="提幣數量" value={`可用${available} Orlvane`} />
          <TokenAmountBox
            label="提幣數量"
            placeholder="最小輸入數量為0"
            token="Orlvane"
            amount={amount}
            onChange={(text) => setAmount(limitTo(available, text))}
            onAll={() => setAmount(available)}
          />
          <Text style={styles.least}>{`最小提币数量为：${least} Orlvane`}</Text>
          <Text style={styles.cautions}>{CAUTIONS}</Text>
        </FormCard>
        <FormCard>
          <Row label="實際到賬" value={`${afterFee(amount, fee)} Orlvane`} />
        </FormCard>
        <SubmitButton
          isPure
          text="提幣"
          buttonStyle={{ backgroundColor: address && amount ? themeMap.$Primary : '#CCD0D9' }}
          onPress={() => Toast.showInfo('該功能正在內測中，敬請期待')}
        />
      </KeyboardAwareScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { padding: 24, gap: 20 },
  title: { fontSize: 28, color: '$BlackS' },
  address: { flex: 1, height: 88, fontSize: 26 },
  network: {
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: '$Primary',
    borderRadius: 8,
    fontSize: 26,
    color: '$Primary',
  },
  least: { fontSize: 24, color: '#FF5454' },
  cautions: { fontSize: 24, lineHeight: 36, color: '$BlackL' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 24 },
  label: { fontSize: 28, color: '$BlackS' },
  value: { flexShrink: 1, fontSize: 26, textAlign: 'right', color: '$BlackM' },
});
