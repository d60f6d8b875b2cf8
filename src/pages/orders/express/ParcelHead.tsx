import { Text, View } from 'react-native';
import { Image } from '#/components';
import type { ExpressRecord } from '#/net/contract/orders';
import { expressBrand } from '#/utils/carriers';
import { dict } from '#/utils/dict';
import { scaleStyle } from '#/theme';
import parcelPicture from '../order/parcel.svg';

export function ParcelHead({ parcel, image }: { parcel: ExpressRecord; image: string | undefined }) {
  const { status, brand, no = '' } = parcel;
  const carrier = expressBrand[brand];
  return (
    <View style={styles.head}>
      <Image src={image || parcelPicture} style={styles.picture} />
      <View style={styles.words}>
        <Text style={styles.status}>{dict.expressStatus[status]}</Text>
        <Text selectable style={styles.number}>
          {carrier ? `${carrier}：${no}` : no}
        </Text>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  head: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 30 },
  picture: { width: 90, height: 90, borderRadius: 8 },
  words: { flex: 1, gap: 8 },
  status: { fontSize: 32, lineHeight: 42, fontWeight: '$Medium', color: '#407fff' },
  number: { fontSize: 26, lineHeight: 36, color: '$BlackM' },
});
