import type { SelfProduct } from '#/net/contract/mall';
import { parseArray } from '#/utils/text/json';
import { isImage, isVideo } from '#/utils/text/validators';

/** The address of a video's preview picture, which the object storage generates from its first second. */
export const stillOf = (video: string) => `${video}?x-oss-process=video/snapshot,t_1000,f_jpg,w_0,h_0,m_fast`;

/** The addresses of a product's videos, followed by those of its pictures. Other file types are left out. */
export function mediaOf({ video, medias }: Pick<SelfProduct, 'video' | 'medias'>) {
  const videos = video?.split(',') ?? [];
  const pictures = parseArray<{ u?: string } | null>(medias).map((picture) => picture?.u ?? '');
  return [...videos, ...pictures].filter((address) => isImage(address) || isVideo(address));
}
