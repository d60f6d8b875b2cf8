import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { Text, View } from 'react-native';
import { FlatList, Image, type ListHandle, LoadMoreView, PageView } from '#/components';
import { isOwnProduct, ListItemBest, Taobao } from '#/features/products';
import type { Sitem, TaobaoItem } from '#/net/contract/mall';
import { skippedOffscreen } from '#/platform/views/offscreenStyles';
import { scaleStyle } from '#/theme';
import { HomeBlocks } from './HomeBlocks';
import { MallHeader } from './MallHeader';
import ornament from './ornament.svg';
import { useMallHome } from './useMallHome';

const ListSectionBest = () => (
  <View style={styles.bestRow}>
    <Image src={ornament} style={styles.ornament} />
    <Text accessibilityRole="header" style={styles.title}>
      精選好貨
    </Text>
    <Image src={ornament} style={[styles.ornament, styles.mirrored]} />
  </View>
);

const drawItem = ({ item }: { item: Sitem | TaobaoItem }) => (
  <View style={styles.row}>{isOwnProduct(item) ? <ListItemBest item={item} /> : <Taobao item={item} />}</View>
);

export default function HomeShopScreen() {
  const { blocks, best } = useMallHome();
  const list = useRef<ListHandle>(null);
  useScrollToTop(list);

  return (
    <PageView headerHide headerObj={{ barStyle: 'light-content', statusBarProps: { animated: true } }}>
      <MallHeader />
      <FlatList
        ref={list}
        {...best}
        keepsPlace
        renderItem={drawItem}
        ListHeaderComponent={
          <>
            {blocks && <HomeBlocks {...blocks} />}
            {best.data.length > 0 && <ListSectionBest />}
          </>
        }
        ListHeaderComponentStyle={skippedOffscreen}
        ListEmptyComponent={<LoadMoreView isNotMore style={styles.end} />}
        // Only one initial row: the first rows are below the fold, and a list never unmounts its initial rows.
        initialNumToRender={1}
        // Only five screen heights of rows stay mounted, because rows hold no state.
        windowSize={5}
      />
    </PageView>
  );
}

const styles = scaleStyle({
  row: { paddingBottom: 20 },
  end: { paddingTop: 20 },
  bestRow: { height: 98, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  ornament: { width: 60, height: 19 },
  mirrored: { transform: [{ scaleX: -1 }] },
  title: { fontSize: 32, fontWeight: 'bold', color: '#4c5058' },
});
