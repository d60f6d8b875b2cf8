import { PressView } from '#/components';
import { HallItemContainer, useOpenHallDetail } from '#/features/hall';
import type { PageRequest } from '#/loading';
import { postCollectResource } from '#/net/endpoints/hall';
import { scaleStyle } from '#/theme';
import { FavoriteTabList } from './FavoriteTabList';

const fetchPage = async ({ query: { pageNo, pageSize } }: PageRequest) =>
  (await postCollectResource({ body: { Offset: pageNo, Limit: pageSize } })).Resources;

export function HallFavorites() {
  const open = useOpenHallDetail();
  return (
    <FavoriteTabList
      fetchPage={fetchPage}
      numColumns={2}
      renderItem={({ item }) => (
        <PressView style={styles.card} onPress={() => open(item)}>
          <HallItemContainer name={item.Name} cover={item.Preview} item={item} />
        </PressView>
      )}
    />
  );
}

const styles = scaleStyle({ card: { marginLeft: 20 } });
