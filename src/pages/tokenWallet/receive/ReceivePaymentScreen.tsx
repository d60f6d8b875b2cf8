import { useRef } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Image, PageView, PressView } from '#/components';
import { LockableQRCode, useInvitation } from '#/features/invitation';
import { getCoinInfo, useFreshWallet } from '#/features/payment';
import { useSaveToAlbum } from '#/features/sharing';
import { FittingText } from '#/platform/views/FittingText';
import { useCoinRechargeInfo } from '#/store/selectors';
import { moderateScale, scaleStyle } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { tokenIcons } from '../tokens';

/** The user's wallet address for receiving tokens, as text and as a QR code. */
export default function ReceivePaymentScreen() {
  const { BscAddress, Chain } = useCoinRechargeInfo();
  const { link } = useInvitation();
  const qrCode = useRef<View>(null);
  const status = useFreshWallet(getCoinInfo, BscAddress);
  const saveToAlbum = useSaveToAlbum(qrCode);
  // Without an address, the QR code holds the user's invitation link, which must not be saved as a payment code.
  const handleLongSaveCode = () => BscAddress && saveToAlbum();

  return (
    <PageView statusObj={status}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={[styles.card, styles.address]}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="保存二維碼"
            accessibilityActions={[{ name: 'longpress', label: '保存' }]}
            onAccessibilityAction={handleLongSaveCode}
            onLongPress={handleLongSaveCode}
          >
            <LockableQRCode ref={qrCode} value={BscAddress || link} size={moderateScale(140)} isLocked={!BscAddress} />
          </Pressable>
          <Text style={styles.hint}>長按二維碼保存到手機相冊</Text>
          <FittingText style={styles.hash}>{BscAddress || '-'}</FittingText>
          <PressView hitSlop={12} onPress={() => BscAddress && copyWithToast(BscAddress, '復制成功')}>
            <Text style={styles.copy}>點擊復制</Text>
          </PressView>
        </View>
        <View style={[styles.card, styles.chain]}>
          <Image src={tokenIcons.bnb} style={styles.icon} />
          <Text style={styles.chainText}>{Chain || 'Binance Smart Chain'}</Text>
        </View>
        <Text style={styles.warning}>註意：僅可向此賬戶轉入BNB通證，轉入其他通證將無法找回</Text>
      </ScrollView>
    </PageView>
  );
}

const styles = scaleStyle({
  page: { gap: 24, padding: 24 },
  card: { padding: 32, borderRadius: 20, backgroundColor: '$White' },
  address: { alignItems: 'center', gap: 24 },
  hint: { fontSize: 24, color: '$BlackL' },
  hash: { fontSize: 26, color: '$BlackM' },
  copy: { fontSize: 28, color: '$Primary' },
  chain: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  icon: { width: 56, height: 56 },
  chainText: { flex: 1, fontSize: 28, color: '$BlackS' },
  warning: {
    padding: 28,
    borderRadius: 20,
    fontSize: 26,
    lineHeight: 40,
    color: '$Primary',
    backgroundColor: '#E9EDEE',
    overflow: 'hidden',
  },
});
