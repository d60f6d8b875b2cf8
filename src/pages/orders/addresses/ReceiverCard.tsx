import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import type { Receiver } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { ReceiverWords } from '../components/ReceiverWords';
import { orderIcons } from '../order/icons';

interface ReceiverCardProps {
  item: Receiver;
  /** Selects the address; undefined unless the list was opened to choose one. */
  onChoose?: (receiver: Receiver) => void;
  onEdit: (receiver: Receiver) => void;
}

export function ReceiverCard({ item, onChoose, onEdit }: ReceiverCardProps) {
  const content = (
    <View style={styles.content}>
      <ReceiverWords receiver={item}>
        {!!item.idCard && <Icon name={orderIcons.identity} size={scalePx(36)} color={themeMap.$BlackL} />}
        {!!item.isDefault && <Text style={styles.tag}>默認</Text>}
      </ReceiverWords>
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
  content: { flexDirection: 'row', paddingVertical: 30, paddingLeft: 30 },
  tag: {
    paddingHorizontal: 10,
    borderRadius: 6,
    fontSize: 20,
    lineHeight: 32,
    color: '$Primary',
    backgroundColor: '#feeeee',
  },
  edit: { width: 110, alignItems: 'center', justifyContent: 'center' },
});
