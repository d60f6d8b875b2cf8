import { StyleSheet, View } from 'react-native';
import { Empty, LOAD_FAILED, Loading, StatusView } from '#/components';
import { SwipePager } from '#/platform/views/SwipePager';
import { type Size, useSize } from '#/utils/hooks/useSize';
import { CoverPicture } from '../item/CoverPicture';
import { FOOTER_HEIGHT, PagerFooter } from './PagerFooter';
import { Pages, type PagesProps } from './Pages';
import { usePosition } from './usePosition';

export interface VideoPagerProps<Row> extends PagesProps<Row> {
  /** Shows a spinner instead of the pages. After a refresh the pager starts again at `start`. */
  isLoading?: boolean;
  poster?: string;
  hasFailed?: boolean;
  isEnd?: boolean;
  /** Shows "沒有更多了" below an empty feed, too. */
  endsWhenEmpty?: boolean;
  onRetry?: () => void;
}

/** The vertical video pager of all feeds, with loading, error and empty states. It fills its parent view. */
export function VideoPager<Row>(props: VideoPagerProps<Row>) {
  const [size, onLayout] = useSize();
  return (
    <View style={styles.fill} onLayout={onLayout}>
      {size && <Content {...props} size={size} />}
    </View>
  );
}

function Content<Row>({
  isLoading,
  poster,
  hasFailed,
  isEnd = true,
  endsWhenEmpty,
  onRetry,
  ...pages
}: VideoPagerProps<Row> & { size: Size }) {
  const position = usePosition(pages.rows.map(pages.keyOf), pages.start, isLoading);
  if (isLoading) {
    return (
      <>
        {poster && <CoverPicture picture={poster} isFilled />}
        <Loading color="#fff" size="large" style={styles.fill} />
      </>
    );
  }
  if (pages.rows.length) {
    const footer = <PagerFooter isEnd={isEnd} onRetry={hasFailed ? onRetry : undefined} />;
    return <Pages {...pages} position={position} footer={footer} />;
  }
  if (hasFailed) return <StatusView {...LOAD_FAILED} onPress={onRetry} style={styles.failed} />;
  // A pager, so that an empty feed can be pulled down to refresh it.
  return (
    <SwipePager
      pageSize={pages.size.height}
      count={1}
      index={0}
      onIndexChange={() => {}}
      onRefresh={pages.onRefresh}
      footer={endsWhenEmpty && <PagerFooter isEnd />}
      footerSize={FOOTER_HEIGHT}
    >
      <View style={pages.size}>
        <Empty textStyle={styles.emptyText} />
      </View>
    </SwipePager>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  failed: { minHeight: 0 },
  emptyText: { color: 'rgba(255, 255, 255, 0.7)' },
});
