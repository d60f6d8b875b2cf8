import { useEffect, useState } from 'react';
import { Toast } from '#/components';
import { logUploadFailure, TencentCosToken, UPLOAD_FAILED, type UploadFailure, uploadFile } from '#/features/upload';
import { useDelayedClear } from './useDelayedClear';

interface FileToSend {
  path: string;
  folder: string;
  /** Named in the strip while it goes up. */
  label?: string;
}

/** Sends an editor's files. They are taken back when the editor closes. */
export function useUploader() {
  const [status, setStatus] = useState('');
  const clearLater = useDelayedClear(() => setStatus(''));
  const [closing] = useState(() => new AbortController());
  const [ready] = useState(() => TencentCosToken.initToken());
  useEffect(() => () => closing.abort(), [closing]);

  /** The public address, or nothing after a failure that the user has heard of. */
  async function send({ path, folder, label }: FileToSend, signal = closing.signal) {
    try {
      await ready;
      if (label) setStatus(`上傳${label}中`);
      const onProgress = (share: number) =>
        label && share < 1 && setStatus(`${label}上传中${Math.floor(share * 100)}%`);
      const address = await uploadFile({ path, folder, signal, onProgress });
      if (label) {
        setStatus(`上傳${label}完成`);
        clearLater();
      }
      return address;
    } catch (failure) {
      if (signal.aborted) return undefined;
      logUploadFailure(failure as UploadFailure);
      if (label) setStatus(`上傳${label}失敗`);
      // The uploader itself asks whether to renew credentials that have run out.
      if (!TencentCosToken.hasExpired()) Toast.showError(UPLOAD_FAILED);
      return undefined;
    }
  }
  return { status, clearStatus: () => setStatus(''), send };
}
