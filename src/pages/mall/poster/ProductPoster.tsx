import { StyleSheet, Text, View } from 'react-native';
import { Image, PosterAvatar, PosterPicture, QRCode } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { marketPriceOf } from '#/features/products';
import type { SelfProduct } from '#/net/contract/mall';
import { useShopUser } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import artwork from './artwork.svg';

/** The share poster of a product, with the user who recommends it and a QR code of the app. */
export function ProductPoster({ product }: { product: SelfProduct }) {
  const { thumbnail, price, name } = product;
  const marketPrice = marketPriceOf(product);
  const sharer = useShopUser();
  return (
    <View style={styles.poster}>
      <Image src={artwork} resizeMode="stretch" style={StyleSheet.absoluteFill} />
      <PosterAvatar src={sharer?.avatarUrl} size={scalePx(50)} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.sharer}>
        {sharer?.name}
      </Text>
      <PosterPicture src={thumbnail} style={styles.picture} />
      <View style={styles.prices}>
        <Text style={styles.price}>
          HK$<Text style={styles.amount}>{calcPrice(price)}</Text>
        </Text>
        {marketPrice > 0 && <Text style={styles.market}>HK${calcPrice(marketPrice)}</Text>}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <View style={styles.code}>
        <QRCode value={buildConfig.DOWNLOAD_PAGE} size={scalePx(166)} />
      </View>
    </View>
  );
}

const styles = scaleStyle({
  poster: { width: 536, height: 952 },
  avatar: { position: 'absolute', left: 21, top: 21 },
  sharer: { position: 'absolute', left: 81, top: 36, maxWidth: 400, fontSize: 20, color: '$BlackL' },
  picture: { position: 'absolute', left: 44, top: 153, width: 448, height: 448, backgroundColor: '$PageBg' },
  prices: { position: 'absolute', left: 44, bottom: 307, flexDirection: 'row', alignItems: 'baseline', gap: 20 },
  price: { fontSize: 24, color: '$Red' },
  amount: { fontSize: 36 },
  market: { fontSize: 24, textDecorationLine: 'line-through', color: '#9399a5' },
  name: { position: 'absolute', left: 43, top: 663, maxWidth: 448, fontSize: 20, color: '#000' },
  code: { position: 'absolute', left: 62, bottom: 65 },
});
