import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import type { FeedbackEntry } from '#/net/contract/support';
import { moderateScale, scalePx, themeMap } from '#/theme';
import { formatDate } from '#/utils/time/dates';
import { READ, replyOf } from '../feedbackEntry';

const OPEN_ENVELOPE = {
  line: 'M3 10.4a3 3 0 0 1 1.4-2.5l6-3.8a3 3 0 0 1 3.2 0l6 3.8a3 3 0 0 1 1.4 2.5v6.1a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3zM4 9.8l6.6 4.3a2.6 2.6 0 0 0 2.8 0L20 9.8',
};

export const FeedbackRow = ({ entry, onPress }: { entry: FeedbackEntry; onPress: () => void }) => (
  <PressView bounce={false} style={styles.row} onPress={onPress}>
    <ReadMarker isRead={entry.ReadStatus === READ} />
    <View style={styles.texts}>
      <Text numberOfLines={5} style={styles.content}>
        {entry.Content}
      </Text>
      <Text style={styles.fact}>反饋時間：{formatDate(entry.CreatedAt)}</Text>
      <Text numberOfLines={1} style={styles.fact}>
        客服回復：{replyOf(entry.Extra) || '等待工作人員處理'}
      </Text>
    </View>
  </PressView>
);

const ReadMarker = ({ isRead }: { isRead: boolean }) => (
  <View role="img" accessibilityLabel={isRead ? '已讀' : '未讀'} style={[styles.marker, isRead && styles.read]}>
    <Icon
      name={isRead ? OPEN_ENVELOPE : 'envelope'}
      size={moderateScale(18)}
      color={isRead ? themeMap.$BlackL : themeMap.$Primary}
    />
  </View>
);

const markerSize = moderateScale(34);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: scalePx(24),
    marginHorizontal: scalePx(30),
    paddingVertical: scalePx(30),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  marker: {
    width: markerSize,
    height: markerSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: markerSize / 2,
    backgroundColor: '#FEEEEE',
  },
  read: { backgroundColor: themeMap.$PageBg },
  texts: { flex: 1 },
  content: {
    marginBottom: moderateScale(8),
    fontSize: moderateScale(14),
    lineHeight: moderateScale(21),
    color: themeMap.$BlackS,
  },
  fact: { fontSize: moderateScale(12), lineHeight: moderateScale(19), color: themeMap.$BlackL },
});
