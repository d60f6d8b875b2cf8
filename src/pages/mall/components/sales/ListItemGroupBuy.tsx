import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { calcDeduction, PriceAndBuy, ProfitLabel, SaleProgress } from '#/features/products';
import type { Sitem } from '#/net/contract/mall';
import { parseObj } from '#/utils/json';
import { scaleStyle } from '#/utils/theme';
import { dayOfSlot, followersText } from '../../slots';
import { Buyers } from './Buyers';
import { useSale } from './useSale';

const WORDING = { open: '立即購買', upcoming: '即將開團' };

export function ListItemGroupBuy({ item, startAt }: { item: Sitem; startAt: string }) {
  const { name, thumbnail, thumbnailExtra, price, award, extra, avatars } = item;
  const { sold, rate, button, press } = useSale(item, dayOfSlot(startAt) === 'future', WORDING);
  const followers = Number(parseObj(extra, 'followNum')) || 0;
  return (
    <PressView accessibilityRole="link" bounce={false} style={styles.card} onPress={press}>
      <Image src={thumbnailExtra || thumbnail} style={styles.picture} />
      <View style={styles.body}>
        <Text numberOfLines={2} style={styles.title}>
          {name}
        </Text>
        <View style={styles.tags}>
          <ProfitLabel type="deduction" value={calcDeduction(award)} />
          <Text style={[styles.small, styles.followers]}>
            關註人數&nbsp;<Text style={styles.red}>{followersText(followers)}</Text>
          </Text>
        </View>
        <PriceAndBuy price={price} size={50} {...button}>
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
  tags: { flexDirection: 'row', alignItems: 'center' },
  followers: { marginLeft: 'auto' },
  sold: { gap: 4, paddingTop: 10 },
  small: { fontSize: 22, color: '$BlackL' },
  red: { color: '$Red' },
});
