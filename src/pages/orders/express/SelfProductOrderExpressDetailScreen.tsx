import { ScrollView, Text, View } from 'react-native';
import { Divider, Image, PageView, statusOf } from '#/components';
import { useRegionName } from '#/features/addresses';
import type { ExpressRecord } from '#/net/contract/orders';
import { getExpressDetail } from '#/net/endpoints/orders';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { expressBrand } from '#/utils/carriers';
import { dict } from '#/utils/dict';
import { scaleStyle, themeMap } from '#/theme';
import location from '../order/location.svg';
import parcelPicture from '../order/parcel.svg';
import { Steps } from './Steps';

function ParcelHead({ parcel, image }: { parcel: ExpressRecord; image: string | undefined }) {
  const { status, brand, no = '' } = parcel;
  const carrier = expressBrand[brand];
  return (
    <View style={styles.head}>
      <Image src={image || parcelPicture} style={styles.headPicture} />
      <View style={styles.words}>
        <Text style={styles.status}>{dict.expressStatus[status]}</Text>
        <Text selectable style={styles.number}>
          {carrier ? `${carrier}：${no}` : no}
        </Text>
      </View>
    </View>
  );
}

interface AddressRowProps {
  address: string | undefined;
  regionId: number | string | undefined;
}

function AddressRow({ address = '', regionId }: AddressRowProps) {
  const region = useRegionName(regionId);
  return (
    <View style={styles.row}>
      <Image src={location} style={styles.picture} />
      <Text style={styles.address}>
        [收貨地址]{region} {address}
      </Text>
    </View>
  );
}

export default function SelfProductOrderExpressDetailScreen() {
  const { id, image, address, regionId, deliveryAt } = useParams('selfProductOrderExpressDetail') ?? {};
  const record = useRequest(() => getExpressDetail({ params: { id: Number(id) }, showError: false }), { key: id });
  const parcel = record.value;
  return (
    <PageView isWhite statusObj={statusOf(record)}>
      {parcel && (
        <ScrollView>
          <ParcelHead parcel={parcel} image={image} />
          <Divider height={16} color={themeMap.$PageBg} />
          <AddressRow address={address} regionId={regionId} />
          {parcel.data && (
            <Steps steps={parcel.data.length ? parcel.data : [{ status: '已發貨', time: deliveryAt ?? '' }]} />
          )}
        </ScrollView>
      )}
    </PageView>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 30 },
  picture: { width: 56, height: 56 },
  address: { flex: 1, fontSize: 26, lineHeight: 36, color: '$BlackS' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 30 },
  headPicture: { width: 90, height: 90, borderRadius: 8 },
  words: { flex: 1, gap: 8 },
  status: { fontSize: 32, lineHeight: 42, fontWeight: '$Medium', color: '#407fff' },
  number: { fontSize: 26, lineHeight: 36, color: '$BlackM' },
});
