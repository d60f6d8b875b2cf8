import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Toast } from '#/components';
import { deleteVideoFiles, pickVideo } from '#/features/publishing';
import { useUserInfo } from '#/store/selectors';
import { useUploader } from '../editor/useUploader';
import { type EditorBlock, isWaiting, mediaBefore, withID } from './articleModel';
import type { Article } from './useArticle';

type VideoBlock = Extract<EditorBlock, { type: 'VIDEO' }>;

/** Adds pictures and videos to the article and uploads them at once, one video at a time. */
export function useMediaUploads({ blocks, add, remove, completeVideo }: Article, onAdd: () => void) {
  const { status, clearStatus, send, sendPhoto } = useUploader();
  const userID = useUserInfo().ID ?? 0;
  /** The ID of the block whose video is uploading. */
  const [sending, setSending] = useState<number>();
  /** The last upload, which may have ended. */
  const transfer = useRef<{ id: number; stop: AbortController }>(undefined);

  /** Uploads a video and its preview picture, or whichever of them is missing. */
  async function sendVideo({ id, mediaInfo, imageInfo }: VideoBlock) {
    const stop = new AbortController();
    transfer.current = { id, stop };
    setSending(id);
    if (!imageInfo.remoteVideoPreviewURL) {
      const remoteVideoPreviewURL = await send({ path: imageInfo.uri, folder: 'images' }, stop.signal);
      if (remoteVideoPreviewURL) completeVideo(id, { imageInfo: { remoteVideoPreviewURL } });
    }
    if (!mediaInfo.remoteVideoURL) {
      const path = mediaInfo.isCompress ? mediaInfo.compressVidPath : mediaInfo.uri;
      const remoteVideoURL = await send({ path, folder: 'item_news_video', label: '視頻' }, stop.signal);
      if (remoteVideoURL) completeVideo(id, { mediaInfo: { remoteVideoURL } });
    }
    if (transfer.current?.stop === stop) setSending(undefined);
  }
  /** Uploads a video that is still missing, for example after a failure or in an old draft. */
  function sendMissing() {
    const waiting = blocks.find(isWaiting);
    if (waiting?.type === 'VIDEO' && sending === undefined) sendVideo(waiting);
  }
  const begin = useEffectEvent(sendMissing);
  // Waits a moment, since an effect must not change state directly.
  useEffect(() => queueMicrotask(begin), []);
  useEffect(() => () => transfer.current?.stop.abort(), []);

  /** Whether all videos are uploaded. If not, the user is told so, and a failed upload starts again. */
  function checkUploaded() {
    if (!blocks.some(isWaiting)) return true;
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
      const block = withID({ type: 'VIDEO', mediaInfo, imageInfo: { uri, width, height } }) as VideoBlock;
      add(block);
      onAdd();
      sendVideo(block);
    },
    /** Removes a block. Backspace in an empty paragraph also removes the picture or video above it. */
    removeBlock(block: EditorBlock, byBackspace = false) {
      const media = byBackspace ? mediaBefore(blocks, block.id) : block;
      if (media?.type === 'VIDEO') {
        if (transfer.current?.id === media.id) {
          transfer.current.stop.abort();
          setSending(undefined);
          clearStatus();
        }
        deleteVideoFiles(userID, [media.mediaInfo]);
      }
      remove(block.id, byBackspace);
    },
  };
}
