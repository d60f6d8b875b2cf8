import { buildConfig } from '#/config/buildConfig';

const cdnImages = `${buildConfig.OSS_PREFIX}/images/`;

/** Pictures of the app's CDN come resized from the storage behind it; any other address stays as it is. */
export const getResizeImgURL = (address: string, width: number, quality: number) =>
  address.startsWith(cdnImages) && !address.includes('?x-oss-process=')
    ? `${address.replace(buildConfig.OSS_PREFIX, buildConfig.OSS_DIRECT_PREFIX)}?x-oss-process=image/resize,w_${width}/quality,q_${quality}`
    : address;

/** The picture at half its size. */
export function resizeImg50(address: string) {
  if (!address || address.includes('resize,p_50')) return address;
  return `${address}${address.includes('?') ? '&' : '?'}x-oss-process=image/resize,p_50`;
}
