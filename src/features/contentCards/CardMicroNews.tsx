import { useState } from 'react';
import { BHVStat } from '#/features/behaviour';
import type { ContentItem } from '#/net/contract/items';
import { useIsLogin } from '#/store/logins';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { Icon, MenuOption, PressView } from '#/components';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';
import { isUnderReview, microNewsParams } from './contentItem';
import { askToDelete, showOwnItemMenu } from './deleteItem';
import { ItemChange, LIKED, type OnItemChange } from './itemChanges';
import { MicroNewsBody } from './MicroNewsBody';
import { NotInterestedButton } from './NotInterestedButton';
import { PostBar } from './PostBar';
import { PostHeader } from './PostHeader';
import { useCardItem } from './useCardItem';

interface CardMicroNewsProps {
  dataItem: ContentItem;
  /** The user's own post can be deleted, and has a menu when `isShowCreateNFT` is set. */
  isMe?: boolean;
  isShowCreateNFT?: boolean;
  /** False leaves out menu and feedback, and the portrait takes no press. */
  showHeaderMenu?: boolean;
  /** The portrait was pressed. */
  onImage?: () => void;
  onCallback?: OnItemChange;
}

/** A micro headline in a list. */
export function CardMicroNews({
  dataItem,
  isMe = false,
  isShowCreateNFT = false,
  showHeaderMenu = true,
  onImage,
  onCallback,
}: CardMicroNewsProps) {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  const { item, report, toggleLike } = useCardItem(dataItem, onCallback);
  const [isDeleted, setDeleted] = useState(false);
  if (isDeleted) return null;

  const openDetail = () => navigation.push('microNewsDetail', { ...microNewsParams(item), onCallback: report });
  const onDeleted = () => {
    setDeleted(true);
    report(ItemChange.delete, item.ID);
  };
  const like = async () => {
    if (!isLogin) return navigation.push('Login');
    const state = await toggleLike();
    if (state) BHVStat(item.ID, state === LIKED ? 'like' : 'unlike', 'microNews');
  };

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
      <PressView accessibilityRole="link" onPress={openDetail}>
        <CardTitle title={item.Title} style={styles.title} />
        <MicroNewsBody item={item} onMore={openDetail} />
      </PressView>
      <PostBar item={item} onComment={openDetail} onLike={like} />
    </CardFrame>
  );
}

const styles = scaleStyle({
  card: { paddingTop: 28, paddingBottom: 0 },
  title: { marginTop: 16, fontSize: 30, lineHeight: 44 },
});
