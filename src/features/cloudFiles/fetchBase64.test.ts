import { fetchBase64 } from './fetchBase64';

/** As React Native's: when a connection breaks, the status stays, and the error's words stand for the answer. */
class BrokenRequest {
  status = 200;
  responseText = 'Connection reset';
  onerror?: () => void;
  onloadend?: () => void;
  open() {}
  send() {
    setTimeout(() => {
      this.onerror?.();
      this.onloadend?.();
    });
  }
}

test('a part whose connection breaks is no part', async () => {
  Object.assign(globalThis, { XMLHttpRequest: BrokenRequest });
  await expect(fetchBase64('https://storage/0')).rejects.toThrow('broke off');
});
