import { buildConfig } from '#/config/buildConfig';
import { encrypt_with_aes } from '#/utils/files/aes';
import type { Permission, VideoEpisode } from './contract/hall';

export const enciphered = (address: string) => encrypt_with_aes(address, buildConfig.AES_KEY);

/** An episode for tests, as the service sends it; without `address` it is locked. */
export const anEpisode = (SerialNO: number, Permission: Permission, address = ''): VideoEpisode => ({
  ID: 900 + SerialNO,
  SerialNO,
  Permission,
  Price: Permission === 4 ? 1250 : 0,
  URL: enciphered(address),
  Duration: 60,
  Cover: '',
  LikeStat: SerialNO * 10,
  LikeType: 1,
  CommentStat: SerialNO,
  PlayStat: 0,
  PublicAt: 0,
});
