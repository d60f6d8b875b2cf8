import { FlatList } from '#/components';
import type { InfinityList } from '#/loading';
import type { CloudShare } from '#/net/contract/cloud';
import { useStackNavigation } from '#/navigation';
import type { Selection } from '../files/useSelection';
import { CloudShareRow } from './CloudShareRow';

interface CloudShareListProps {
  shares: InfinityList<CloudShare>;
  selection: Selection<CloudShare>;
}

export function CloudShareList({ shares, selection }: CloudShareListProps) {
  const navigation = useStackNavigation();
  return (
    <FlatList
      {...shares.listProps}
      renderItem={({ item }) => (
        <CloudShareRow
          item={item}
          enableEdit={selection.isSelecting}
          checked={selection.isChosen(item)}
          onClick={() =>
            selection.isSelecting ? selection.toggle(item) : navigation.navigate('cloudShareDetail', { id: item.ID })
          }
        />
      )}
    />
  );
}
