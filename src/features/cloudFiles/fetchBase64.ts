import { toHttps } from '#/platform/connections/toHttps';

/** In ms. */
const LONGEST_SILENCE = 30_000;

/** Gets a stored part, however long it takes, but gives up once nothing more of it comes. */
export const fetchBase64 = (address: string) =>
  new Promise<string>((resolve, reject) => {
    const request = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout>;
    function expectMore() {
      clearTimeout(timer);
      timer = setTimeout(() => request.abort(), LONGEST_SILENCE);
    }
    request.onprogress = expectMore;
    // A phone keeps the status 200 of a connection that breaks, and gives the error's words for the rest.
    request.onerror = () => reject(new Error(`${address} broke off`));
    request.onloadend = () => {
      clearTimeout(timer);
      if (request.status === 200) resolve(request.responseText);
      else reject(new Error(`${address} ended with ${request.status}`));
    };
    request.open('GET', toHttps(address));
    request.send();
    expectMore();
  });
