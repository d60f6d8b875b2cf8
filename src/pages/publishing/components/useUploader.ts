import { useEffect, useRef, useState } from 'react';
import { Toast } from '#/components';
import { showUploadFailure, TencentCosToken, type UploadFailure, uploadFile } from '#/features/upload';
import { pickPhoto } from './pickPhoto';

/** Milliseconds for which the strip says that a file is up. */
const SUCCESS_TIME = 500;

interface FileToSend {
  path: string;
  folder: string;
  /** Named in the strip while it goes up. */
  label?: string;
}

/** Sends an editor's files. They are taken back when the editor closes. */
export function useUploader() {
  const [status, setStatus] = useState('');
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [closing] = useState(() => new AbortController());
  const [ready] = useState(() => TencentCosToken.initToken());
  useEffect(
    () => () => {
      closing.abort();
      clearTimeout(hiding.current);
    },
    [closing],
  );

  function show(text: string) {
    clearTimeout(hiding.current);
    setStatus(text);
  }

  /** The public address, or nothing after a failure that the user has heard of. */
  async function send({ path, folder, label }: FileToSend, signal = closing.signal) {
    try {
      await ready;
      if (label) show(`上傳${label}中`);
      const onProgress = (share: number) => label && share < 1 && show(`${label}上传中${Math.floor(share * 100)}%`);
      const address = await uploadFile({ path, folder, signal, onProgress });
      if (label) {
        show(`上傳${label}完成`);
        hiding.current = setTimeout(() => setStatus(''), SUCCESS_TIME);
      }
      return address;
    } catch (failure) {
      if (signal.aborted) return undefined;
      if (label) show(`上傳${label}失敗`);
      showUploadFailure(failure as UploadFailure);
      return undefined;
    }
  }

  /** Lets the user pick a photo and sends it; nothing when the user gives up or it fails. */
  async function sendPhoto() {
    const photo = await pickPhoto();
    if (!photo) return undefined;
    const remotePreviewURL = await Toast.showLoadingWhile(
      () => send({ path: photo.uri, folder: 'images' }),
      '上傳圖片中',
    );
    return remotePreviewURL ? { ...photo, remotePreviewURL } : undefined;
  }
  return { status, clearStatus: () => show(''), send, sendPhoto };
}
