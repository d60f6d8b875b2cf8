import type { NetworkDiskFile } from '#/net/contract/cloud';

/** Flattens a tree of files and folders into a list. */
export const getDelayering = (tree: NetworkDiskFile[]): NetworkDiskFile[] =>
  tree.flatMap(({ Child = [], ...entry }) => [entry, ...getDelayering(Child)]);

export interface FolderStep {
  id: number;
  name: string;
  level: number;
}

const ROOT: FolderStep = { id: 0, name: 'Kestro雲盤', level: 0 };

/** The folders from the root to the given one, by the flattened list; only the root if the folder does not exist. */
export function findNavTree(flatEntries: NetworkDiskFile[], id: number): FolderStep[] {
  const folder = flatEntries.find(({ ID }) => ID === id);
  if (!folder) return [ROOT];
  return [...findNavTree(flatEntries, folder.ParentID), { id, name: folder.Name, level: folder.Level }];
}
