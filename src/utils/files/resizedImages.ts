import { buildConfig } from '#/config/buildConfig';

const cdnImages = `${buildConfig.OSS_PREFIX}/images/`;

/** The address of a smaller picture: the storage behind the CDN resizes. Addresses outside the CDN stay unchanged. */
export const getResizeImgURL = (address: string, width: number, quality: number) =>
  address.startsWith(cdnImages) && !address.includes('?x-oss-process=')
    ? `${address.replace(buildConfig.OSS_PREFIX, buildConfig.OSS_DIRECT_PREFIX)}?x-oss-process=image/resize,w_${width}/quality,q_${quality}`
    : address;

/** The address of a picture at half its size. */
export function resizeImg50(address: string) {
  if (!address || address.includes('resize,p_50')) return address;
  return `${address}${address.includes('?') ? '&' : '?'}x-oss-process=image/resize,p_50`;
}
