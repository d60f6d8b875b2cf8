import { buildConfig } from '#/config/buildConfig';
import type { CloudShare } from '#/net/contract/cloud';

/** The address of a shared file, which asks for the share's code. */
export const addressOf = ({ ID, ExpireTime }: Pick<CloudShare, 'ID' | 'ExpireTime'>) =>
  `${buildConfig.H5_PREFIX_TT}/netdisk/extract/${ID}/${ExpireTime}`;
