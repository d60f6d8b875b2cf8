import { View } from 'react-native';
import { Image, type ImageProps, MenuOption } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { getResizeImgURL } from '#/utils/files/resizedImages';
import { CardFacts } from './CardFacts';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';
import { articlePicture, isUnderReview } from './contentItem';
import { NotInterestedButton } from './NotInterestedButton';

interface ArticleProps {
  item: ContentItem;
  /** Whether the article is the user's own. It then has no feedback button, but a menu if `isShowCreateNFT` is set. */
  isMe?: boolean;
  isShowCreateNFT?: boolean;
  /** Called when the menu button is pressed. */
  handleClick?: () => void;
  showFeedBack?: boolean;
}

/** A card for an article, with up to three pictures in a row. */
export function ArticleItemOne(props: ArticleProps) {
  const { item } = props;
  const pictures = item.Resources?.slice(0, 3) ?? [];
  return (
    <CardFrame>
      <CardTitle title={item.Title} isUnderReview={isUnderReview(item)} />
      {pictures.length > 0 && (
        <View style={styles.pictures}>
          {pictures.map((address, index) => (
            <Picture
              key={index}
              address={address}
              style={[styles.small, index === 0 && styles.first, index === pictures.length - 1 && styles.last]}
            />
          ))}
        </View>
      )}
      <CardFacts item={item}>
        <ActionButton {...props} />
      </CardFacts>
    </CardFrame>
  );
}

/** A card for an article, with a picture to the right of the title. */
export function ArticleItemTwo({ showBorderBottom = false, ...props }: ArticleProps & { showBorderBottom?: boolean }) {
  const { item } = props;
  return (
    <CardFrame hasLine={showBorderBottom}>
      <View style={styles.beside}>
        <CardTitle
          title={item.Title}
          isUnderReview={isUnderReview(item)}
          style={styles.titleBeside}
          textStyle={styles.justified}
        />
        <Picture address={articlePicture(item)} style={[styles.small, styles.side]} />
      </View>
      <CardFacts isLight item={item}>
        <ActionButton {...props} />
      </CardFacts>
    </CardFrame>
  );
}

/** A card for an article with one large picture. */
export function ArticleItemThree(props: ArticleProps) {
  const { item } = props;
  return (
    <CardFrame>
      <CardTitle title={item.Title} isUnderReview={isUnderReview(item)} />
      <Picture address={articlePicture(item)} style={styles.large} />
      <CardFacts item={item}>
        <ActionButton {...props} />
      </CardFacts>
    </CardFrame>
  );
}

const Picture = ({ address, style }: { address?: string; style: ImageProps['style'] }) =>
  address ? (
    <Image src={getResizeImgURL(address, 500, 90)} backgroundColor="#EDEDED" keepsBackground style={style} />
  ) : null;

function ActionButton({ item, isMe, isShowCreateNFT, handleClick, showFeedBack = true }: ArticleProps) {
  if (isMe) return isShowCreateNFT ? <MenuOption style={styles.menu} onPress={handleClick} /> : null;
  return showFeedBack ? <NotInterestedButton ID={item.ID} /> : null;
}

const styles = scaleStyle({
  pictures: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 10 },
  small: { width: 228, height: 150 },
  first: { borderTopLeftRadius: 10, borderBottomLeftRadius: 10 },
  last: { borderTopRightRadius: 10, borderBottomRightRadius: 10 },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: 40 },
  titleBeside: { flex: 1 },
  justified: { textAlign: 'justify' },
  side: { borderRadius: 8 },
  large: { height: 390, marginTop: 20, borderRadius: 10 },
  menu: { paddingVertical: 4 },
});
