import { useState } from 'react';
import { Text, View } from 'react-native';
import { Alert, GradientButton, PageView, PureSwitch, Toast } from '#/components';
import { AddressFields, type AddressForm } from '#/features/addresses';
import { useParams, useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import { deleteAddress, newAddress, updateAddress } from '#/net/endpoints/addresses';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { forgetAddresses } from '#/store/slices/orderReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { scaleStyle, themeMap } from '#/theme';
import { toVerTips } from './receiverForm';

export default function SelfProductAddressEditScreen() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const { isEdit, isInit, getAddressListCallback, ...receiver } = useParams('selfProductAddressEdit') ?? {};
  const { id = 0, name = '', phonenum = '', address = '', regionId } = receiver;
  const [form, setForm] = useState<AddressForm>({ name, phonenum, address, regionId });
  const [isSaving, setSaving] = useState(false);

  const addresses = useAppSelector(({ orderReducer }) => orderReducer.addressList);
  // The first address is always the default one. The list is '' until it has loaded.
  const isFirst = !isEdit && addresses !== '' && addresses.length === 0;
  const [chosenDefault, setChosenDefault] = useState<0 | 1>(receiver.isDefault || 0);
  const isDefault = isFirst ? 1 : chosenDefault;

  function checkForm() {
    const tip = toVerTips(form);
    if (tip) Toast.show(tip.type, tip.text);
    return !tip;
  }

  function handleSwitchDefault(isOn: boolean) {
    if (!checkForm()) return;
    if (isFirst) Toast.showWarn('當前地址只能為默認地址');
    else setChosenDefault(isOn ? 1 : 0);
  }

  /** Loads the list of addresses again, also after a failed request: the service may have carried it out. */
  function reloadAddresses() {
    void dispatch(forgetAddresses());
    getAddressListCallback?.(true);
  }

  async function handleSave() {
    if (!checkForm()) return;
    const options = { body: { ...form, regionId: form.regionId!, isDefault }, showError: false };
    // Keeps the switch on after a failure: `reloadAddresses` empties the stored list, so that `isFirst` turns false.
    setChosenDefault(isDefault);
    setSaving(true);
    const save = () => (isEdit ? updateAddress({ ...options, params: { id } }) : newAddress(options));
    const saved = await Toast.showLoadingWhile(() => attempt(save, '未能確認地址是否已保存，請先查看「我的地址」'));
    setSaving(false);
    reloadAddresses();
    if (saved) navigation.goBack();
  }

  async function remove() {
    const request = () => deleteAddress({ params: { id }, showError: false });
    await Toast.showLoadingWhile(() => attempt(request, '未能確認地址是否已刪除'), '刪除中...');
    reloadAddresses();
    // Also after a failure, as the list shows whether the address still exists.
    navigation.goBack();
  }

  const askToRemove = () =>
    Alert.alert('提示', '確認刪除當前地址嗎？', [
      { text: '取消', style: 'cancel' },
      { text: '確認', onPress: () => void remove() },
    ]);

  return (
    <PageView
      title={isEdit ? '編輯地址' : '新增地址'}
      headerObj={{ rightComponent: isEdit ? { text: '刪除', style: styles.remove, onPress: askToRemove } : null }}
    >
      <KeyboardAwareScrollView keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled" style={styles.form}>
        <AddressFields
          form={form}
          labels={{ name: '收貨人', phonenum: '手機號碼', region: '選擇地區' }}
          placeholders={{ name: '收貨人姓名(請填寫真實姓名)', phonenum: '請填寫收貨人手機號' }}
          onChange={(changes) => setForm((newest) => ({ ...newest, ...changes }))}
        />
        <View style={styles.default}>
          <Text style={styles.label}>設置為默認地址</Text>
          <PureSwitch accessibilityLabel="設置為默認地址" value={isDefault === 1} onValueChange={handleSwitchDefault} />
        </View>
      </KeyboardAwareScrollView>
      <GradientButton
        title={isInit ? '保存並使用' : '保存'}
        loading={isSaving}
        containerStyle={styles.save}
        onPress={handleSave}
      />
    </PageView>
  );
}

const styles = scaleStyle({
  remove: { fontSize: 28, color: themeMap.$Primary },
  form: { flex: 1 },
  default: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 20,
    paddingHorizontal: 30,
    backgroundColor: '$White',
  },
  label: { fontSize: 28, color: '$BlackS' },
  save: { alignItems: 'center', marginVertical: 20 },
});
