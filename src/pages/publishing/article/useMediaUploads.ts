import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Toast } from '#/components';
import { deleteVideoFiles, pickVideo } from '#/features/publishing';
import { useUserInfo } from '#/store/selectors';
import { useUploader } from '../editor/useUploader';
import { type EditorBlock, needsUpload, removedMedia, withID } from './articleModel';
import type { Article } from './useArticle';

type VideoBlock = Extract<EditorBlock, { type: 'VIDEO' }>;

/** Adds pictures and videos to the article and uploads them at once, one video at a time. */
export function useMediaUploads({ blocks, add, remove, completeVideo }: Article, onAdd: () => void) {
  const { status, clearStatus, send, sendPhoto } = useUploader();
  const userID = useUserInfo().ID ?? 0;
  /** The ID of the block whose video is uploading. */
  const [sending, setSending] = useState<number>();
  /** The last upload. It is kept after its end, so that deleting its video also clears its message. */
  const transfer = useRef<{ id: number; controller: AbortController }>(undefined);

  /** Uploads a video and its preview picture, or whichever of them is missing. An abort ends both. */
  async function sendVideo({ id, mediaInfo, imageInfo }: VideoBlock) {
    const controller = new AbortController();
    transfer.current = { id, controller };
    setSending(id);
    if (!imageInfo.remoteVideoPreviewURL) {
      const remoteVideoPreviewURL = await send({ path: imageInfo.uri, folder: 'images' }, controller.signal);
      if (remoteVideoPreviewURL) completeVideo(id, { imageInfo: { ...imageInfo, remoteVideoPreviewURL } });
    }
    if (!mediaInfo.remoteVideoURL) {
      const path = mediaInfo.isCompress ? mediaInfo.compressVidPath : mediaInfo.uri;
      const remoteVideoURL = await send({ path, folder: 'item_news_video', label: '視頻' }, controller.signal);
      if (remoteVideoURL) completeVideo(id, { mediaInfo: { ...mediaInfo, remoteVideoURL } });
    }
    // If this video was deleted, another one may be uploading by now.
    if (transfer.current?.controller === controller) setSending(undefined);
  }
  /** Uploads a video that is still missing, for example after a failure or in an old draft. */
  function sendMissing() {
    const missing = blocks.find(needsUpload);
    if (missing?.type === 'VIDEO' && sending === undefined) sendVideo(missing);
  }
  const begin = useEffectEvent(sendMissing);
  // Waits a moment, since an effect must not change state directly.
  useEffect(() => queueMicrotask(begin), []);
  // `useUploader` cancels only uploads without a signal of their own.
  useEffect(() => () => transfer.current?.controller.abort(), []);

  /** Whether all videos are uploaded. If not, the user is told so, and a failed upload starts again. */
  function checkUploaded() {
    if (!blocks.some(needsUpload)) return true;
    Toast.showInfo('請等待視頻上傳完成');
    sendMissing();
    return false;
  }
  return {
    status,
    sending,
    checkUploaded,
    async addPhoto() {
      if (!checkUploaded()) return;
      const photo = await sendPhoto();
      if (!photo) return;
      add(withID({ type: 'IMAGE', mediaInfo: photo }));
      onAdd();
    },
    async addVideo() {
      if (!checkUploaded()) return;
      const mediaInfo = await pickVideo();
      if (!mediaInfo) return;
      const { screenshotPath: uri, screenshotWidth: width, screenshotHeight: height } = mediaInfo;
      const block = withID({ type: 'VIDEO', mediaInfo, imageInfo: { uri, width, height } });
      add(block);
      onAdd();
      sendVideo(block);
    },
    /** Removes a picture, a video, or an empty paragraph together with the picture or video above it. */
    removeBlock({ id }: EditorBlock) {
      const media = removedMedia(blocks, id);
      if (media?.type === 'VIDEO') {
        if (transfer.current?.id === media.id) {
          transfer.current.controller.abort();
          setSending(undefined);
          clearStatus();
        }
        deleteVideoFiles(userID, [media.mediaInfo]);
      }
      remove(id);
    },
  };
}
