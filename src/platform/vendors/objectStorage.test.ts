import { disk } from '../../../phones/fileSystem';
import type * as real from './objectStorage';

interface Sent {
  address: string;
  text?: string;
}

const sent: Sent[] = [];

/** React Native's own conversion for the network module. */
const { default: convertRequestBody } = jest.requireActual<{
  default: (body: object) => { base64?: string; string?: string };
}>('react-native/Libraries/Network/convertRequestBody');

/** React Native's `XMLHttpRequest`, whose network module takes bytes as Base64. */
class PhoneRequest extends EventTarget {
  upload = new EventTarget();
  status = 200;
  readyState = 4;
  responseText = '<UploadId>u1</UploadId>';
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
    this.onloadend();
  }
}

// Set before axios is loaded, which looks for it only then.
Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });
const { uploadObject } = jest.requireActual<typeof real>('./objectStorage');

const MiB = 1024 ** 2;

test('a phone uploads the bytes of its files, large ones in parts', async () => {
  const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', sessionToken: '', startTime: 0, expiredTime: Infinity };
  const upload = async (text: string) => {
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
    return sent.splice(0);
  };
  expect(await upload('短片')).toEqual([{ address: '', text: '短片' }]);

  const text = 'a'.repeat(MiB) + 'b'.repeat(MiB) + '短片';
  const [begin, first, second, third, end] = await upload(text);
  expect(begin?.address).toBe('?uploads=');
  expect(first?.address).toContain('partNumber=1');
  expect([first, second, third].map((part) => part?.text).join('') === text).toBe(true);
  expect(end?.text).toContain('<PartNumber>3</PartNumber>');
});
