import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import { LockableQRCode, useInvitation } from '#/features/invitation';
import type { BeeStat } from '#/net/contract/tasks';
import { FittingText } from '#/platform/views/FittingText';
import { moderateScale, themeMap, windowWidth } from '#/theme';
import { useUpgradeTips } from './useUpgradeTips';

/** The user's invite code as a QR code; without a code, a button that tells how to get one. */
function InviteSquare() {
  const { code, link } = useInvitation();
  const handlePressTips = useUpgradeTips('升級成為弘法者獲得邀請碼');
  const content = (
    <>
      <LockableQRCode value={link} size={moderateScale(100)} isLocked={!code} />
      <Text style={styles.caption}>推薦二維碼</Text>
    </>
  );
  if (code) return <View style={styles.square}>{content}</View>;
  return (
    <PressView bounce={false} accessibilityLabel="推薦二維碼" style={styles.square} onPress={handlePressTips}>
      {content}
    </PressView>
  );
}

const SQUARE = windowWidth * 0.4;

/** The team's totals, with the counts again in large figures below; `stat` is undefined until loaded. */
export function TeamHeader({ stat }: { stat: Partial<BeeStat> | undefined }) {
  const { TeamCount, RecommendCount, SlideCount, BeeLevel, RecommendUser, SlideUser } = stat ?? {};
  const onceKnown = (value: string | number) => (stat ? value : '--');
  const counts = [
    ['團隊人數', onceKnown(TeamCount || 0)],
    ['推薦人數', onceKnown(RecommendCount || 0)],
    ['滑落人數', onceKnown(SlideCount || 0)],
  ] as const;
  const lines = [
    ...counts,
    ['當前等級', onceKnown(BeeLevel ? `${BeeLevel}级弘法者` : '普通用戶')],
    ['推 薦 人', RecommendUser?.NickName || '-'],
    ['滑落推薦人', SlideUser?.NickName || '-'],
  ] as const;

  return (
    <>
      <View style={styles.card}>
        <InviteSquare />
        <View style={styles.panel}>
          {lines.map(([label, value]) => (
            <Text key={label} numberOfLines={1} style={styles.line}>
              {label}：<Text style={styles.value}>{value}</Text>
            </Text>
          ))}
        </View>
      </View>
      <View style={styles.counts}>
        {counts.map(([label, count], index) => (
          <View key={label} style={[styles.count, index > 0 && styles.divided]}>
            <Text style={styles.label}>{label}</Text>
            <FittingText style={styles.number}>{count}</FittingText>
          </View>
        ))}
      </View>
      <View style={styles.gap} />
      <Text accessibilityRole="header" style={styles.title}>
        推薦列表
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  panel: {
    flex: 1,
    justifyContent: 'space-evenly',
    paddingVertical: moderateScale(8),
    paddingRight: moderateScale(12),
  },
  line: { fontSize: moderateScale(13), color: themeMap.$BlackM },
  value: { color: themeMap.$BlackS },
  counts: {
    flexDirection: 'row',
    paddingVertical: moderateScale(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: themeMap.$Divider,
  },
  count: { flex: 1, alignItems: 'center', gap: moderateScale(6), paddingHorizontal: moderateScale(6) },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: themeMap.$Divider },
  label: { fontSize: moderateScale(12), color: themeMap.$BlackL },
  number: { fontSize: moderateScale(18), fontWeight: 'bold', color: themeMap.$BlackS },
  gap: { height: moderateScale(10), backgroundColor: themeMap.$PageBg },
  title: {
    padding: moderateScale(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    fontSize: moderateScale(15),
    fontWeight: 'bold',
    color: themeMap.$BlackS,
    borderColor: themeMap.$Divider,
  },
  square: { width: SQUARE, height: SQUARE, alignItems: 'center', justifyContent: 'center', gap: moderateScale(6) },
  caption: { fontSize: moderateScale(12), color: themeMap.$BlackM },
});
