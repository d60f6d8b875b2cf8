import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, Image, PressView } from '#/components';
import type { Notice } from '#/net/contract/messages';
import { moderateScale } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { formatChatTime } from '#/utils/time/dates';
import { goPreviewDetail, openProfile } from './noticeLinks';

interface NoticeRowProps {
  notice: Notice;
  /** The text of the comment that the notice is about. */
  comment?: string;
  /** The title of the article or video that the notice is about. */
  itemName?: string;
}

/** A notice about a like or comment on one of the user's works. */
export const NoticeRow = ({ notice, comment, itemName }: NoticeRowProps) => (
  <View style={styles.row}>
    <PressView
      accessibilityLabel={notice.RelationUser?.NickName ?? '用戶'}
      onPress={() => openProfile(notice.RelationUserID)}
    >
      <Avatar src={notice.RelationUser?.Portrait} size={moderateScale(40)} />
    </PressView>
    <View style={styles.body}>
      <NoticeHeading title={notice.Title} time={useClockText(formatChatTime, notice.CreatedAt)} />
      {comment !== undefined && <Text style={styles.comment}>{comment}</Text>}
      <PressView bounce={false} style={styles.item} onPress={() => goPreviewDetail(notice)}>
        <View style={styles.picture}>
          {!!notice.Images && <Image src={notice.Images} style={StyleSheet.absoluteFill} />}
          {notice.Source === 'video' && <Icon name="play" size={moderateScale(20)} color="#fff" />}
        </View>
        <Text numberOfLines={2} style={styles.name}>
          {itemName}
        </Text>
      </PressView>
    </View>
  </View>
);

interface NoticeHeadingProps {
  title: string;
  time: string;
  children?: ReactNode;
}

export const NoticeHeading = ({ title, time, children }: NoticeHeadingProps) => (
  <View style={styles.heading}>
    <View style={styles.titleLine}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
    <Text style={styles.time}>{time}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: moderateScale(10), paddingTop: moderateScale(12), paddingLeft: moderateScale(15) },
  body: {
    flex: 1,
    gap: moderateScale(8),
    paddingBottom: moderateScale(12),
    paddingRight: moderateScale(15),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e8e8e8',
  },
  heading: { minHeight: moderateScale(40), justifyContent: 'center', gap: moderateScale(3) },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, fontSize: moderateScale(14), color: '#222' },
  time: { fontSize: moderateScale(11), color: '#999' },
  comment: { fontSize: moderateScale(14), lineHeight: moderateScale(20), color: '#333' },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(8),
    padding: moderateScale(5),
    borderRadius: moderateScale(4),
    backgroundColor: '#f4f5f7',
  },
  picture: {
    width: moderateScale(50),
    height: moderateScale(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(3),
    backgroundColor: '#dfe2e6',
    overflow: 'hidden',
  },
  name: { flex: 1, fontSize: moderateScale(13), lineHeight: moderateScale(19), color: '#666' },
});
