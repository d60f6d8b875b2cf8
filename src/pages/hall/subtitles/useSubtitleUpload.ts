import { useRef, useState } from 'react';
import { Alert } from '#/components';
import { canShowSubtitles } from '#/features/player';
import {
  describeUploadFailure,
  isCancelled,
  TencentCosToken,
  UPLOAD_FAILED,
  type UploadFailure,
  uploadFile,
} from '#/features/upload';
import { attempt } from '#/net/attempt';
import type { ResourceID } from '#/net/contract/hall';
import { setUploadSubtitles } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { openFile } from '#/platform/files/files';
import { pickDocuments } from '#/platform/media/mediaPicker';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { setHallSubtitleItems } from '#/store/slices/hallReducer';
import { useAppDispatch } from '#/store/store';
import { tellPickFailure } from '#/utils/files/chooseMedia';
import { toastCenterShow, toastShow } from '#/utils/toasts';

export const uploadKey = (resourceId: ResourceID, videoId: number) => `${resourceId}-${videoId}`;

/** Milliseconds for which the dialog shows 100 percent before the file is registered. */
const SUCCESS_TIME = 500;

function tellOfFailure(failure: UploadFailure) {
  // For expired credentials the uploader shows its own dialog.
  if (!TencentCosToken.hasExpired())
    Alert.alert('錯誤提示', `${UPLOAD_FAILED}\n\n${describeUploadFailure(failure)}`, [{ text: '取消' }]);
}

/** Uploads subtitle files. Closing the dialog does not cancel the upload; the dialog shows the latest one. */
export function useSubtitleUpload(resourceId: ResourceID) {
  const dispatch = useAppDispatch();
  const [dialog, setDialog] = useState({ isVisible: false, episodeNumber: '', fileName: '', percent: 0 });
  /** The upload that the dialog shows. When it ends or is cancelled, the dialog closes. */
  const shown = useRef<AbortController>(undefined);
  /** Resolves once earlier credentials have been deleted, so that the first upload requests new ones. */
  const [ready] = useState(() => TencentCosToken.initToken().catch(reportError));

  function close() {
    shown.current = undefined;
    // The texts stay while the dialog fades out.
    setDialog((now) => ({ ...now, isVisible: false }));
  }

  function showPercent(upload: AbortController, percent: number) {
    if (upload === shown.current) setDialog((now) => ({ ...now, percent }));
  }

  async function register(videoId: number, subtitleUri: string) {
    const request = () =>
      setUploadSubtitles({ body: { SubtitleURL: subtitleUri, VideoID: videoId } }).then(expectSuccess);
    if (!(await attempt(request, UPLOAD_FAILED))) return;
    toastCenterShow({ message: '上傳成功' });
    const key = uploadKey(resourceId, videoId);
    dispatch(setHallSubtitleItems({ [key]: { videoId, subtitleUri } }));
  }

  async function send(videoId: number, path: string, upload: AbortController) {
    await ready;
    try {
      // Stops at 99 percent, because the storage can still refuse the file after all bytes were sent.
      const onProgress = (share: number) => showPercent(upload, Math.min(Math.round(share * 100), 99));
      const address = await uploadFile({ path, folder: 'subtitles', signal: upload.signal, onProgress });
      showPercent(upload, 100);
      await pause(SUCCESS_TIME);
      // A cancel question that is still open can be confirmed during the pause.
      if (!upload.signal.aborted) await register(videoId, address);
    } catch (error) {
      const failure = error as UploadFailure;
      if (!isCancelled(failure)) {
        toastShow({ message: '上傳失敗', top: 60 });
        if (upload === shown.current) tellOfFailure(failure);
      }
    }
    if (upload === shown.current) close();
  }

  async function pickAndSend(videoId: number, episodeNumber: string) {
    const picked = await pickDocuments({ multiple: false, copyTo: 'cachesDirectory' })
      .catch(tellPickFailure)
      .catch(reportError);
    if (!picked?.[0]) return;
    const { uri, fileName } = picked[0];
    const refuse = (reason: string) => Alert.alert('溫馨提示', reason, [{ text: '取消' }]);
    if (!/\.(srt|vtt)$/i.test(fileName)) return refuse('字幕文件只支持 .vtt 和 .srt 格式');
    const content = await openFile(uri)
      .then(({ size, read }) => read(0, size))
      .catch(reportError);
    if (!content || !canShowSubtitles(content)) return refuse('無法讀取這個字幕文件，請以 UTF-8 編碼保存後再上傳');
    shown.current = new AbortController();
    setDialog({ isVisible: true, episodeNumber, fileName, percent: 0 });
    void send(videoId, uri, shown.current);
  }

  function askToCancel() {
    const upload = shown.current;
    if (!upload) return;
    const cancel = () => {
      upload.abort();
      // Once all bytes are sent, `send` notices the cancellation only after its pause.
      if (upload === shown.current) close();
    };
    Alert.alert('系統提示', '字幕文件正在上傳中，確定取消上傳嗎？', [
      { text: '不取消', style: 'cancel' },
      { text: '確定', onPress: cancel },
    ]);
  }

  return { ...dialog, pickAndSend, askToCancel, close };
}

export type SubtitleUpload = ReturnType<typeof useSubtitleUpload>;
