import { useEffect, useState } from 'react';
import { Toast } from '#/components';
import { showUploadFailure, TencentCosToken, type UploadFailure, uploadFile } from '#/features/upload';
import { useDelayed } from '#/utils/hooks/hooks';
import { pickPhoto } from './pickPhoto';

/** Milliseconds for which the success message is visible. */
const SUCCESS_TIME = 500;

interface FileToSend {
  path: string;
  folder: string;
  /** The file's name in the progress message; a file without one has no message. */
  label?: string;
}

/** Uploads the editor's files. Leaving the editor cancels the uploads that have no signal of their own. */
export function useUploader() {
  const [status, setStatus] = useState('');
  const [isSuccess, setIsSuccess] = useState(false);
  const [closing] = useState(() => new AbortController());
  const [tokenReset] = useState(() => TencentCosToken.initToken());
  useEffect(() => () => closing.abort(), [closing]);
  useDelayed(isSuccess, SUCCESS_TIME, () => show(''));

  function show(text: string, success = false) {
    setStatus(text);
    setIsSuccess(success);
  }

  /** Uploads a file and returns its public address. After a failure, tells the user and returns undefined. */
  async function send({ path, folder, label }: FileToSend, signal = closing.signal) {
    try {
      await tokenReset;
      if (signal.aborted) return undefined;
      if (label) show(`上傳${label}中`);
      const onProgress = (share: number) => label && share < 1 && show(`${label}上传中${Math.floor(share * 100)}%`);
      const address = await uploadFile({ path, folder, signal, onProgress });
      if (label) show(`上傳${label}完成`, true);
      return address;
    } catch (failure) {
      if (signal.aborted || closing.signal.aborted) return undefined;
      if (label) show(`上傳${label}失敗`);
      showUploadFailure(failure as UploadFailure);
      return undefined;
    }
  }

  /** Picks and uploads a photo; undefined if the user cancels either or the upload fails. */
  async function sendPhoto() {
    const photo = await pickPhoto();
    if (!photo) return undefined;
    const remotePreviewURL = await Toast.showCancelableWhile(
      (signal) => send({ path: photo.uri, folder: 'images' }, signal),
      '上傳圖片中',
    );
    return remotePreviewURL ? { ...photo, remotePreviewURL } : undefined;
  }
  return { status, clearStatus: () => show(''), send, sendPhoto };
}
