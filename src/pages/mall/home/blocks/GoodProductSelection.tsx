import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { useProductLinks } from '#/features/products';
import { useStackNavigation } from '#/navigation';
import type { Sitem } from '#/net/contract/mall';
import { useShopSettings } from '#/store/selectors';
import { moderateScale, scaleStyle, windowWidth } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { Shelf } from './Shelf';

/** Three products fit into the shelf's width. Their pictures are a little higher than wide. */
const CELL = { width: (windowWidth - moderateScale(40)) / 3 };
const PICTURE = { height: (windowWidth - moderateScale(10)) / 3 };

export function GoodProductSelection({ source }: { source: Sitem[] }) {
  const navigation = useStackNavigation();
  const { openDetail } = useProductLinks();
  const gatherId = useShopSettings()?.pickGatherId;

  function handleGoMore() {
    if (gatherId) navigation.navigate('productList', { gatherId: String(gatherId) });
  }

  return (
    <Shelf title="Kestro甄選" more="更多甄選" isTitlePressable style={styles.shelf} onMore={handleGoMore}>
      {source.map((item) => (
        <View key={item.id} style={CELL}>
          <PressView accessibilityRole="link" accessibilityLabel={item.name} onPress={() => openDetail(item)}>
            <Image src={item.thumbnail} style={[styles.picture, PICTURE]} />
          </PressView>
          <Text numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
          <Text style={styles.price}>HK$ {calcPrice(item.price, 2, true)}</Text>
        </View>
      ))}
    </Shelf>
  );
}

const styles = scaleStyle({
  shelf: { marginTop: 20 },
  picture: { borderRadius: 12 },
  name: { marginTop: 12, fontSize: 24, color: '$BlackS' },
  price: { marginTop: 4, fontSize: 28, fontWeight: '$Medium', color: '$Red' },
});
