import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FlatList, Icon, PageView, PressView, statusOf } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import type { Receiver } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { ReceiverWords } from '../components/ReceiverWords';
import { orderIcons } from '../order/icons';
import { useAddresses } from './useAddresses';

interface ReceiverCardProps {
  item: Receiver;
  /** Selects the address; undefined unless the list was opened to choose one. */
  onChoose?: (receiver: Receiver) => void;
  onEdit: (receiver: Receiver) => void;
}

function ReceiverCard({ item, onChoose, onEdit }: ReceiverCardProps) {
  const words = (
    <ReceiverWords receiver={item}>
      {!!item.idCard && <Icon name={orderIcons.identity} size={scalePx(36)} color={themeMap.$BlackL} />}
      {!!item.isDefault && <Text style={styles.tag}>默認</Text>}
    </ReceiverWords>
  );
  return (
    <View style={styles.card}>
      {onChoose ? (
        <PressView bounce={false} style={styles.words} onPress={() => onChoose(item)}>
          {words}
        </PressView>
      ) : (
        <View style={styles.words}>{words}</View>
      )}
      <PressView accessibilityLabel={`編輯 ${item.address}`} style={styles.edit} onPress={() => onEdit(item)}>
        <Icon name="pencil" size={scalePx(40)} color={themeMap.$BlackL} />
      </PressView>
    </View>
  );
}

export default function SelfProductAddressScreen() {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { selectCallback, shouldSelect = true } = useParams('selfProductAddress') ?? {};
  const addresses = useAddresses();

  const getAddressListCallback = (isChanged: boolean) => {
    if (isChanged) addresses.reload();
  };
  const add = () => navigation.push('selfProductAddressEdit', { isEdit: false, getAddressListCallback });
  const edit = (receiver: Receiver) =>
    navigation.push('selfProductAddressEdit', { ...receiver, isEdit: true, getAddressListCallback });

  function choose(receiver: Receiver) {
    selectCallback?.(receiver);
    navigation.goBack();
  }

  return (
    <PageView
      reachesEdge
      headerObj={{
        rightComponent: { icon: 'plus', color: themeMap.$Primary, accessibilityLabel: '新增', onPress: add },
      }}
      // `reload` could hide the error if the user's retry fails.
      statusObj={statusOf({ ...addresses, reload: addresses.refresh })}
    >
      <FlatList
        data={addresses.value}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <ReceiverCard item={item} onChoose={selectCallback && shouldSelect ? choose : undefined} onEdit={edit} />
        )}
      />
      <View style={[styles.add, { paddingBottom: bottom }]}>
        <PressView style={styles.row} onPress={add}>
          <Icon name={orderIcons.add} size={scalePx(40)} color={themeMap.$Primary} />
          <Text style={styles.text}>新增地址</Text>
        </PressView>
      </View>
    </PageView>
  );
}

const styles = scaleStyle({
  add: { backgroundColor: '$White' },
  row: { height: 100, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { fontSize: 30, color: '$Primary' },
  card: { flexDirection: 'row', marginTop: 20, marginHorizontal: 20, borderRadius: 16, backgroundColor: '$White' },
  words: { flex: 1, flexDirection: 'row', paddingVertical: 30, paddingLeft: 30 },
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
