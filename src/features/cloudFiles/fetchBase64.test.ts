import { fetchBase64 } from './fetchBase64';

/**
 * Simulates React Native's `XMLHttpRequest`: when the connection breaks, the status stays 200 and the response is the
 * error text.
 */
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

test('a broken connection fails, although its status is 200', async () => {
  Object.assign(globalThis, { XMLHttpRequest: BrokenRequest });
  await expect(fetchBase64('https://storage/0')).rejects.toThrow('Network request failed');
});
