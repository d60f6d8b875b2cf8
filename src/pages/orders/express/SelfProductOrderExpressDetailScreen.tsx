import { ScrollView, Text, View } from 'react-native';
import { Divider, Icon, Image, PageView, statusOf } from '#/components';
import { useRegionName } from '#/features/addresses';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import type { ExpressRecord } from '#/net/contract/orders';
import { getExpressDetail } from '#/net/endpoints/orders';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { expressBrand } from '#/utils/carriers';
import { dict } from '#/utils/dict';
import { formatDate } from '#/utils/time/dates';
import { orderIcons } from '../order/icons';
import pinPicture from '../order/location.svg';
import parcelPicture from '../order/parcel.svg';

type Step = NonNullable<ExpressRecord['data']>[number];

/** The tracking history of a parcel, newest first. */
const Steps = ({ steps }: { steps: Step[] }) => (
  <View role="list" style={styles.steps}>
    {steps.map((step, index) => (
      <StepNode key={index} step={step} isFirst={index === 0} isLast={index === steps.length - 1} />
    ))}
  </View>
);

interface StepNodeProps {
  step: Step;
  isFirst: boolean;
  isLast: boolean;
}

function StepNode({ step: { status, time }, isFirst, isLast }: StepNodeProps) {
  const { $Primary, $BlackXL } = themeMap;
  return (
    <View role="listitem" style={styles.step}>
      <View style={styles.moment}>
        <FittingText style={[styles.clock, isFirst && styles.latest]}>{formatDate(time, 'HH:mm')}</FittingText>
        <FittingText style={styles.date}>{formatDate(time, 'MM-DD')}</FittingText>
      </View>
      <View style={styles.rail}>
        {!isLast && <View style={styles.line} />}
        <View style={styles.mark}>
          <Icon
            name={isFirst ? orderIcons.done : orderIcons.earlierStep}
            size={scalePx(36)}
            color={isFirst ? $Primary : $BlackXL}
          />
        </View>
      </View>
      <Text style={[styles.text, isFirst && styles.latest]}>{status}</Text>
    </View>
  );
}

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

function AddressRow({ address = '', regionId }: { address?: string; regionId?: number | string }) {
  const region = useRegionName(regionId);
  return (
    <View style={styles.row}>
      <Image src={pinPicture} style={styles.picture} />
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
  steps: { paddingTop: 10, paddingHorizontal: 30 },
  step: { minHeight: 104, flexDirection: 'row' },
  moment: { width: 90, alignItems: 'flex-end' },
  clock: { fontSize: 26, lineHeight: 36, color: '$BlackL' },
  date: { fontSize: 20, lineHeight: 28, color: '$BlackL' },
  rail: { width: 76, alignItems: 'center' },
  line: { position: 'absolute', top: 18, height: '100%', width: 2, backgroundColor: '$Divider' },
  mark: { backgroundColor: '$White' },
  text: { flex: 1, paddingBottom: 44, fontSize: 26, lineHeight: 36, color: '$BlackL' },
  latest: { color: '$BlackS' },
});
