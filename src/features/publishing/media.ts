import type { PickedMedia } from '#/platform/media/mediaPicker';

/** A picked video with its still frame, and the addresses that it gets by its upload. */
export interface VideoInfo {
  uri: string;
  /** What is sent while `isCompress`; else `uri` is. */
  compressVidPath: string;
  isCompress: boolean;
  sourceURL: string;
  type: string;
  fileName: string;
  /** Milliseconds. */
  duration: number;
  sourceFileSize: number;
  originVidWidth: number;
  originVidHeight: number;
  screenshotPath: string;
  screenshotWidth?: number;
  screenshotHeight?: number;
  remoteVideoURL?: string;
  /** A signed address, under which the author may watch it. */
  previewVideoURL?: string;
}

/** The cover of a micro video: its still frame, or a picked picture. */
export interface VideoCover {
  uri: string;
  width?: number;
  height?: number;
  remoteVideoPreviewURL?: string;
}

/** A photo of an article, and its address once it is uploaded. */
export type PickedPhoto = Partial<PickedMedia> & { uri: string; remotePreviewURL?: string };

/** A piece of an article in the editor. */
export type MediaBlock =
  | { type: 'TEXT'; content?: string }
  | { type: 'IMAGE'; content?: string; mediaInfo: PickedPhoto }
  | { type: 'VIDEO'; content?: string; mediaInfo: VideoInfo; imageInfo: VideoCover };

/** How many covers an article shows. */
export type CoverMode = 0 | 1 | 3;

export interface PreviewSlot {
  type: 'PREVIEW';
  isEmpty: boolean;
  imageInfo?: PickedPhoto;
}
