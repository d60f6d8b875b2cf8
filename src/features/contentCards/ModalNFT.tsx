import { type Ref, useImperativeHandle, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, Modal, PressView } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { MiddleEllipsisText } from '#/platform/views/MiddleEllipsisText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { copyWithToast } from '#/utils/text/copyWithToast';

type NFTInfo = Pick<ContentItem, 'NftID' | 'NftHash' | 'Cid' | 'NftFile'>;

export interface ModalNFTHandle {
  showNFTInfo(info: NFTInfo): void;
  handleVisible(isVisible: boolean): void;
}

/** A dialog with the details of an item's NFT. */
export function ModalNFT({ ref }: { ref: Ref<ModalNFTHandle> }) {
  const [isVisible, setVisible] = useState(false);
  const [info, setInfo] = useState<NFTInfo>({});
  useImperativeHandle(ref, () => ({
    showNFTInfo(next) {
      setInfo(next);
      setVisible(true);
    },
    handleVisible: setVisible,
  }));
  const hide = () => setVisible(false);
  return (
    <Modal coverScreen isVisible={isVisible} accessibilityLabel="NFT詳情" onClose={hide}>
      <View style={styles.card}>
        <View style={styles.header}>
          <Text style={styles.title}>NFT詳情</Text>
          <PressView accessibilityLabel="關閉" style={styles.close} onPress={hide}>
            <Icon name="close" size={scalePx(30)} color={themeMap.$BlackM} />
          </PressView>
        </View>
        <Row label="NFT ID" value={info.NftID ? String(info.NftID) : ''} canCopy={false} />
        <Row label="Extrinsic  Hash" value={info.NftHash} />
        <Row label="IPFS CID" value={info.Cid} />
        <Row label="NFT 資源" value={info.NftFile} />
      </View>
    </Modal>
  );
}

function Row({ label, value, canCopy = true }: { label: string; value?: string; canCopy?: boolean }) {
  if (!value) return null;
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}:</Text>
      <MiddleEllipsisText style={styles.value}>{value}</MiddleEllipsisText>
      {canCopy && (
        <PressView accessibilityLabel={`復制 ${label}`} hitSlop={6} onPress={() => copyWithToast(value, '復制成功')}>
          <Icon name="copy" size={scalePx(30)} color={themeMap.$BlackM} />
        </PressView>
      )}
    </View>
  );
}

const styles = scaleStyle({
  card: { width: '90%', alignSelf: 'center', paddingBottom: 24, borderRadius: 20, backgroundColor: '$White' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 20,
    borderBottomWidth: 1,
    borderColor: '#f5f2f2',
  },
  // The margin is as wide as the close button, so that the title is centred.
  title: { flex: 1, marginLeft: 73, fontSize: 28, fontWeight: 'bold', textAlign: 'center', color: '#000000' },
  close: { width: 73, height: 81, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, height: 50, marginHorizontal: 30 },
  label: { fontSize: 26, color: '$BlackS' },
  value: { flex: 1, fontSize: 26, color: '#4a4f57' },
});
