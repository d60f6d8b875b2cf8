import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Avatar, PressView } from '#/components';
import { explainFailure, UNKNOWN_USER } from '#/features/account';
import { useFollow } from '#/features/marks';
import { pushOrReturn } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { scalePx, scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';

interface AuthorRowProps {
  item: ContentItem;
  /** Uses the title bar's sizes: a smaller portrait and a larger name. */
  isInBar?: boolean;
  children?: ReactNode;
}

export function AuthorRow({ item, isInBar, children }: AuthorRowProps) {
  return (
    <View style={styles.row}>
      <PressView
        bounce={false}
        style={styles.author}
        onPress={() => item.UserID && pushOrReturn('SelfMedia', { ID: item.UserID }, 'ID')}
      >
        <Avatar src={item.UserPortrait} size={scalePx(isInBar ? 48 : 72)} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.name, isInBar && styles.barName]}>
            {item.UserName}
          </Text>
          {children !== undefined && <Text style={styles.facts}>{children}</Text>}
        </View>
      </PressView>
      <FollowButton item={item} />
    </View>
  );
}

function FollowButton({ item }: { item: ContentItem }) {
  const { isFollowed, mayFollow, toggleFollow } = useFollow(item.UserID, {
    attentionStatus: item.AttentionStatus,
    onFailed: (_, failure) => explainFailure(failure, '操作失敗', [UNKNOWN_USER]),
  });
  if (!mayFollow) return null;
  return (
    <PressView hitSlop={8} style={[styles.follow, isFollowed && styles.followed]} onPress={toggleFollow}>
      <Text style={styles.followText}>{i18n(isFollowed ? 'hasAttention' : 'attention')}</Text>
    </PressView>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 28, fontWeight: '$Medium', color: '#222222' },
  barName: { fontSize: 32, fontWeight: '400' },
  facts: { fontSize: 22, color: '$BlackL' },
  follow: {
    minWidth: 116,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '$Primary',
  },
  followed: { backgroundColor: '$BlackL' },
  followText: { fontSize: 28, color: '$White' },
});
