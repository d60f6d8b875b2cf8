import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { useLike } from '#/features/marks';
import { handleCountFormat } from '#/features/sysConfig';
import type { CommentRecord, CommentTarget } from '#/net/contract/comments';
import { handleLightCollection } from '#/net/endpoints/comments';
import { useIsLogin } from '#/store/logins';
import { moderateScale, themeMap } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { i18n } from '#/utils/i18n';
import { timeFromNow } from '#/utils/time/timeFromNow';
import { likeOfComment, writerName } from '../commentRules';
import { WriterPortrait } from '../WriterPortrait';
import type { ReplyCache } from './replyCache';

/** What all rows of a sheet share. */
export interface CommentSheet {
  target: CommentTarget;
  authorId?: number;
  replies: ReplyCache;
  /** Closes the panel and opens the login. */
  signIn: () => void;
  goToWriter: (UserID: number) => void;
}

interface SheetRowProps {
  comment: CommentRecord;
  sheet: CommentSheet;
  isReply?: boolean;
  onReply: () => void;
  /** The comment's replies. */
  children?: ReactNode;
}

const FAINT = 'rgba(0, 0, 0, 0.25)';

/** A comment in the sheet, or a reply to one. */
export function SheetRow({ comment, sheet, isReply = false, onReply, children }: SheetRowProps) {
  const isLogin = useIsLogin();
  const { User, ReplyUser, Content, CommentTime } = comment;
  const send = () => handleLightCollection({ body: { UserID: User?.UserID, CommentID: comment.ID } });
  const { isLiked, likeNum, toggleLike } = useLike(likeOfComment(comment, send));
  const likes = handleCountFormat({ count: likeNum });
  const time = useClockText(timeFromNow, CommentTime);
  const likeColor = isLiked ? themeMap.$Primary : FAINT;
  // Signed-in users may be writing, so their keyboard stays open.
  const hideKeyboard = !isLogin;
  return (
    <View role="article" style={[styles.row, !isReply && styles.comment]}>
      <WriterPortrait comment={comment} size={moderateScale(isReply ? 24 : 32, 1)} onPress={sheet.goToWriter} />
      <View style={[styles.column, !isReply && styles.ruled]}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {writerName(comment)}
            {isReply && ReplyUser?.NickName ? ` 回复 ${ReplyUser.NickName}` : ''}
            {!!User && User.UserID === sheet.authorId && <Text style={styles.author}> 作者</Text>}
          </Text>
          <PressView
            accessibilityLabel={`${isLiked ? '取消點贊' : '點贊'} ${likes}`}
            hitSlop={10}
            hideKeyboard={hideKeyboard}
            style={styles.like}
            onPress={isLogin ? toggleLike : sheet.signIn}
          >
            <Icon name={isLiked ? 'thumb-up-filled' : 'thumb-up'} size={moderateScale(16)} color={likeColor} />
            <Text style={[styles.small, { color: likeColor }]}>{likes}</Text>
          </PressView>
        </View>
        <Text selectable style={styles.text}>
          {Content}
        </Text>
        <View style={[styles.line, styles.facts]}>
          <Text style={styles.small}>{time}</Text>
          <PressView hitSlop={10} hideKeyboard={hideKeyboard} onPress={isLogin ? onReply : sheet.signIn}>
            <Text style={[styles.small, styles.reply]}>{i18n('reply')}</Text>
          </PressView>
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: moderateScale(10) },
  comment: { paddingTop: moderateScale(12), paddingHorizontal: moderateScale(15) },
  column: { flex: 1 },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: themeMap.$Divider },
  line: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(12) },
  name: { flex: 1, fontSize: moderateScale(13), color: themeMap.$BlackL },
  author: { fontWeight: '500', color: themeMap.$Primary },
  like: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(3) },
  text: {
    marginTop: moderateScale(4),
    fontSize: moderateScale(14),
    lineHeight: moderateScale(21),
    textAlign: 'justify',
    color: themeMap.$BlackS,
  },
  facts: { marginTop: moderateScale(6), marginBottom: moderateScale(12) },
  small: { fontSize: moderateScale(12), color: themeMap.$BlackL },
  reply: { color: themeMap.$BlackM },
});
