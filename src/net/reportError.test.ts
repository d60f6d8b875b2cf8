import { reportError } from '#/platform/reportError';
import { requestJson } from './http';
import { LoginEndedError } from './session';

declare const global: typeof globalThis & { __DEV__: boolean };
const log = jest.spyOn(console, 'error').mockImplementation(() => {});

beforeAll(() => void (global.__DEV__ = false));
afterAll(() => void (global.__DEV__ = true));
beforeEach(() => log.mockClear());

test.each<[logged: string, error: unknown]>([
  ['no connection to the camera', 'no connection to the camera'],
  ['POST https://…/GetUser was answered with 500', 'POST https://api.kestrovia.com/GetUser was answered with 500'],
  ['GET https://…/c/order/…', 'GET https://192.168.1.4:8080/c/order/1234567?token=a'],
  ['The token … is refused', 'The token eyJhbGciOiJIUzI1NiJ9-eyJpZCI6NX0 is refused'],
  ['Error … is incomplete', { name: 'Error', message: '我的身份證.jpg is incomplete' }],
  ['The file … does not exist', 'The file “My last will.pdf” does not exist'],
  ['Write to … or …', 'Write to ann@mail.com or 85361234'],
  // The 500 characters that are logged end within the quotes.
  [`${'so '.repeat(165)}…`, `${'so '.repeat(165)}"my last will" is missing`],
  ['ERR_FILE', { code: 'ERR_FILE' }],
  [
    "TypeError Cannot read property 'ID' of undefined\n  load 1:2045\n  anonymous 1:77",
    Object.assign(new TypeError("Cannot read property 'ID' of undefined"), {
      stack: `TypeError: Cannot read property 'ID' of undefined
    at load (address at file:///data/user/0/com.kestro/files/index.android.bundle:1:2045)
    at anonymous (/data/app/base.apk/index.android.bundle:1:77)
    at apply (native)`,
    }),
  ],
])('a release logs "%s"', (text, error) => {
  reportError(error);
  expect(log.mock.calls).toEqual([[`Reported: ${text}`]]);
});

test('what belongs to normal use is not logged', () => {
  const cancelledDialog = undefined;
  const cancelledUpload = {};
  [cancelledDialog, cancelledUpload, new Error('cancelled'), new LoginEndedError()].forEach(reportError);
  expect(log).not.toHaveBeenCalled();
});

test('a lost connection is not logged; a service that has never answered is, once', async () => {
  const ask = (address: string) => requestJson({ method: 'GET', address, headers: {} }).catch(reportError);
  const fetch = jest.spyOn(global, 'fetch').mockResolvedValue(new Response('{}'));
  await ask('https://right.example/user');
  fetch.mockRejectedValue(new TypeError('Network request failed'));
  for (const host of ['right', 'wrong', 'wrong']) await ask(`https://${host}.example/user?token=a`);
  expect(log.mock.calls).toEqual([['Reported: https://wrong.example has not answered since the start']]);
});
