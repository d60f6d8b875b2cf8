import type { NetworkDiskFile } from '#/net/contract/cloud';

/** Flattens a tree of files and folders into a list. */
export const getDelayering = (entries: NetworkDiskFile[]): NetworkDiskFile[] =>
  entries.flatMap(({ Child = [], ...entry }) => [entry, ...getDelayering(Child)]);

export interface FolderStep {
  id: number;
  name: string;
  level: number;
}

const ROOT: FolderStep = { id: 0, name: 'Kestro雲盤', level: 0 };

/** The folders from the root to the given one; only the root when the folder does not exist. */
export function findNavTree(entries: NetworkDiskFile[], id: number): FolderStep[] {
  const folder = entries.find(({ ID }) => ID === id);
  if (!folder) return [ROOT];
  return [...findNavTree(entries, folder.ParentID), { id, name: folder.Name, level: folder.Level }];
}
