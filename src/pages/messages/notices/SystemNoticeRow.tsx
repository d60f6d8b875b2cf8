import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import type { Notice } from '#/net/contract/messages';
import { SwipeableWrap } from '#/platform/views/SwipeableWrap';
import { moderateScale, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { timeFromNow } from '#/utils/time/timeFromNow';
import { CategoryIcon } from '../components/CategoryIcon';
import { NoticeHeading } from './NoticeRow';

/** The width of the delete button in points. */
const ACTION_WIDTH = 100;

export const SystemNoticeRow = ({ notice, onDelete }: { notice: Notice; onDelete: () => void }) => (
  <SwipeableWrap
    actionsWidth={ACTION_WIDTH}
    renderActions={(close) => (
      <PressView
        bounce={false}
        style={styles.action}
        onPress={() => {
          close();
          onDelete();
        }}
      >
        <Text style={styles.actionText}>刪除</Text>
      </PressView>
    )}
  >
    <View style={styles.row}>
      <CategoryIcon name="systemNotice" size={36} />
      <View style={styles.body}>
        <NoticeHeading title="系統通知" time={useClockText(timeFromNow, notice.CreatedAt)} />
        <Text style={styles.text}>{notice.Content}</Text>
      </View>
    </View>
  </SwipeableWrap>
);

const styles = StyleSheet.create({
  action: { width: ACTION_WIDTH, alignItems: 'center', justifyContent: 'center', backgroundColor: themeMap.$Red },
  actionText: { fontSize: moderateScale(14), color: '#fff' },
  row: {
    flexDirection: 'row',
    gap: moderateScale(10),
    padding: moderateScale(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e8e8e8',
    backgroundColor: '#fff',
  },
  body: { flex: 1, gap: moderateScale(6) },
  text: { fontSize: moderateScale(14), lineHeight: moderateScale(21), color: '#333' },
});
