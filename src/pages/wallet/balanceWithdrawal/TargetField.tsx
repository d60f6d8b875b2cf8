import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { Alert, FieldBox, Icon, Image, PressView, Toast } from '#/components';
import { getUserBankList, getUserWalletAddressList } from '#/features/payment';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { WalletAddress, WalletBankCard } from '#/net/contract/wallet';
import { reportError } from '#/platform/reportError';
import type { PictureSource } from '#/platform/views/Picture';
import { store, useAppSelector } from '#/store/store';
import { scalePx, scaleStyle } from '#/theme';
import { tailOf } from '#/utils/figures/bankCard';
import { quietly } from '#/utils/notices';
import { type TargetKind, TO_ADDRESS, words } from './rules';

/** The target of a withdrawal: a bank card or a wallet address. */
export type Target = Partial<WalletBankCard & WalletAddress> & { ID: number; icon?: PictureSource };

/** The shortened number of a card or address, which distinguishes it from others of the same bank or chain. */
const numberOf = ({ Card, Address = '' }: Target) =>
  Card ? `尾號${tailOf(Card)}` : `${Address.slice(0, 6)}…${Address.slice(-4)}`;

/** Loads the user's cards or addresses, also into the store. */
async function loadTargets(kind: TargetKind) {
  const load = kind === TO_ADDRESS ? getUserWalletAddressList : getUserBankList;
  return (await load({ dispatch: store.dispatch })).Data ?? [];
}

interface TargetFieldProps {
  kind: TargetKind;
  target?: Target;
  /** Called without a target when the selected one was deleted. */
  onSelect: (target?: Target) => void;
}

/** The field that selects a withdrawal's bank card or wallet address, or opens the form to add one. */
export function TargetField({ kind, target, onSelect }: TargetFieldProps) {
  const navigation = useStackNavigation();
  const { userBanks, userWalletAddress } = useAppSelector(({ walletReducer }) => walletReducer);
  const isAddress = kind === TO_ADDRESS;
  const count = (isAddress ? userWalletAddress : userBanks).length;
  const { name, placeholder, bind } = words[kind];

  // Loads the cards or addresses if the store has none, because only the "My" tab loads them at the start.
  useEffect(() => {
    if (count === 0) quietly(() => loadTargets(kind)).catch(reportError);
  }, [count, kind]);

  const onDelete = (ID: number) => ID === target?.ID && onSelect();
  const openList = (isSelect: boolean) =>
    navigation.push(isAddress ? 'walletMaxAddress' : 'BankCardBindPro', { isSelect, onSelect, onDelete });
  const handleSelectAddressOrCard = () => openList(false);
  async function choose() {
    if (count > 0) return openList(true);
    // An empty list may not have loaded yet, or have changed on another device.
    const loaded = await Toast.showLoadingWhile(() => attempt(() => loadTargets(kind), '加載失敗，請稍後再試'));
    if (!loaded) return;
    if (loaded.answer.length > 0) return openList(true);
    Alert.alert('溫馨提示', `你的账号暂未绑定${name}`, [
      { text: '知道了', style: 'cancel' },
      { text: '立即綁定', onPress: handleSelectAddressOrCard },
    ]);
  }
  return (
    <View style={styles.row}>
      <PressView bounce={false} style={styles.field} onPress={choose}>
        <FieldBox>
          {target?.icon && <Image src={target.icon} resizeMode="contain" style={styles.icon} />}
          <Text numberOfLines={2} style={[styles.text, !target && styles.placeholder]}>
            {target?.BankName || target?.Chain || placeholder}
          </Text>
          <Text style={styles.number}>{target && numberOf(target)}</Text>
          <Icon name="down" size={scalePx(28)} color="#999" />
        </FieldBox>
      </PressView>
      <PressView hitSlop={8} onPress={handleSelectAddressOrCard}>
        <Text style={styles.bind}>{bind}</Text>
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  field: { flex: 1 },
  icon: { width: 44, height: 44 },
  text: { flex: 1, fontSize: 28, color: '$BlackS' },
  placeholder: { color: '$BlackL' },
  number: { fontSize: 26, color: '$BlackM' },
  bind: { fontSize: 26, color: '$Primary' },
});
