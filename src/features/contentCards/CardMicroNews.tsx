import { BHVStat } from '#/features/behaviour';
import type { ContentItem } from '#/net/contract/items';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { Icon, MenuOption, PressCard, PressView } from '#/components';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';
import { isUnderReview, microNewsParams } from './contentItem';
import { askToDelete, showOwnItemMenu } from './deleteItem';
import { MicroNewsBody } from './MicroNewsBody';
import { NotInterestedButton } from './NotInterestedButton';
import { PostBar } from './PostBar';
import { PostHeader } from './PostHeader';

interface CardMicroNewsProps {
  dataItem: ContentItem;
  /** Whether the post is the user's own. It can then be deleted, and has a menu if `isShowCreateNFT` is set. */
  isMe?: boolean;
  isShowCreateNFT?: boolean;
  /** `false` hides the menu and the feedback button, and disables the avatar. */
  showHeaderMenu?: boolean;
  /** Called when the avatar is pressed. */
  onImage?: () => void;
  onDeleted?: () => void;
}

/** A news post in a list. */
export function CardMicroNews({
  dataItem: item,
  isMe = false,
  isShowCreateNFT = false,
  showHeaderMenu = true,
  onImage,
  onDeleted = () => {},
}: CardMicroNewsProps) {
  const navigation = useStackNavigation();
  const handleSkipDetail = () => navigation.push('microNewsDetail', microNewsParams(item));

  return (
    <CardFrame style={styles.card}>
      <PostHeader
        item={item}
        isUnderReview={isUnderReview(item)}
        onPortraitPress={showHeaderMenu ? onImage : undefined}
      >
        {isMe && showHeaderMenu && isShowCreateNFT && (
          <MenuOption onPress={() => showOwnItemMenu(item.ID, onDeleted)} />
        )}
        {isMe && (
          <PressView accessibilityLabel="刪除" hitSlop={10} onPress={() => askToDelete(item.ID, onDeleted)}>
            <Icon name="delete" size={scalePx(36)} color={themeMap.$Primary} />
          </PressView>
        )}
        {!isMe && showHeaderMenu && <NotInterestedButton ID={item.ID} itemType="microNews" />}
      </PostHeader>
      <PressCard onPress={handleSkipDetail}>
        <CardTitle title={item.Title} style={styles.title} />
        <MicroNewsBody item={item} onMore={handleSkipDetail} />
      </PressCard>
      <PostBar
        item={item}
        onComment={handleSkipDetail}
        onLiked={(isLiked) => BHVStat(item.ID, isLiked ? 'like' : 'unlike', 'microNews')}
      />
    </CardFrame>
  );
}

const styles = scaleStyle({
  card: { paddingTop: 28, paddingBottom: 0 },
  title: { marginTop: 16, fontSize: 30, lineHeight: 44 },
});
