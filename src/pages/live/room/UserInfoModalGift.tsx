import { StyleSheet, Text, View } from 'react-native';
import { Avatar, PressView, Sheet } from '#/components';
import { handleCountFormat } from '#/features/sysConfig';
import { toPush } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import type { AnchorCardProps } from './roomProps';

/** The profile card of an anchor in an entertainment live, at the bottom of the screen. */
export function UserInfoModalGift(props: AnchorCardProps) {
  const { isVisible, onClose, userId, name, avatar, fansCount = 0, isFollow, handleFollow } = props;

  function openHome() {
    onClose();
    toPush('liveAnchorInfo', { userId });
  }

  return (
    <Sheet accessibilityLabel="主播名片" isVisible={isVisible} onClose={onClose}>
      <Avatar src={avatar} size={scalePx(120)} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text style={styles.fans}>粉絲數 {handleCountFormat({ count: fansCount })}</Text>
      <View style={styles.actions}>
        {handleFollow && (
          <>
            <PressView bounce={false} style={styles.action} onPress={handleFollow}>
              <Text style={[styles.text, isFollow ? styles.grey : styles.red]}>{isFollow ? '已關註' : '+ 關註'}</Text>
            </PressView>
            <View style={styles.line} />
          </>
        )}
        <PressView bounce={false} style={styles.action} onPress={openHome}>
          <Text style={styles.text}>TA的主頁</Text>
        </PressView>
      </View>
    </Sheet>
  );
}

const styles = scaleStyle({
  avatar: { alignSelf: 'center', marginTop: -scalePx(60) },
  name: { margin: 20, textAlign: 'center', fontSize: 32, fontWeight: '$Medium', color: '$BlackS' },
  fans: { marginBottom: 20, textAlign: 'center', fontSize: 26, color: '$BlackL' },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '$Divider',
  },
  action: { flex: 1, height: 96, alignItems: 'center', justifyContent: 'center' },
  line: { width: StyleSheet.hairlineWidth, height: 36, backgroundColor: '$BlackXL' },
  text: { fontSize: 28, color: '$BlackS' },
  grey: { color: '$BlackL' },
  red: { color: '$Primary' },
});
