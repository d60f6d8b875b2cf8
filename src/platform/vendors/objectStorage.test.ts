import { disk } from '../../../phones/fileSystem';
import type * as real from './objectStorage';

const sent: { query: string; type?: string; text?: string }[] = [];

/** Responses of the storage, by the query of the request. */
const answers: Record<string, string> = {};

/** Number of requests that the storage will still refuse because it is overloaded. */
let refusalsLeft = 0;

interface Pace {
  /** Milliseconds until the answer. */
  lasts: number;
  /** Bytes that count as sent at once. */
  buffered?: number;
  /** Whether the upload reports progress each minute. */
  isSteady?: boolean;
}

/** The paces of the next uploads; all others end at once. */
const paces: Pace[] = [];

const MINUTE = 60_000;

jest.mock('../pause', () => ({ pause: async () => {} }));

/** React Native's own conversion of request bodies for the network module. */
const { default: convertRequestBody } = jest.requireActual<{
  default: (body: object) => { base64?: string; string?: string };
}>('react-native/Libraries/Network/convertRequestBody');

/** Stands in for React Native's `XMLHttpRequest`, whose network module takes bytes as Base64. */
class PhoneRequest extends EventTarget {
  upload = new EventTarget();
  status = 200;
  responseText = '';
  timeout = 0;
  query = '';
  type?: string;
  onloadend = () => {};
  ontimeout = () => {};
  open(_method: string, address: string) {
    this.query = new URL(address).search;
  }
  setRequestHeader(name: string, value: string) {
    if (name === 'Content-Type') this.type = value;
  }
  getAllResponseHeaders = () => `ETag: "etag of ${this.query}"`;
  abort() {}
  send(body?: object) {
    this.status = refusalsLeft > 0 ? 503 : 200;
    refusalsLeft = Math.max(0, refusalsLeft - 1);
    const { base64, string } = body ? convertRequestBody(body) : {};
    const text = base64 ? Buffer.from(base64, 'base64').toString() : string;
    sent.push({ query: this.query, type: this.type, text });
    this.responseText = answers[this.query] ?? '';
    const pace = paces.shift();
    if (pace) this.transfer(pace);
    else this.onloadend();
  }
  private transfer({ lasts, buffered, isSteady }: Pace) {
    // As on Android, the timeout is for the whole request.
    if (this.timeout) setTimeout(() => this.ontimeout(), this.timeout);
    const report = (loaded: number) => this.upload.dispatchEvent(Object.assign(new Event('progress'), { loaded }));
    if (buffered) report(buffered);
    if (isSteady) setInterval(() => report(1), MINUTE);
    if (lasts < Infinity) setTimeout(() => this.onloadend(), lasts);
  }
}

// Replaced before axios is loaded, since axios looks for `XMLHttpRequest` only then.
Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });
const { deleteObject, uploadObject } = jest.requireActual<typeof real>('./objectStorage');

const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', sessionToken: '', startTime: 0, expiredTime: Infinity };

async function upload(text: string) {
  disk.files.set('file:///cache/a.txt', Buffer.from(text));
  await new Promise((successCallBack, failCallBack) =>
    uploadObject({
      bucket: 'https://bucket.test',
      provideCredentials: async () => credentials,
      cosPath: 'a.txt',
      srcPath: 'file:///cache/a.txt',
      successCallBack,
      failCallBack,
    }),
  );
}

const MiB = 1024 ** 2;
const LARGE = 'a'.repeat(MiB) + 'b'.repeat(MiB) + '短片';

beforeEach(() => {
  jest.useRealTimers();
  sent.length = 0;
  Object.assign(answers, { '?uploads=': '<UploadId>u1</UploadId>', '?uploadId=u1': '<ETag>"joined"</ETag>' });
});

test('a phone uploads the bytes of its files, large ones in parts', async () => {
  await upload('短片');
  expect(sent.splice(0)).toEqual([{ query: '', type: 'text/plain', text: '短片' }]);

  await upload(LARGE);
  const [begin, first, second, third, end] = sent;
  expect(begin).toMatchObject({ query: '?uploads=', type: 'text/plain' });
  expect(first?.query).toContain('partNumber=1');
  // Not `toBe(LARGE)`, which would print all of it after a failure.
  expect([first, second, third].map((part) => part?.text).join('') === LARGE).toBe(true);
  expect(end?.text).toContain('<PartNumber>3</PartNumber><ETag>"etag of ?partNumber=3&uploadId=u1"</ETag>');
});

test('a stored file is deleted by its key', async () => {
  const open = jest.spyOn(PhoneRequest.prototype, 'open');
  await deleteObject({ bucket: 'https://bucket.test', key: 'a/b c.txt', provideCredentials: async () => credentials });
  expect(open.mock.lastCall?.slice(0, 2)).toEqual(['DELETE', 'https://bucket.test/a/b%20c.txt']);
});

test('a file is sent again while the storage is busy', async () => {
  refusalsLeft = 2;
  await upload('短片');
  expect(sent).toHaveLength(3);
});

// One upload starts for each pace, and all have ended after `lasting` ms. One that is sent again adds a request.
test.each<[string, Pace[], lasting: number, requests: number]>([
  // The second one sends nothing until it ends, but the first one's progress counts for both.
  ['waits while another one goes on', [{ lasts: 10 * MINUTE, isSteady: true }, { lasts: 7 * MINUTE }], 10 * MINUTE, 2],
  // An upload fails after two silent minutes, to which the 2 MB in the buffer add 200 s: more than its five minutes.
  ['waits while the buffered data is transferred', [{ lasts: 5 * MINUTE, buffered: 2_000_000 }], 5 * MINUTE, 1],
  // The first request never ends, the second one at once.
  ['is sent again after two silent minutes', [{ lasts: Infinity }], 2 * MINUTE, 2],
])('an upload %s', async (_, given, lasting, requests) => {
  jest.useFakeTimers();
  paces.push(...given);
  const uploads = Promise.all(given.map(() => upload('短片')));
  await jest.advanceTimersByTimeAsync(lasting);
  await uploads;
  expect(sent).toHaveLength(requests);
});

test('an upload fails if the storage cannot join the parts', async () => {
  answers['?uploadId=u1'] = '<Error><Code>InternalError</Code><Message>Please try again</Message></Error>';
  await expect(upload(LARGE)).rejects.toMatchObject({ message: 'Please try again' });
});
