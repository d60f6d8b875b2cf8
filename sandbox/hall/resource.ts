import type { Resource } from '#/net/contract/hall';

export type StoredResource = Omit<Resource, 'Videos' | 'NickName' | 'UserPortrait' | 'AttentionStatus'> &
  Required<Pick<Resource, 'Videos' | 'Area' | 'Classify' | 'Categorys'>>;

export type HallClassify = StoredResource['Classify'];
