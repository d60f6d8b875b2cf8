import { UPLOAD_TIMEOUT, watchUpload } from '../connections/watchUpload';

interface Upload {
  url: string;
  /** Path of the file on this device. */
  resources: string;
  fileKey?: string;
  /** Public address of the uploaded file. */
  downloadUrl: string;
  /** Takes a share from 0 to 1 as `percent`. */
  onProgress(progress: { percent: number }): void;
}

type Done = (error: object | null, result: { statusCode: number; data: object }) => void;

/** Uploads files to Tencent's storage. Tencent's own plugin uses `fetch`, which cannot upload local files here. */
export class TencentUpload {
  /** Aborted at the end of the login to which the uploads belong. Static, as the SDK creates the instance itself. */
  static signal: AbortSignal;

  uploadFile({ url, resources, fileKey = '', downloadUrl, onProgress }: Upload, done: Done) {
    const form = new FormData();
    form.append('key', fileKey);
    form.append('success_action_status', '200');
    form.append('file', { uri: resources, type: 'application/octet-stream', name: 'file' } as unknown as Blob);

    const request = new XMLHttpRequest();
    const { signal } = TencentUpload;
    const watch = watchUpload(() => request.abort(), signal);
    function end(isSent: boolean) {
      watch.stop();
      done(isSent ? null : { message: 'upload failed' }, {
        statusCode: request.status,
        data: { location: downloadUrl },
      });
    }
    request.upload.onprogress = ({ loaded, total }) => {
      watch.noteProgress(loaded);
      onProgress({ percent: loaded / total });
    };
    request.onload = () => end(request.status === 200);
    request.onerror = request.onabort = request.ontimeout = () => end(false);
    // A request that was not sent reports no abort.
    if (signal.aborted) return end(false);
    request.open('POST', url);
    request.timeout = UPLOAD_TIMEOUT;
    request.send(form);
  }
}
