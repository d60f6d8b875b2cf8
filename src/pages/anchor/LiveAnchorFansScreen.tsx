import { FlatList, PageView } from '#/components';
import { useParams } from '#/navigation';
import { AnchorFansItem } from './fans/AnchorFansItem';
import { useFans } from './fans/useFans';

export default function LiveAnchorFansScreen() {
  const isMainList = Number(useParams('liveAnchorFans')?.type) === 1;
  const fans = useFans(isMainList);
  return (
    <PageView isWhite>
      <FlatList {...fans} renderItem={({ item }) => <AnchorFansItem item={item} hasButton={isMainList} />} />
    </PageView>
  );
}
