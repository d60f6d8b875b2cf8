import type { ResourceID } from '#/net/contract/hall';

export const uploadKey = (resourceId: ResourceID, videoId: number) => `${resourceId}-${videoId}`;
