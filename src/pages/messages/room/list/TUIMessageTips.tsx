import { StyleSheet, Text, View } from 'react-native';
import { dialogColors, moderateScale } from '#/theme';
import type { Tip } from './tips';

export const TUIMessageTips = ({ prefix = '', texts: [deed, rest], memberStr }: Tip) => (
  <View style={styles.tips}>
    <Text style={styles.tipsText}>{`"${prefix}"${deed}`}</Text>
    {!!memberStr && (
      <Text numberOfLines={1} style={[styles.tipsText, styles.members]}>
        {memberStr}
      </Text>
    )}
    {!!rest && <Text style={styles.tipsText}>{rest}</Text>}
  </View>
);

const styles = StyleSheet.create({
  tips: { flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 20, paddingBottom: 15 },
  tipsText: { flexShrink: 1, fontSize: moderateScale(12), textAlign: 'center', color: '#999' },
  members: { flexShrink: 0, maxWidth: '50%', color: dialogColors.themeBlueColor },
});
