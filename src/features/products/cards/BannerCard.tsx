import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Avatar, Icon, Image, PressView } from '#/components';
import { useShopLevel } from '#/features/account';
import type { Sitem } from '#/net/contract/mall';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { isLianSuoShopOwner, isShopOwner } from '#/utils/figures/shopLevel';
import { parseObj } from '#/utils/text/json';
import { EarningsTag } from '../EarningsTag';
import { ProfitLabel } from '../ProfitLabel';
import { calcDeduction } from '../rewards';
import { SaleProgress } from '../SaleProgress';
import { followersText, salesOf } from '../sales';
import { PriceAndBuy, type PriceAndBuyProps } from './PriceAndBuy';

const FACE = 44;

/** Recent buyers. Shop owners see fewer avatars, which overlap, to make room for their own earnings. */
function Buyers({ avatars, award, style }: Pick<Sitem, 'avatars' | 'award'> & { style: StyleProp<ViewStyle> }) {
  const level = useShopLevel();
  const isOwner = isShopOwner(level);
  if (!avatars?.length) return null;
  const count = isLianSuoShopOwner(level) ? 2 : isOwner ? 4 : 5;
  const gap = { marginLeft: isOwner ? -scalePx(15) : scalePx(2) };
  return (
    <View style={[styles.row, style]}>
      {avatars.slice(0, count).map(({ avatarUrl }, index) => (
        <Avatar key={index} src={avatarUrl} size={scalePx(FACE)} accessibilityLabel="買家" style={index > 0 && gap} />
      ))}
      <View style={[styles.more, gap]}>
        <Icon name="more" size={scalePx(30)} color={themeMap.$White} />
      </View>
      <FittingText style={styles.text}>Ta們購買了此商品</FittingText>
      <EarningsTag award={award} style={styles.earnings} />
    </View>
  );
}

interface BannerCardProps extends Pick<PriceAndBuyProps, 'state' | 'label' | 'currency' | 'dropsZeros'> {
  item: Sitem;
  /** Further rewards beside the discount. */
  rewards?: ReactNode;
  /** Content above the price. */
  children?: ReactNode;
  buyersStyle?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A card for a product with a wide picture, its sales and recent buyers. */
export function BannerCard({ item, rewards, children, buyersStyle, onPress, ...priceRow }: BannerCardProps) {
  const { name, thumbnail, thumbnailExtra, price, award, extra, avatars } = item;
  const { sold, rate } = salesOf(item);
  const followers = Number(parseObj(extra, 'followNum')) || 0;
  return (
    <PressView accessibilityRole="link" bounce={false} style={styles.card} onPress={onPress}>
      <Image src={thumbnailExtra || thumbnail} style={styles.picture} />
      <View style={styles.body}>
        <Text numberOfLines={2} style={styles.title}>
          {name}
        </Text>
        <View style={styles.tags}>
          <ProfitLabel type="deduction" value={calcDeduction(award)} />
          {rewards}
          <Text style={[styles.small, styles.followers]}>
            關註人數&nbsp;<Text style={styles.red}>{followersText(followers)}</Text>
          </Text>
        </View>
        {children}
        <PriceAndBuy price={price} size={50} {...priceRow}>
          <View style={styles.sold}>
            <SaleProgress height={13} rate={rate} />
            <Text style={styles.small}>
              已搶<Text style={styles.red}>{sold}</Text>件
            </Text>
          </View>
        </PriceAndBuy>
        <Buyers avatars={avatars} award={award} style={buyersStyle} />
      </View>
    </PressView>
  );
}

const styles = scaleStyle({
  card: { overflow: 'hidden', marginHorizontal: 20, borderRadius: 16, backgroundColor: '$White' },
  picture: { height: 340 },
  body: { gap: 10, padding: 20 },
  title: { fontSize: 30, lineHeight: 42, fontWeight: '$Medium', color: '$BlackS' },
  tags: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  followers: { marginLeft: 'auto' },
  sold: { gap: 4, paddingTop: 10 },
  small: { fontSize: 22, color: '$BlackL' },
  red: { color: '$Red' },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  more: {
    width: FACE,
    height: FACE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: FACE / 2,
    backgroundColor: '$BlackXL',
  },
  text: { flex: 1, marginHorizontal: 8, fontSize: 21, color: '$BlackL' },
  earnings: { flexShrink: 0 },
});
