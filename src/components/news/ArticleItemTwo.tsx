import { Text } from 'react-native';
import type { ContentItem } from '#/net/contract/items';
import { getResizeImgURL } from '#/utils/mediaFiles';
import { scaleStyle } from '#/utils/theme';
import { NotInterestedButton } from './NotInterestedButton';
import { SidePictureCard } from './SidePictureCard';

const underReview = 4;

export function ArticleItemTwo({ item }: { item: ContentItem }) {
  const picture = item.Resources?.[0] ?? item.CoverURL;
  return (
    <SidePictureCard
      item={item}
      picture={picture && getResizeImgURL(picture, 500, 90)}
      mark={item.Status === underReview && <Text style={styles.review}> * 待審核</Text>}
      menu={<NotInterestedButton ID={item.ID} />}
    />
  );
}

const styles = scaleStyle({ review: { fontSize: 22, color: '$Primary' } });
