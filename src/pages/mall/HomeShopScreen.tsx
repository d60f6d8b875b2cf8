import { useIsFocused, useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import type { SectionList as PlatformSectionList } from 'react-native';
import { Divider, PageView, SectionList } from '#/components';
import { isOwnProduct, ListItemBest, Taobao } from '#/features/products';
import type { Sitem, TaobaoItem } from '#/net/contract/mall';
import { HomeBlocks } from './components/HomeBlocks';
import { ListSectionBest } from './components/ListSectionBest';
import { MallHeader } from './components/MallHeader';
import { useMallHome } from './useMallHome';

type BestItem = Sitem | TaobaoItem;

/** Pages are short, and each makes the list go over all drawn rows, so it keeps no more than it looks ahead. */
const SCREENS_DRAWN = 5;

const drawItem = ({ item }: { item: BestItem }) =>
  isOwnProduct(item) ? <ListItemBest item={item} /> : <Taobao item={item} />;
const Gap = () => <Divider height={20} />;

export default function HomeShopScreen() {
  const { activities, picks, best } = useMallHome();
  const isFocused = useIsFocused();
  const list = useRef<PlatformSectionList<BestItem>>(null);
  useScrollToTop(list);

  const { data, ...listProps } = best;
  return (
    <PageView
      headerHide
      headerObj={{ barStyle: isFocused ? 'light-content' : 'dark-content', statusBarProps: { animated: true } }}
    >
      <MallHeader />
      <SectionList
        ref={list}
        {...listProps}
        sections={[{ data }]}
        renderItem={drawItem}
        renderSectionHeader={({ section }) => (section.data.length ? <ListSectionBest /> : null)}
        stickySectionHeadersEnabled={false}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={<HomeBlocks activities={activities} picks={picks} />}
        windowSize={SCREENS_DRAWN}
      />
    </PageView>
  );
}
