import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import type { Sitem } from '#/net/contract/mall';
import { parseObj } from '#/utils/text/json';
import { scaleStyle } from '#/theme';
import { ProfitLabel } from '../ProfitLabel';
import { calcDeduction } from '../rewards';
import { SaleProgress } from '../SaleProgress';
import { followersText, salesOf } from '../sales';
import { Buyers } from './Buyers';
import { PriceAndBuy, type PriceAndBuyProps } from './PriceAndBuy';

interface BannerCardProps extends Pick<PriceAndBuyProps, 'state' | 'label' | 'currency' | 'dropsZeros'> {
  item: Sitem;
  /** Further rewards beside the discount. */
  rewards?: ReactNode;
  /** Content above the price. */
  children?: ReactNode;
  onPress: () => void;
}

/** A card for a product with a wide picture, its sales and recent buyers. */
export function BannerCard({ item, rewards, children, onPress, ...priceRow }: BannerCardProps) {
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
            <SaleProgress width={160} height={13} rate={rate} />
            <Text style={styles.small}>
              已搶<Text style={styles.red}>{sold}</Text>件
            </Text>
          </View>
        </PriceAndBuy>
        {!!avatars?.length && <Buyers avatars={avatars} award={award} />}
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
});
