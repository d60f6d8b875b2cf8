import { buildConfig } from '#/config/buildConfig';
import type { PlayAddresses } from '#/net/contract/hall';
import { toHttps } from '#/platform/connections/toHttps';
import { reportError } from '#/platform/reportError';
import { decrypt_with_aes } from '#/utils/files/aes';

export interface VideoQualityOption {
  label: '1080P' | '720P' | '480P';
  value: string;
  sort: number;
  name: string;
}

/** Decrypts a stream address; a few are sent unencrypted. Returns '' when decryption fails. */
export function decipherAddress(address: string | undefined) {
  if (!address) return '';
  if (address.includes('://')) return toHttps(address);
  try {
    return decrypt_with_aes(address, buildConfig.AES_KEY);
  } catch (error) {
    reportError(error);
    return '';
  }
}

/** The qualities offered by a player, best first. */
export function onSetVideoQuality(video: PlayAddresses): VideoQualityOption[] {
  const options: VideoQualityOption[] = [
    { label: '1080P', value: video.Hls1080p || video.JobIndex || video.URL || '', sort: 3, name: '超清' },
    { label: '720P', value: video.Hls720p || '', sort: 2, name: '高清' },
    { label: '480P', value: video.Hls480p || '', sort: 1, name: '標清' },
  ];
  return options
    .map((option) => ({ ...option, value: decipherAddress(option.value) }))
    .filter((option) => option.value);
}

/** The stream address for players without a choice of quality, still encrypted; `Content` is the uploaded file. */
export function getVideoDefinition(video: Omit<PlayAddresses, 'URL'> & { Content?: string }) {
  // Until the video has been converted, only the uploaded file can be played.
  if (video.JobStatus !== 'COMPLETE' && video.Content) return video.Content;
  return video.JobIndex || video.Hls1080p || video.Hls720p || video.Hls480p || video.Content || '';
}

/** The stream address of an item's episode, by default the first, or of the item itself if it has no episodes. */
export function getFirstVideoUri(item: PlayAddresses & { Videos?: PlayAddresses[] }, index = 0) {
  const video = item.Videos?.length ? (item.Videos[index] ?? {}) : item;
  return decipherAddress(getVideoDefinition({ ...video, Content: video.URL }));
}

export const getAnalysisSubtitleURL = decipherAddress;

/** The media type for `TencentVodPlayerView`: 1 file, 2 HLS, 0 unknown. */
export function getPlayMediaType(address: string) {
  if (address.includes('mp4')) return 1;
  return address.includes('m3u8') ? 2 : 0;
}

export const getVideoPreview = (preview?: string, fallback?: string) =>
  preview || fallback || `${buildConfig.OSS_PREFIX}/images/kestro_video_preview.jpg`;
