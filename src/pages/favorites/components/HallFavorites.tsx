import { PressView } from '#/components';
import { checkPlayRights, whileOpening } from '#/features/episodes';
import { HallItemContainer } from '#/features/hall';
import type { PageRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { Resource } from '#/net/contract/hall';
import { postCollectResource } from '#/net/endpoints/hall';
import { scaleStyle } from '#/theme';
import { FavoriteTabList } from './FavoriteTabList';

async function fetchPage({ query: { pageNo, pageSize } }: PageRequest) {
  const { Resources = [] } = await postCollectResource({ body: { Offset: pageNo, Limit: pageSize } });
  return Resources;
}

export function HallFavorites() {
  const navigation = useStackNavigation();

  async function goToHallDetail({ ID, Preview }: Resource) {
    // While the play rights are checked, the user may have left the screen or opened another programme.
    if ((await whileOpening(() => checkPlayRights(ID))) && navigation.isFocused())
      navigation.navigate('HallDetailScreen', { CurrentID: ID, poster: Preview });
  }

  return (
    <FavoriteTabList
      fetchPage={fetchPage}
      numColumns={2}
      renderItem={({ item }) => (
        <PressView style={styles.card} onPress={() => goToHallDetail(item)}>
          <HallItemContainer name={item.Name} cover={item.Preview} item={item} />
        </PressView>
      )}
    />
  );
}

const styles = scaleStyle({ card: { marginLeft: 20 } });
