import { Button, Toast } from '#/components';
import { useAuthRouter } from '#/features/account';
import { isUnderReview, PostHeader } from '#/features/contentCards';
import { useFollow } from '#/features/marks';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';

export function HeadlineAuthor({ item }: { item: ContentItem }) {
  const open = useAuthRouter();
  const { isFollowed, isSelf, toggleFollow } = useFollow(item.UserID, {
    attentionStatus: item.AttentionStatus,
    onDone: (follow) => follow && Toast.showInfo('關註成功'),
  });

  return (
    <PostHeader
      item={item}
      facts={`${item.Fanscount ?? 0}粉絲`}
      isUnderReview={isUnderReview(item)}
      onPortraitPress={item.UserID ? () => open('SelfMedia', { ID: item.UserID }) : undefined}
    >
      {!!item.UserID && !isSelf && (
        <Button
          title={isFollowed ? '已關註' : '關註'}
          hitSlop={8}
          style={[styles.follow, isFollowed && styles.followed]}
          textStyle={[styles.label, isFollowed && styles.followedLabel]}
          onPress={toggleFollow}
        />
      )}
    </PostHeader>
  );
}

const styles = scaleStyle({
  follow: { width: 128, height: 56, paddingHorizontal: 0 },
  followed: { backgroundColor: '$BlackXL' },
  label: { fontSize: 26 },
  // White text would be hard to read on the light grey button.
  followedLabel: { color: '$BlackM' },
});
