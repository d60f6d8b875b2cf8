import { StyleSheet } from 'react-native';
import { Alert, Empty, FlatList } from '#/components';
import { STILL_LOADING, useHaveArrived, useInfinityList } from '#/loading';
import type { HallClassifyEntry } from '#/net/contract/hall';
import type { Category } from '#/net/contract/items';
import { verticalScale } from '#/theme';
import { useOpenProgramme } from '../useOpenProgramme';
import { HallBanner } from './HallBanner';
import { HallHeader } from './HallHeader';
import { cardRow, HallItem } from './HallItem';
import { fetchResources, useHeaderPieces } from './requests';

interface HallListProps {
  classifyItem: HallClassifyEntry;
  /** Whether the list is visible, so that its banner moves. */
  active: boolean;
  /** Called by the "more" link of a recommended category's block. */
  goClassifyIndex: (classify: Category) => void;
}

const tellRefusal = () => Alert.alert('溫馨提示', '因版權問題，暫時無法播放', [{ text: '關閉提示' }]);

/** One page of the screening hall: a banner and blocks, followed by all programmes of the category. */
export function HallList({
  classifyItem: { Classify, Resources: banners = [] },
  active,
  goClassifyIndex,
}: HallListProps) {
  const open = useOpenProgramme(tellRefusal);
  const pieces = useHeaderPieces(Classify.ID);
  const grid = useInfinityList(
    async ({ query }) => {
      const { Resources, TotalCount } = await fetchResources({ ClassiFyID: Classify.ID }, query.pageNo, query.pageSize);
      return { rows: Resources, total: TotalCount };
    },
    { key: Classify.ID, pageSize: 8, keyOf: ({ ID }) => ID },
  );

  const hasArrived = useHaveArrived([...pieces.requests, grid]);

  function handleRefresh() {
    pieces.refresh();
    grid.refresh();
  }

  return (
    <FlatList
      {...grid.listProps}
      {...(!hasArrived && STILL_LOADING)}
      keepsPlace
      numColumns={2}
      columnWrapperStyle={cardRow}
      onRefresh={handleRefresh}
      // Without rows, the blocks may have failed as well.
      onRetry={grid.rows.length ? grid.retry : handleRefresh}
      renderItem={({ item }) => <HallItem item={item} onPress={open} />}
      ListHeaderComponent={
        <>
          {banners.length > 0 && <HallBanner resources={banners} active={active} onPress={open} />}
          {hasArrived && (
            <HallHeader
              classify={Classify}
              pieces={pieces}
              hasGrid={grid.rows.length > 0}
              onOpen={open}
              goClassifyIndex={goClassifyIndex}
            />
          )}
        </>
      }
      ListEmptyComponent={<Empty style={styles.empty} />}
    />
  );
}

const styles = StyleSheet.create({ empty: { justifyContent: 'flex-start', paddingTop: verticalScale(150) } });
