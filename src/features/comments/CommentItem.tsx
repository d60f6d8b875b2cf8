import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { signInAgain } from '#/features/account';
import { useLike } from '#/features/marks';
import type { CommentRecord } from '#/net/contract/comments';
import { handleLightCollection } from '#/net/endpoints/comments';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { i18n } from '#/utils/i18n';
import { dealTime } from '#/utils/time/time';
import { likeOfComment, writerName } from './commentRules';
import { WriterPortrait } from './WriterPortrait';

interface CommentItemProps {
  item: CommentRecord;
  /** Marks the comment as the one to which the others reply. */
  isLouZhu?: boolean;
  goToSelfMedia?: (UserID: number) => void;
  /** Opens the comment's replies; without this handler they are not offered. */
  showDetail?: () => void;
}

/** A comment in the list below an article or video. */
export function CommentItem({ item, isLouZhu, goToSelfMedia, showDetail }: CommentItemProps) {
  const time = <Text style={styles.time}>{useClockText(dealTime, item.CommentTime)}</Text>;
  const repliesLabel = item.CommentCount ? `${item.CommentCount} ${i18n('reply')}` : i18n('reply');
  return (
    <View role="article" style={styles.row}>
      <WriterPortrait comment={item} size={scalePx(68)} onPress={goToSelfMedia} />
      <View style={styles.column}>
        <View style={styles.top}>
          <Text numberOfLines={1} style={styles.name}>
            {writerName(item)}
          </Text>
          {isLouZhu && <Text style={styles.tag}>樓主</Text>}
          <Like comment={item} />
        </View>
        <Text style={styles.text}>{item.Content}</Text>
        {showDetail ? (
          <PressView bounce={false} hitSlop={{ top: 8, bottom: 8 }} style={styles.bottom} onPress={showDetail}>
            {time}
            <Text style={styles.replies}>{repliesLabel}</Text>
          </PressView>
        ) : (
          <View style={styles.bottom}>{time}</View>
        )}
      </View>
    </View>
  );
}

function Like({ comment }: { comment: CommentRecord }) {
  const send = () => handleLightCollection({ body: { CommentID: comment.ID }, showError: false }).catch(signInAgain);
  const { isLiked, likeNum, toggleLike } = useLike(likeOfComment(comment, send));
  return (
    <PressView
      accessibilityLabel={`${isLiked ? '取消點贊' : '點贊'} ${likeNum}`}
      bounce={false}
      // The user may be writing a comment.
      hideKeyboard={false}
      hitSlop={{ left: 15, right: 15, top: 6, bottom: 6 }}
      style={styles.like}
      onPress={toggleLike}
    >
      <Text style={[styles.count, isLiked && styles.liked]}>{likeNum}</Text>
      <Icon
        name={isLiked ? 'thumb-up-filled' : 'thumb-up'}
        size={scalePx(32)}
        color={isLiked ? themeMap.$Primary : themeMap.$BlackL}
      />
    </PressView>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 20, paddingTop: 30, paddingLeft: 30, backgroundColor: '$White' },
  column: {
    flex: 1,
    paddingRight: 30,
    paddingBottom: 30,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  top: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  name: { flexShrink: 1, fontSize: 26, fontWeight: '$Medium', color: '$BlackS' },
  tag: { fontSize: 18, color: '$BlackL' },
  like: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 'auto' },
  count: { fontSize: 26, color: '$BlackM' },
  liked: { color: '$Primary' },
  text: { marginTop: 10, fontSize: 28, lineHeight: 42, color: '$BlackS' },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: 20, marginTop: 24 },
  time: { fontSize: 22, color: '$BlackL' },
  replies: {
    paddingHorizontal: 15,
    borderRadius: 18,
    overflow: 'hidden',
    fontSize: 22,
    lineHeight: 36,
    color: '$BlackS',
    backgroundColor: '#F4F5F6',
  },
});
