import type { ResourceID } from '#/net/contract/hall';

/** The extension "srt" or "vtt" as written in the file name; undefined for other files. */
export const subtitleExtension = (fileName: string) => /\.(srt|vtt)$/i.exec(fileName)?.[1];

/** A unique name for a new subtitle file in the object storage. */
export const newFileName = (extension: string) =>
  `${Date.now()}${1_000_000 + Math.floor(Math.random() * 9_000_000)}.${extension}`;

export const uploadKey = (resourceId: ResourceID, videoId: number) => `${resourceId}-${videoId}`;
