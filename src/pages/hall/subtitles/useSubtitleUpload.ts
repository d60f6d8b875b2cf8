import { useEffect, useRef, useState } from 'react';
import { Alert } from '#/components';
import {
  describeUploadFailure,
  logUploadFailure,
  TencentCosToken,
  UPLOAD_FAILED,
  type UploadFailure,
} from '#/features/upload';
import { attempt } from '#/net/attempt';
import type { ResourceID } from '#/net/contract/hall';
import { setUploadSubtitles } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { pickDocuments } from '#/platform/media/mediaPicker';
import type { TransferTask } from '#/platform/vendors/objectStorage';
import { setHallSubtitleItems } from '#/store/slices/hallReducer';
import { useAppDispatch } from '#/store/store';
import { getLocalPath } from '#/platform/files/localPath';
import { toastCenterShow, toastShow } from '#/utils/toasts';
import { newObjectKey, subtitleExtension, uploadKey } from './subtitleFile';

/** Milliseconds until the dialog closes after a successful upload. */
const SUCCESS_TIME = 500;

interface Transfer {
  videoId: number;
  uri: string;
  extension: string;
  task?: TransferTask;
  isCancelled?: boolean;
}

const toastAtTop = (message: string) => toastShow({ message, top: 60 });

function tellOfFailure(failure: UploadFailure) {
  const details = describeUploadFailure(failure);
  // For expired credentials the uploader shows its own dialog.
  if (details && !TencentCosToken.hasExpired())
    Alert.alert('錯誤提示', `${UPLOAD_FAILED}\n\n${details}`, [{ text: '取消' }]);
}

/** Uploads subtitle files. Closing the dialog does not cancel the upload; the dialog shows the latest one. */
export function useSubtitleUpload(resourceId: ResourceID) {
  const dispatch = useAppDispatch();
  const [dialog, setDialog] = useState({ isVisible: false, episodeNumber: '', fileName: '', percent: 0 });
  const shown = useRef<Transfer>(undefined);
  const isPrepared = useRef<Promise<boolean | void>>(undefined);
  useEffect(() => {
    isPrepared.current = TencentCosToken.initToken().then(() => true, ignoreError);
  }, []);

  function close(transfer = shown.current) {
    if (transfer !== shown.current) return;
    shown.current = undefined;
    setDialog((now) => ({ ...now, isVisible: false }));
  }

  function showPercent(transfer: Transfer, percent: number) {
    if (transfer === shown.current) setDialog((now) => ({ ...now, percent }));
  }

  async function register(transfer: Transfer, subtitleUri: string) {
    const { videoId, isCancelled } = transfer;
    if (isCancelled) return;
    const body = { SubtitleURL: subtitleUri, VideoID: videoId };
    const done = await attempt(() => setUploadSubtitles({ body }).then(expectSuccess), '上傳失敗，請稍後再試');
    if (done) {
      toastCenterShow({ message: '上傳成功' });
      dispatch(setHallSubtitleItems({ [uploadKey(resourceId, videoId)]: { videoId, subtitleUri } }));
    }
    close(transfer);
  }

  function start(transfer: Transfer) {
    const cosPath = newObjectKey(transfer.extension);
    const address = `${TencentCosToken.tokenOptions.EoURL}/${cosPath}`;
    return TencentCosToken.upload({
      srcPath: getLocalPath(transfer.uri),
      cosPath,
      // Stops at 99 percent, because the storage can still refuse the file after all bytes were sent.
      progressCallback: (sent, total) => showPercent(transfer, total && Math.min(Math.round((sent / total) * 100), 99)),
      successCallBack() {
        showPercent(transfer, 100);
        setTimeout(() => register(transfer, address), SUCCESS_TIME);
      },
      stateCallback(state) {
        if (state === 'FAILED' && !transfer.isCancelled) toastAtTop('上傳失敗');
      },
      failCallBack(clientError, serviceError) {
        logUploadFailure({ clientError, serviceError });
        if (transfer === shown.current) tellOfFailure({ clientError, serviceError });
        close(transfer);
      },
    });
  }

  async function send(transfer: Transfer) {
    const isReady = await isPrepared.current;
    if (transfer.isCancelled) return;
    transfer.task = isReady ? await start(transfer) : undefined;
    if (transfer.isCancelled) return transfer.task?.cancel();
    if (transfer.task) return;
    toastAtTop('上傳出錯了，請稍後再試');
    close(transfer);
  }

  async function pickFor(videoId: number, episodeNumber: string) {
    const [file] = (await pickDocuments({ multiple: false, copyTo: 'cachesDirectory' }).catch(ignoreError)) ?? [];
    if (!file) return;
    const extension = subtitleExtension(file.fileName);
    if (!extension) return Alert.alert('溫馨提示', '字幕文件只支持 .vtt 和 .srt 格式', [{ text: '取消' }]);
    shown.current = { videoId, uri: file.uri, extension };
    setDialog({ isVisible: true, episodeNumber, fileName: file.fileName, percent: 0 });
    send(shown.current);
  }

  function askToCancel() {
    const transfer = shown.current;
    if (!transfer) return;
    const cancel = () => {
      transfer.isCancelled = true;
      transfer.task?.cancel();
      close(transfer);
    };
    Alert.alert('系統提示', '字幕文件正在上傳中，確定取消上傳嗎？', [
      { text: '不取消', style: 'cancel' },
      { text: '確定', onPress: cancel },
    ]);
  }

  return { ...dialog, pickFor, askToCancel, close: () => close() };
}

export type SubtitleUpload = ReturnType<typeof useSubtitleUpload>;
