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
const { objectStorage } = jest.requireActual<typeof real>('./objectStorage');

test('a phone uploads the bytes of its files, large ones in parts', async () => {
  const credentials = { tmpSecretId: 'id', tmpSecretKey: 'key', sessionToken: '', startTime: 0, expiredTime: Infinity };
  objectStorage.initWithSessionCredential(async () => credentials);
  objectStorage.registerService('here', 'https://{bucket}.test');
  objectStorage.registerTransferManager('here', { multipartAbove: 8, partSize: 6 });
  const upload = async (text: string) => {
    disk.files.set('file:///cache/a.txt', Buffer.from(text));
    await new Promise((successCallBack, failCallBack) =>
      objectStorage
        .getTransferManager('here')!
        .upload({ bucket: 'b', cosPath: 'a.txt', srcPath: 'file:///cache/a.txt', successCallBack, failCallBack }),
    );
    return sent.splice(0);
  };
  expect(await upload('短片')).toEqual([{ address: '', text: '短片' }]);
  expect(await upload('一段短片')).toMatchObject([
    { address: '?uploads=' },
    { address: expect.stringContaining('partNumber=1'), text: '一段' },
    { address: expect.stringContaining('partNumber=2'), text: '短片' },
    { text: expect.stringContaining('<PartNumber>2</PartNumber>') },
  ]);
});
