import { ScrollView } from 'react-native';
import { Divider, PageView, statusOf } from '#/components';
import { getExpressDetail } from '#/net/endpoints/orders';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { themeMap } from '#/theme';
import { AddressRow } from './AddressRow';
import { ParcelHead } from './ParcelHead';
import { Steps } from './Steps';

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
