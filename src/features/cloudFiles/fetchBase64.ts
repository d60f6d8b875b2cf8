import { toHttps } from '#/platform/connections/toHttps';
import { beforeLoginEnds } from '#/store/logins';

/** Milliseconds without progress after which a download is aborted. */
const LONGEST_SILENCE = 30_000;

/** Downloads a stored part without a total time limit, but aborts when no more data arrives or the login ends. */
export const fetchBase64 = (address: string, signal?: AbortSignal) =>
  new Promise<string>((resolve, reject) => {
    const request = new XMLHttpRequest();
    const stopListening = beforeLoginEnds(() => request.abort());
    let timer: ReturnType<typeof setTimeout>;
    function restartTimer() {
      clearTimeout(timer);
      timer = setTimeout(() => request.abort(), LONGEST_SILENCE);
    }
    request.onprogress = restartTimer;
    // On phones a broken connection keeps the status 200 and returns the error text as response.
    request.onerror = request.onabort = () => reject(new Error('Network request failed'));
    request.onloadend = () => {
      clearTimeout(timer);
      stopListening();
      if (request.status === 200) resolve(request.responseText);
      else reject(new Error(`${address} ended with ${request.status}`));
    };
    request.open('GET', toHttps(address));
    request.send();
    restartTimer();
    signal?.addEventListener('abort', () => request.abort());
  });
