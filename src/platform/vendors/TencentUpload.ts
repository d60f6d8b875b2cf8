/** In ms. */
const LONGEST_SILENCE = 30_000;

interface Upload {
  url: string;
  /** The file on this device. */
  resources: string;
  fileKey?: string;
  /** Where the file is found afterwards. */
  downloadUrl: string;
  onProgress(progress: { percent: number }): void;
}

type Done = (error: object | null, result: { statusCode: number; data: object }) => void;

/** Brings files to Tencent's storage. Its own plugin does so with `fetch`, which takes no files of the device here. */
export class TencentUpload {
  uploadFile({ url, resources, fileKey = '', downloadUrl, onProgress }: Upload, done: Done) {
    const form = new FormData();
    form.append('key', fileKey);
    form.append('success_action_status', '200');
    form.append('file', { uri: resources, type: 'application/octet-stream', name: 'file' } as unknown as Blob);

    const request = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout>;
    function expectMore() {
      clearTimeout(timer);
      timer = setTimeout(() => request.abort(), LONGEST_SILENCE);
    }
    function end(isSent: boolean) {
      clearTimeout(timer);
      done(isSent ? null : { message: 'upload failed' }, {
        statusCode: request.status,
        data: { location: downloadUrl },
      });
    }
    request.upload.onprogress = ({ loaded, total }) => {
      expectMore();
      onProgress({ percent: loaded / total });
    };
    request.onload = () => end(request.status === 200);
    request.onerror = request.onabort = () => end(false);
    request.open('POST', url);
    request.send(form);
    expectMore();
  }
}
