import { Text } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import type { ShopBankCard } from '#/net/contract/orders';
import { tailOf } from '#/utils/figures/bankCard';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import bank from './assets/bank.svg';

/** The bank card that receives the withdrawal. */
export const PayMethodItem = ({ card, onPress }: { card: ShopBankCard | undefined; onPress: () => void }) => (
  <PressView bounce={false} style={styles.row} onPress={onPress}>
    <Image src={bank} style={styles.picture} />
    <Text numberOfLines={1} style={styles.label}>
      {card ? `${card.bankName ?? ''}   (尾號${tailOf(card.cardId)})` : '選擇銀行卡'}
    </Text>
    <Icon name="right" size={scalePx(36)} color={themeMap.$BlackL} />
  </PressView>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  picture: { width: 56, height: 56 },
  label: { flex: 1, fontSize: 30, color: '$BlackS' },
});
