import { useState } from 'react';
import { Text } from 'react-native';
import { FieldBox, SubmitButton, TextInput, Toast } from '#/components';
import { attempt } from '#/net/attempt';
import { handleCreateWalletAddress } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { scaleStyle } from '#/theme';
import { ETHEREUM_ADDRESS, isMistyped, TRON_ADDRESS } from '#/utils/figures/walletAddress';
import { toastCenterShow } from '#/utils/toasts';
import { FormSheet } from '../components/FormSheet';
import { addOnce, loadAddresses } from '../targets';
import { DropDownMenu } from './DropDownMenu';

/** The blockchains, each with the pattern of a valid address. */
const chains: Record<string, RegExp> = {
  'Tron(TRC20)': TRON_ADDRESS,
  'BNB Smart Chain(BEP20)': ETHEREUM_ADDRESS,
  'Ethereum(ERC20)': ETHEREUM_ADDRESS,
};

interface AddressEditModalProps {
  visible: boolean;
  onClose: () => void;
  /** Also called after a failure, as only the answer may have been lost. */
  reload: () => void;
}

const addAddress = (body: { Address: string; Chain: string }) =>
  addOnce(
    `address:${body.Chain}:${body.Address}`,
    async () => (await loadAddresses()).some(({ Address, Chain }) => Address === body.Address && Chain === body.Chain),
    () => handleCreateWalletAddress({ body, showError: false }).then(expectSuccess),
  );

export function AddressEditModal({ visible, onClose, reload }: AddressEditModalProps) {
  const [Chain, setChain] = useState('');
  const [Address, setAddress] = useState('');

  function close() {
    setChain('');
    setAddress('');
    onClose();
  }
  async function create() {
    if (!Chain) return toastCenterShow({ message: '請選擇錢包類型' });
    if (!Address) return toastCenterShow({ message: '請輸入錢包地址' });
    if (!chains[Chain]?.test(Address) || isMistyped(Address)) return toastCenterShow({ message: '無效的錢包地址' });
    const done = await Toast.showLoadingWhile(() =>
      attempt(() => addAddress({ Address, Chain }), '新增失敗：請稍後再試'),
    );
    reload();
    if (done) close();
  }
  return (
    <FormSheet isVisible={visible} title="創建地址" closeStyle={styles.close} onClose={close}>
      <Label text="錢包類型" />
      <DropDownMenu options={Object.keys(chains)} value={Chain} initSelectedText="請選擇錢包類型" onSelect={setChain} />
      <Label text="錢包地址" />
      <FieldBox style={styles.field} onClear={Address ? () => setAddress('') : undefined}>
        <TextInput
          value={Address}
          placeholder="請輸入錢包地址"
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.input}
          onChangeText={(text) => setAddress(text.replace(/\s/g, ''))}
        />
      </FieldBox>
      <SubmitButton text="確定創建" onPress={create} />
    </FormSheet>
  );
}

const Label = ({ text }: { text: string }) => (
  <Text style={styles.label}>
    <Text style={styles.star}>*</Text>
    {text}
  </Text>
);

const styles = scaleStyle({
  close: { top: 21, padding: 11, borderRadius: 28, backgroundColor: '$PageBg' },
  label: { marginTop: 20, marginBottom: 12, fontSize: 26, color: '$BlackS' },
  star: { color: '$Primary' },
  field: { marginBottom: 20 },
  input: { flex: 1, height: 88, fontSize: 28 },
});
