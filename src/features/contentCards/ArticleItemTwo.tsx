import { Text } from 'react-native';
import type { ContentItem } from '#/net/contract/items';
import { getResizeImgURL } from '#/utils/mediaFiles';
import { scaleStyle } from '#/utils/theme';
import { MenuOption } from '#/components';
import { NotInterestedButton } from './NotInterestedButton';
import { SidePictureCard } from './SidePictureCard';

const UNDER_REVIEW = 4;

interface ArticleItemTwoProps {
  item: ContentItem;
  /** The user's own article has no feedback button, but a menu when `isShowCreateNFT` is set. */
  isMe?: boolean;
  isShowCreateNFT?: boolean;
  /** The menu was pressed. */
  handleClick?: () => void;
  showBorderBottom?: boolean;
  showFeedBack?: boolean;
}

export function ArticleItemTwo({
  item,
  isMe = false,
  isShowCreateNFT = false,
  handleClick,
  showBorderBottom,
  showFeedBack = true,
}: ArticleItemTwoProps) {
  const picture = item.Resources?.[0] ?? item.CoverURL;
  const menu = isMe
    ? isShowCreateNFT && <MenuOption style={styles.menu} onPress={handleClick} />
    : showFeedBack && <NotInterestedButton ID={item.ID} />;
  return (
    <SidePictureCard
      item={item}
      picture={picture && getResizeImgURL(picture, 500, 90)}
      mark={item.Status === UNDER_REVIEW && <Text style={styles.review}> * 待審核</Text>}
      menu={menu}
      showBorderBottom={showBorderBottom}
    />
  );
}

const styles = scaleStyle({ review: { fontSize: 22, color: '$Primary' }, menu: { paddingVertical: 4 } });
