import { buildConfig } from '#/config/buildConfig';
import type { CloudShare } from '#/net/contract/cloud';

/** Address of the web page for a shared file; the page asks for the share's password. */
export const addressOf = ({ ID, ExpireTime }: Pick<CloudShare, 'ID' | 'ExpireTime'>) =>
  `${buildConfig.H5_PREFIX_TT}/netdisk/extract/${ID}/${ExpireTime}`;
