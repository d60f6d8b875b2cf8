import { Text, View } from 'react-native';
import { Image } from '#/components';
import { useRegionName } from '#/features/addresses';
import { scaleStyle } from '#/theme';
import location from '../order/location.svg';

interface AddressRowProps {
  address: string | undefined;
  regionId: number | string | undefined;
}

export function AddressRow({ address = '', regionId }: AddressRowProps) {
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

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, padding: 30 },
  picture: { width: 56, height: 56 },
  address: { flex: 1, fontSize: 26, lineHeight: 36, color: '$BlackS' },
});
