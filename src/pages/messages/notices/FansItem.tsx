import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, PressView } from '#/components';
import { useFollow } from '#/features/marks';
import type { Notice } from '#/net/contract/messages';
import { moderateScale, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { formatChatTime } from '#/utils/time/dates';
import { showToast } from '#/utils/toasts';
import { NoticeHeading } from './NoticeRow';
import { openProfile } from './noticeLinks';

export function FansItem({ notice: { Title, CreatedAt, RelationUserID, RelationUser } }: { notice: Notice }) {
  const { isFollowed, toggleFollow } = useFollow(RelationUserID, {
    attentionStatus: RelationUser?.AttentionStatus,
    Kind: 1,
    onFailed: (follow) => showToast(follow ? '關註失敗' : '取消關註失敗'),
  });
  const open = () => openProfile(RelationUserID);
  return (
    <View style={styles.row}>
      <PressView accessibilityLabel={RelationUser?.NickName ?? '用戶'} onPress={open}>
        <Avatar src={RelationUser?.Portrait} size={moderateScale(40)} />
      </PressView>
      <View style={styles.body}>
        <PressView bounce={false} style={styles.texts} onPress={open}>
          <NoticeHeading title={Title} time={useClockText(formatChatTime, CreatedAt)} />
        </PressView>
        <PressView style={[styles.button, isFollowed && styles.followed]} onPress={toggleFollow}>
          {!isFollowed && <Icon name="plus" size={moderateScale(11)} color={themeMap.$Primary} />}
          <Text style={[styles.text, isFollowed && styles.followedText]}>{isFollowed ? '已回關' : '回關'}</Text>
        </PressView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(10), paddingLeft: moderateScale(15) },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(10),
    paddingVertical: moderateScale(8),
    paddingRight: moderateScale(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e8e8e8',
  },
  texts: { flex: 1 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    width: moderateScale(60),
    height: moderateScale(30),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: themeMap.$Primary,
    borderRadius: moderateScale(4),
  },
  followed: { borderColor: '#bbb' },
  text: { fontSize: moderateScale(12), color: themeMap.$Primary },
  followedText: { color: '#999' },
});
