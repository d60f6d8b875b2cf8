import { buildConfig } from '#/config/buildConfig';
import type { CloudShare } from '#/net/contract/cloud';

/** The web page of a shared file. It asks for the share's code. */
export const addressOf = ({ ID, ExpireTime }: Pick<CloudShare, 'ID' | 'ExpireTime'>) =>
  `${buildConfig.H5_PREFIX_TT}/netdisk/extract/${ID}/${ExpireTime}`;
