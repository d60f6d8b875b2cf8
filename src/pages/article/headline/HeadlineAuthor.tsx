import { Button, Toast } from '#/components';
import { isUnderReview, ItemChange, type OnItemChange, PostHeader } from '#/features/contentCards';
import { tellFollowFailure, useFollow } from '#/features/follows';
import type { ContentItem } from '#/net/contract/items';
import { useIsLogin } from '#/store/logins';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';

interface HeadlineAuthorProps {
  item: ContentItem;
  onChange?: OnItemChange;
}

export function HeadlineAuthor({ item, onChange }: HeadlineAuthorProps) {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  const { isFollowed, isSelf, toggleFollow } = useFollow(item.UserID, {
    attentionStatus: item.AttentionStatus,
    onFailed: tellFollowFailure,
    onDone(follow) {
      if (follow) Toast.showInfo('關註成功');
      onChange?.(ItemChange.follow, item.ID, follow ? 2 : 1);
    },
  });
  const openAuthor = () => (isLogin ? navigation.push('SelfMedia', { ID: item.UserID }) : navigation.navigate('Login'));

  return (
    <PostHeader
      item={item}
      facts={`${item.Fanscount ?? 0}粉絲`}
      isUnderReview={isUnderReview(item)}
      onPortraitPress={openAuthor}
    >
      {!isSelf && (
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
  // White can hardly be read on the light grey.
  followedLabel: { color: '$BlackM' },
});
