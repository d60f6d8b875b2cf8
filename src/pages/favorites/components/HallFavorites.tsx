import { PressView } from '#/components';
import { HallItemContainer, useOpenHallDetail } from '#/features/hall';
import type { PageRequest } from '#/loading';
import { postCollectResource } from '#/net/endpoints/hall';
import { scaleStyle } from '#/theme';
import { FavoriteTabList } from './FavoriteTabList';

async function fetchPage({ query: { pageNo, pageSize } }: PageRequest) {
  const { Resources = [] } = await postCollectResource({ body: { Offset: pageNo, Limit: pageSize } });
  return Resources;
}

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
