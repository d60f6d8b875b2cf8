import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, Modal, PressView } from '#/components';
import { toPush } from '#/navigation';
import { moderateScale, scalePx, scaleStyle, themeMap } from '#/theme';
import type { AnchorCardProps } from './roomProps';

/** Formats counts from ten thousand on with one decimal: 10000 becomes "1.0萬". Whatever is not a number becomes 0. */
function formatFansCount(count: unknown) {
  if (typeof count !== 'number' || Number.isNaN(count)) return 0;
  return count < 10_000 ? count : `${(count / 10_000).toFixed(1)}萬`;
}

/** The profile card of an anchor in a shopping live, centred on the screen. */
export function UserInfoModalComponent(props: AnchorCardProps) {
  const { isVisible, onClose, userId, name, avatar, fansCount, popularValue } = props;

  function handleAnchorStore() {
    onClose();
    toPush('liveAnchorInfo', { userId });
  }

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel="主播名片"
      animationIn="zoomIn"
      animationInTiming={200}
      onClose={onClose}
    >
      <View style={styles.card}>
        <Avatar src={avatar} size={scalePx(120)} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <View style={styles.counts}>
          <Count label="粉絲數" value={fansCount} />
          <View style={styles.line} />
          <Count label="直播熱度" value={popularValue} />
        </View>
        <PressView bounce={false} style={[styles.footer, { height: moderateScale(40) }]} onPress={handleAnchorStore}>
          <Text style={styles.link}>{'進店逛一逛 '}</Text>
          <Icon name="right" size={scalePx(28)} color={themeMap.$Primary} />
        </PressView>
      </View>
    </Modal>
  );
}

const Count = ({ label, value }: { label: string; value: number | undefined }) => (
  <View style={styles.count}>
    <Text style={styles.number}>{formatFansCount(value)}</Text>
    <Text style={styles.label}>{label}</Text>
  </View>
);

const styles = scaleStyle({
  card: { width: 540, marginTop: 60, alignSelf: 'center', borderRadius: 12, backgroundColor: '$White' },
  avatar: { alignSelf: 'center', marginTop: -scalePx(60) },
  name: { margin: 20, textAlign: 'center', fontSize: 32, fontWeight: '$Medium', color: '$BlackS' },
  counts: { flexDirection: 'row', alignItems: 'center', marginBottom: 20 },
  count: { flex: 1, alignItems: 'center', gap: 10 },
  number: { fontSize: 32, color: '$Primary' },
  label: { fontSize: 24, color: '$BlackL' },
  line: { width: 1, height: 44, backgroundColor: '$BlackXL' },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '$Divider',
  },
  link: { fontSize: 28, color: '$Primary' },
});
