import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import type { WalletBankCard } from '#/net/contract/wallet';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle } from '#/theme';
import { formatBankCardNumber, getBankCardColor } from '#/utils/figures/bankCard';
import { bankLogos } from '../banks/bankLogos';

const UNKNOWN_BANK_COLOR = 'rgba(90, 104, 130, 0.6)';

interface CardTileProps {
  card: WalletBankCard;
  /** Makes the tile a button that selects the card. It then shows the full number, and no other buttons. */
  onSelect?: () => void;
  onDelete: () => void;
}

export function CardTile({ card: { BankCode, BankName, Card }, onSelect, onDelete }: CardTileProps) {
  const [isRevealed, setRevealed] = useState(false);
  const logo = bankLogos[BankCode];
  const color = getBankCardColor({ code: BankCode, opacity: 0.6 }).rgba || UNKNOWN_BANK_COLOR;
  const visibleDigits = onSelect || isRevealed ? Infinity : 4;
  const number = formatBankCardNumber({ cardNumber: Card, count: visibleDigits });
  const tile = (
    <View style={[styles.tile, { backgroundColor: color }]}>
      {logo && <Image src={logo} resizeMode="contain" style={styles.ornament} />}
      <View style={styles.row}>
        {logo && <Image src={logo} resizeMode="contain" style={styles.logo} />}
        <Text numberOfLines={1} style={styles.bank}>
          {BankName}
        </Text>
        {!onSelect && (
          <PressView accessibilityLabel={`刪除 ${BankName}`} hitSlop={10} onPress={onDelete}>
            <Icon name="delete" size={scalePx(38)} color="#fff" />
          </PressView>
        )}
      </View>
      {onSelect ? (
        <Text style={styles.number}>{number}</Text>
      ) : (
        <PressView
          accessibilityLabel={`${isRevealed ? '隱藏卡號' : '顯示卡號'} ${number}`}
          bounce={false}
          style={styles.row}
          onPress={() => setRevealed(!isRevealed)}
        >
          <Icon name={isRevealed ? 'eye' : 'eye-closed'} size={scalePx(36)} color="#fff" />
          <FittingText style={styles.number}>{number}</FittingText>
        </PressView>
      )}
    </View>
  );
  return onSelect ? <PressView onPress={onSelect}>{tile}</PressView> : tile;
}

const styles = scaleStyle({
  tile: {
    height: 220,
    justifyContent: 'space-between',
    marginHorizontal: 24,
    marginBottom: 24,
    padding: 32,
    borderRadius: 20,
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  logo: { width: 56, height: 56, borderRadius: 28, backgroundColor: '$White' },
  ornament: { position: 'absolute', right: 16, bottom: 16, width: 190, height: 190, opacity: 0.15 },
  bank: { flex: 1, fontSize: 32, fontWeight: '700', color: '$White' },
  number: { flexShrink: 1, fontSize: 36, letterSpacing: 1, color: '$White', fontVariant: ['tabular-nums'] },
});
