import { useEffect, useRef } from 'react';
import { FlatList, type ListHandle } from '#/components';
import type { Move, Renaming, SortType } from '#/features/cloudFiles';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { CloudFileActionBar } from './CloudFileActionBar';
import { CloudFileItem, ROW_HEIGHT } from './CloudFileItem';
import { ToolBar } from './ToolBar';
import type { Selection } from './useSelection';

interface CloudFileListProps {
  folder: number;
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

/** The files of one folder with the toolbar above them. */
export function CloudFileList({
  folder,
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
  const list = useRef<ListHandle>(null);
  const scrollOffsets = useRef(new Map<number, number>());
  // The list's key begins each folder at the top; this restores the last scroll position.
  useEffect(() => {
    const offset = scrollOffsets.current.get(folder);
    if (offset) list.current?.scrollToOffset({ offset, animated: false });
  }, [folder]);

  function endSelection(send: () => void) {
    selection.end();
    send();
  }
  return (
    <>
      <ToolBar selection={selection} onChangeSort={onChangeSort} />
      <FlatList
        key={folder}
        ref={list}
        data={data}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        onScroll={({ nativeEvent }) => scrollOffsets.current.set(folder, nativeEvent.contentOffset.y)}
        isLoading={isLoading}
        keyExtractor={({ ID }) => String(ID)}
        renderItem={({ item }) => (
          <CloudFileItem
            item={item}
            enableEdit={selection.isSelecting}
            checked={selection.isSelected(item)}
            onChange={selection.toggle}
            onOpen={onOpen}
          />
        )}
      />
      {selection.isSelecting && (
        <CloudFileActionBar
          isInTab
          data={selection.selected}
          onConfirmDownLoad={onConfirmDownLoad}
          onConfirmReName={(body) => endSelection(() => onChangeReName(body))}
          onConfirmMove={(body) => endSelection(() => onChangeMove(body))}
          onConfirmDelete={(body) => endSelection(() => onChangeDelete(body))}
        />
      )}
    </>
  );
}
