import type { PickedMedia } from '#/platform/media/mediaPicker';

/** A picked video with its thumbnail; after the upload also with the video's addresses. */
export interface VideoInfo {
  uri: string;
  /** Path of the file that is uploaded if `isCompress` is set; otherwise `uri` is. */
  compressVidPath: string;
  isCompress: boolean;
  sourceURL: string;
  type: string;
  fileName: string;
  /** Length of the video in milliseconds. */
  duration: number;
  sourceFileSize: number;
  originVidWidth: number;
  originVidHeight: number;
  screenshotPath: string;
  screenshotWidth?: number;
  screenshotHeight?: number;
  remoteVideoURL?: string;
}

/** The cover of a video: its thumbnail or a picked picture. */
export interface VideoCover {
  uri: string;
  width?: number;
  height?: number;
  remoteVideoPreviewURL?: string;
}

/** A photo of an article, with its address once uploaded. */
export type PickedPhoto = Partial<PickedMedia> & { uri: string; remotePreviewURL?: string };

/** A block of an article in the editor; `content` is its text, or the caption of a picture or video. */
export type MediaBlock =
  | { type: 'TEXT'; content?: string }
  | { type: 'IMAGE'; content?: string; mediaInfo: PickedPhoto }
  | { type: 'VIDEO'; content?: string; mediaInfo: VideoInfo; imageInfo: VideoCover };

/** Number of covers of an article. */
export type CoverMode = 0 | 1 | 3;

/** A slot for one of an article's cover pictures. */
export interface PreviewSlot {
  type: 'PREVIEW';
  isEmpty: boolean;
  imageInfo?: PickedPhoto;
}
