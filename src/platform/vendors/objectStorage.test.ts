import { createHash } from 'node:crypto';
import { disk } from '../../../phones/fileSystem';
import type * as real from './objectStorage';

interface Sent {
  address: string;
  text?: string;
}

const sent: Sent[] = [];

const mockMd5 = (data: string | Uint8Array) => createHash('md5').update(data).digest();
jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: {},
  digest: async (_: string, data: Uint8Array) => Uint8Array.from(mockMd5(data)).buffer,
}));

/** The storage's answers, by the address's query. */
const answers: Record<string, string> = {};

/** React Native's own conversion for the network module. */
const { default: convertRequestBody } = jest.requireActual<{
  default: (body: object) => { base64?: string; string?: string };
}>('react-native/Libraries/Network/convertRequestBody');

/** React Native's `XMLHttpRequest`, whose network module takes bytes as Base64. */
class PhoneRequest extends EventTarget {
  upload = new EventTarget();
  status = 200;
  readyState = 4;
  responseText = '';
  address = '';
  onloadend = () => {};
  open(_method: string, address: string) {
    this.address = new URL(address).search;
  }
  setRequestHeader() {}
  getAllResponseHeaders = () => '';
  send(body?: object) {
    const { base64, string } = body ? convertRequestBody(body) : {};
    sent.push({ address: this.address, text: base64 ? Buffer.from(base64, 'base64').toString() : string });
    this.responseText = answers[this.address] ?? '';
    this.onloadend();
  }
}

// Set before axios is loaded, which looks for it only then.
Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });
const { uploadObject } = jest.requireActual<typeof real>('./objectStorage');

const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', sessionToken: '', startTime: 0, expiredTime: Infinity };

/** Uploads a text file; resolves with the requests. */
async function upload(text: string, uploadId?: string) {
  disk.files.set('file:///cache/a.txt', Buffer.from(text));
  await new Promise((successCallBack, failCallBack) =>
    uploadObject({
      bucket: 'https://bucket.test',
      provideCredentials: async () => credentials,
      cosPath: 'a.txt',
      srcPath: 'file:///cache/a.txt',
      uploadId,
      successCallBack,
      failCallBack,
    }),
  );
  return sent.splice(0);
}

const MiB = 1024 ** 2;
const PARTS = ['a'.repeat(MiB), 'b'.repeat(MiB), '短片'];
const LARGE = PARTS.join('');

beforeEach(() => {
  sent.length = 0;
  Object.assign(answers, { '?uploads=': '<UploadId>u1</UploadId>', '?uploadId=u1': '<ETag>"joined"</ETag>' });
});

test('a phone uploads the bytes of its files, large ones in parts', async () => {
  expect(await upload('短片')).toEqual([{ address: '', text: '短片' }]);

  const [begin, first, second, third, end] = await upload(LARGE);
  expect(begin?.address).toBe('?uploads=');
  expect(first?.address).toContain('partNumber=1');
  expect([first, second, third].map((part) => part?.text).join('') === LARGE).toBe(true);
  expect(end?.text).toContain('<PartNumber>3</PartNumber>');
});

test('an upload that was interrupted leaves out the parts that are stored', async () => {
  const stored = [1, 2].map(
    (number) => `<Part>
      <PartNumber>${number}</PartNumber>
      <LastModified>2026-01-01T00:00:00.000Z</LastModified>
      <ETag>&quot;${mockMd5(PARTS[number - 1]!).toString('hex')}&quot;</ETag>
    </Part>`,
  );
  answers['?uploadId=u1'] += stored.join('');
  const [, third, end] = await upload(LARGE, 'u1');
  expect(third?.address).toBe('?partNumber=3&uploadId=u1');
  expect(end?.text).toContain('<PartNumber>3</PartNumber>');
});

test('a file whose parts the storage could not join has not been uploaded', async () => {
  answers['?uploadId=u1'] = '<Error><Code>InternalError</Code><Message>Please try again</Message></Error>';
  await expect(upload(LARGE)).rejects.toMatchObject({ message: 'Please try again' });
});
