import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { useRegionName } from '#/features/addresses';
import type { Receiver } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/utils/theme';
import { orderIcons } from '../order/icons';

interface ReceiverCardProps {
  item: Receiver;
  /** Missing where no address is asked for. */
  onChoose?: (receiver: Receiver) => void;
  onEdit: (receiver: Receiver) => void;
}

export function ReceiverCard({ item, onChoose, onEdit }: ReceiverCardProps) {
  const { name, phonenum, idCard, isDefault, regionId, address } = item;
  const region = useRegionName(regionId, '');
  const content = (
    <View style={styles.column}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.phone}>{phonenum}</Text>
        {!!idCard && <Icon name={orderIcons.identity} size={scalePx(36)} color={themeMap.$BlackL} />}
        {!!isDefault && <Text style={styles.tag}>默認</Text>}
      </View>
      <Text style={styles.address}>
        {region}
        {address}
      </Text>
    </View>
  );
  return (
    <View style={styles.card}>
      {onChoose ? (
        <PressView bounce={false} style={styles.choice} onPress={() => onChoose(item)}>
          {content}
        </PressView>
      ) : (
        <View style={styles.choice}>{content}</View>
      )}
      <PressView accessibilityLabel="編輯" style={styles.edit} onPress={() => onEdit(item)}>
        <Icon name="pencil" size={scalePx(40)} color={themeMap.$BlackL} />
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  card: { flexDirection: 'row', marginTop: 20, marginHorizontal: 20, borderRadius: 16, backgroundColor: '$White' },
  choice: { flex: 1 },
  column: { gap: 14, paddingVertical: 30, paddingLeft: 30 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flexShrink: 1, fontSize: 32, fontWeight: '$Medium', color: '$BlackS' },
  phone: { fontSize: 28, color: '$BlackM' },
  tag: {
    paddingHorizontal: 10,
    borderRadius: 6,
    fontSize: 20,
    lineHeight: 32,
    color: '$Primary',
    backgroundColor: '#feeeee',
  },
  address: { fontSize: 26, lineHeight: 38, color: '$BlackM' },
  edit: { width: 110, alignItems: 'center', justifyContent: 'center' },
});
