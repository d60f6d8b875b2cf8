import { FlatList } from '#/components';
import type { Move, Renaming, SortType } from '#/features/cloudFiles';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { CloudFileActionBar } from './CloudFileActionBar';
import { CloudFileItem } from './CloudFileItem';
import { ToolBar } from './ToolBar';
import type { Selection } from './useSelection';

interface CloudFileListProps {
  data: NetworkDiskFile[];
  isLoading: boolean;
  selection: Selection<NetworkDiskFile>;
  onOpen: (entry: NetworkDiskFile) => void;
  onChangeSort: (order: SortType) => void;
  onChangeReName: (body: Renaming) => void;
  onChangeMove: (body: Move) => void;
  onChangeDelete: (body: { IDs: number[] }) => void;
  onConfirmDownLoad: (entries: NetworkDiskFile[]) => void;
}

/** The entries of one folder with their tools. A change of the ticked ones ends the selection. */
export function CloudFileList({
  data,
  isLoading,
  selection,
  onOpen,
  onChangeSort,
  onChangeReName,
  onChangeMove,
  onChangeDelete,
  onConfirmDownLoad,
}: CloudFileListProps) {
  const afterSelection =
    <Body,>(act: (body: Body) => void) =>
    (body: Body) => {
      selection.end();
      act(body);
    };
  return (
    <>
      <ToolBar selection={selection} onChangeSort={onChangeSort} />
      <FlatList
        data={data}
        isEnd
        isLoading={isLoading}
        keyExtractor={({ ID }) => String(ID)}
        renderItem={({ item }) => (
          <CloudFileItem
            item={item}
            enableEdit={selection.isSelecting}
            checked={selection.isChosen(item)}
            onChange={selection.toggle}
            onOpen={onOpen}
          />
        )}
      />
      {selection.isSelecting && (
        <CloudFileActionBar
          isInTab
          data={selection.chosen}
          onConfirmDownLoad={onConfirmDownLoad}
          onConfirmReName={afterSelection(onChangeReName)}
          onConfirmMove={afterSelection(onChangeMove)}
          onConfirmDelete={afterSelection(onChangeDelete)}
        />
      )}
    </>
  );
}
