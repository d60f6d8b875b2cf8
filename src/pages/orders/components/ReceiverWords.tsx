import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useRegionName } from '#/features/addresses';
import type { Receiver } from '#/net/contract/orders';
import { scaleStyle } from '#/theme';

interface ReceiverWordsProps {
  receiver: Partial<Receiver>;
  /** Badges after the phone number. */
  children?: ReactNode;
}

export function ReceiverWords({ receiver: { name, phonenum, regionId, address }, children }: ReceiverWordsProps) {
  const region = useRegionName(regionId, '');
  return (
    <View style={styles.words}>
      <View style={styles.person}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.phone}>{phonenum}</Text>
        {children && <View style={styles.badges}>{children}</View>}
      </View>
      <Text style={styles.address}>
        {region}
        {address}
      </Text>
    </View>
  );
}

const styles = scaleStyle({
  words: { flex: 1, gap: 10 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flexShrink: 1, fontSize: 32, fontWeight: '$Medium', color: '$BlackS' },
  phone: { flexShrink: 0, fontSize: 28, color: '$BlackM' },
  badges: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  address: { fontSize: 26, lineHeight: 36, color: '$BlackM' },
});
