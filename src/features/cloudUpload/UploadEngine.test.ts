import type { CloudUploadFile } from '#/net/contract/cloud';
import { RequestError } from '#/net/RequestError';
import { reduxLogout } from '#/store/slices/authReducer';
import { reduxCloudFilesUploading } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { CLOUD_FINISH_KEY, CLOUD_OWNER_KEY, CLOUD_UPLOADING_KEY } from '#/utils/constants';
import { decipher } from '#/utils/files/aes';
import { type DriveEntry, UploadEngine, type UploadLists } from './UploadEngine';
import { keepFile, restoreLists, storeLists, uploadLists } from './uploadLists';

/** A random number generator with a seed, so that each run can be repeated. */
function openDice(seed: number) {
  let state = seed + 1;
  const next = () => (state = (state * 48271) % 2147483647) / 2147483647;
  const int = (low: number, high: number) => low + Math.floor(next() * (high - low + 1));
  const pick = <Item>(list: readonly Item[]) => list[int(0, list.length - 1)]!;
  return { int, pick, chance: (share: number) => next() < share };
}

/** The phone's storage and files, which survive a restart of the app. */
const mockPhone = { entries: new Map<string, string>(), files: new Map<string, Uint8Array>() };

/** Pending operations of the services, the page and the files, which the test completes in random order. */
let mockTasks: (() => void)[] = [];
/** Pending writes to the phone's storage, which are completed in their order and before the next of `mockTasks`. */
let mockWrites: (() => void)[] = [];
async function mockLater<Value>(act: () => Value, tasks = mockTasks) {
  await new Promise<void>((resolve) => tasks.push(resolve));
  return act();
}

/** Registrations that a slow service carries out later: while the engine waits for that with `pause`, or at the end. */
const mockLate: (() => void)[] = [];
const mockCarryOutLate = () => mockLate.splice(0).forEach((carryOut) => carryOut());
jest.mock('#/platform/pause', () => ({ pause: async () => mockCarryOutLate() }));

jest.mock('#/store/appStorage', () => ({
  appStorage: {
    getItem: async (key: string) => mockPhone.entries.get(key) ?? null,
    setItem: (key: string, text: string) => mockLater(() => mockPhone.entries.set(key, text), mockWrites),
    removeItem: async (key: string) => mockPhone.entries.delete(key),
  },
}));
jest.mock('#/platform/files/files', () => ({
  folders: { uploads: 'file:///documents/uploads/' },
  async moveFile(address: string, target: string) {
    mockPhone.files.set(target, mockPhone.files.get(address)!);
    mockPhone.files.delete(address);
  },
  deleteFile: async (address: string) => mockPhone.files.delete(address),
  async deleteFolder(address: string) {
    for (const file of mockPhone.files.keys()) if (file.startsWith(address)) mockPhone.files.delete(file);
  },
}));

const keys = { PrivateKey: 'private-key-0001', ShareKey: 'shared-key-00001' };
const OWNER = 7;
const ABOUT = { fileName: '', fileSuffix: 'txt', type: 'file', saveDay: 180, encodeType: 1, folderId: 0 } as const;

type Piece = Record<'id' | 'data' | 'status', string> & Record<'part' | 'num' | 'index' | 'lastPart', number>;

/** Fakes of the services that fail at random until `isCalm` is set. */
function openCompany(dice: ReturnType<typeof openDice>) {
  const stored = new Map<string, string>();
  const drive: DriveEntry[] = [];
  const isTrouble = (share: number): boolean => !company.isCalm && dice.chance(share);

  function openPage(engine: UploadEngine) {
    let texts: string[] = [];
    return (_: string, payload: object) => {
      const { data, ...piece } = payload as Piece;
      texts.push(data);
      if (piece.status !== 'end') return;
      const url = `ipfs/${stored.size}`;
      stored.set(url, texts.join(''));
      texts = [];
      const done = { ...piece, status: 'done', result: { url } };
      const answer = (payloadOfPage: object) => void mockLater(() => engine.handleOnCid(payloadOfPage));
      if (isTrouble(0.1)) answer({ status: 'error', num: piece.num });
      if (isTrouble(0.03)) answer({ status: 'not_support_ipfs' });
      if (isTrouble(0.05)) answer({ ...done, result: undefined });
      if (isTrouble(0.1)) answer(done);
      if (!isTrouble(0.1)) answer(done);
    };
  }
  const register = (entry: DriveEntry) =>
    mockLater(() => {
      if (isTrouble(0.2)) throw new Error('refused');
      const isLate = isTrouble(0.2);
      if (isLate) mockLate.push(() => drive.push(entry));
      else drive.push(entry);
      if (isLate || isTrouble(0.2)) throw new Error('the answer was lost');
    });
  const has = ({ SignURL }: DriveEntry) =>
    mockLater(() => {
      if (isTrouble(0.2)) throw new RequestError('the service is busy', 200);
      return drive.some((entry) => entry.SignURL === SignURL);
    });
  const company = { isCalm: false, stored, drive, isTrouble, openPage, services: { register, has } };
  return company;
}

/** Decodes a stored file like a download does. */
function readBack({ stored }: ReturnType<typeof openCompany>, { SignURL, EncodeType }: DriveEntry) {
  const key = EncodeType === 1 ? keys.PrivateKey : keys.ShareKey;
  const parts = SignURL.split(',').map((url) => {
    const [head = '', rest = ''] = stored.get(url)!.split('+szaoka+');
    return Buffer.from(decipher(head, key) + rest, 'base64');
  });
  return Buffer.concat(parts);
}

const settle = () => new Promise(setImmediate);

async function write(count = Infinity) {
  await settle();
  for (let written = 0; written < count && mockWrites.length; written += 1) {
    mockWrites.shift()!();
    await settle();
  }
}

async function play(seed: number) {
  const dice = openDice(seed);
  const company = openCompany(dice);
  const contents = new Map<string, Uint8Array>();
  const dropped = new Set<string>();
  let partSize = 1000;
  let engine: UploadEngine;
  let stopStoring = () => {};

  async function startApp() {
    stopStoring();
    engine?.stop();
    await settle();
    // Restarting the app drops all pending operations.
    mockTasks = [];
    mockWrites = [];
    store.dispatch(reduxLogout());
    engine = new UploadEngine({
      lists: uploadLists,
      openFile: (path) =>
        mockLater(() => {
          const file = mockPhone.files.get(path)!;
          if (company.isTrouble(0.05)) throw new Error('unreadable');
          return { size: file.length, read: async (from, to) => new Uint8Array(file.slice(from, to)) };
        }),
      getKeys: () => keys,
      getPartSize: () => partSize,
      drive: company.services,
      pause: () => mockLater(() => {}),
      onUnsupported() {},
      reopenPage: () => void mockLater(() => engine.connect(company.openPage(engine))),
    });
    engine.resume(await restoreLists(OWNER));
    stopStoring = storeLists();
    engine.connect(company.openPage(engine));
  }
  async function pick() {
    const id = `file${contents.size}`;
    const size = dice.pick([0, 1, 999, 1000, 1001, 3005, dice.int(0, 9000)]);
    const content = Uint8Array.from({ length: size }, () => dice.int(0, 255));
    contents.set(id, content);
    const path = `blob:${id}`;
    mockPhone.files.set(path, content);
    const file: CloudUploadFile = { ...ABOUT, id, path, fileName: id, fileSize: size, encodeType: dice.pick([1, 2]) };
    engine.add([await keepFile(file)]);
    await write();
  }
  function clear() {
    uploadLists.get().uploading.forEach(({ id }) => dropped.add(id));
    store.dispatch(reduxCloudFilesUploading([]));
  }
  function reconnect() {
    engine.connect(company.openPage(engine));
    engine.retry();
  }
  const changePartSize = () => (partSize = dice.pick([1000, 2000, 3000]));
  const completeOperation = () => mockTasks.splice(dice.int(0, mockTasks.length - 1), 1)[0]?.();

  const events: (() => unknown)[] = [...Array(8).fill(pick), clear, startApp, reconnect, changePartSize];
  await startApp();
  for (let step = 0; step < 150; step += 1) {
    const event = dice.chance(0.12) ? dice.pick(events) : completeOperation;
    // An app that is killed and started again may have written only a part.
    await write(event === startApp ? dice.int(0, 3) : undefined);
    await event();
  }
  await write();
  company.isCalm = true;
  await startApp();
  for (let completed = 0; mockTasks.length; completed += 1) {
    if (completed === 3000) throw new Error('endless');
    completeOperation();
    await write();
  }
  mockCarryOutLate();
  return { company, contents, dropped, left: uploadLists.get() };
}

test.each(Array.from({ length: 60 }, (_, seed) => seed))(
  'whatever happens, each file gets into the drive whole and once, unless it was dropped (run %i)',
  async (seed) => {
    mockPhone.entries.clear();
    mockPhone.entries.set(CLOUD_OWNER_KEY, String(OWNER));
    mockPhone.files.clear();
    const { company, contents, dropped, left } = await play(seed);

    const names = company.drive.map(({ Name }) => Name);
    expect(names).toEqual([...new Set(names)]);
    expect([...contents.keys()].filter((name) => !names.includes(name) && !dropped.has(name))).toEqual([]);
    for (const entry of company.drive) {
      expect(Buffer.compare(readBack(company, entry), contents.get(entry.Name)!)).toBe(0);
    }
    expect([left.uploading, left.parts]).toEqual([[], []]);
  },
);

/** Uploads two files of one part each. The user drops the first after its beginning was sent to the "old page". */
async function dropHalfway() {
  const [first, next] = ['first', 'next'].map((id) => ({ ...ABOUT, id, path: '', fileSize: 9000 }));
  const lists: UploadLists = { uploading: [first!, next!], parts: [], finished: [] };
  const sent: string[] = [];
  const connect = (page: string) =>
    engine.connect((_, payload) => {
      const { id, status } = payload as Piece;
      sent.push(`${page}: ${id} ${status}`);
      if (id === 'first') lists.uploading = [next!];
    });
  const engine: UploadEngine = new UploadEngine({
    lists: { get: () => lists, set: (changes) => Object.assign(lists, changes) },
    openFile: async () => ({ size: 9000, read: async (from, to) => new Uint8Array(to - from) }),
    getKeys: () => keys,
    getPartSize: () => 9000,
    drive: { register: async () => {}, has: async () => false },
    pause: async () => {},
    onUnsupported() {},
    reopenPage: () => connect('new page'),
  });
  connect('old page');
  await settle();
  engine.proceed();
  await settle();
  return { engine, connect, lists, next, takeSent: () => sent.splice(0) };
}

test('after a file was dropped halfway, the next one goes to a new page, whatever the old one still answers', async () => {
  const { engine, lists, next, takeSent } = await dropHalfway();
  expect(takeSent()).toEqual(['old page: first loading', 'new page: next loading', 'new page: next end']);
  // The pending part is the first one of the file "next", which has the number 1.
  for (const other of [{ id: 'first' }, { num: 0 }, { part: 2 }]) engine.handleOnCid({ ...other, status: 'error' });
  expect(lists.uploading).toEqual([next]);
});

test('a page that cannot store files gets none until the engine is told to try again', async () => {
  const { engine, takeSent } = await dropHalfway();
  takeSent();
  engine.handleOnCid({ status: 'not_support_ipfs' });
  await settle();
  expect(takeSent()).toEqual([]);
  engine.retry();
  await settle();
  expect(takeSent()).toEqual(['new page: next loading', 'new page: next end']);
});

test('a part that is still pending when its page closes goes to the next page', async () => {
  const { connect, takeSent } = await dropHalfway();
  takeSent();
  connect('third page');
  await settle();
  expect(takeSent()).toEqual(['third page: next loading', 'third page: next end']);
});

test('another user finds nothing of these uploads, the same one finds all', async () => {
  const file = { id: '1_2', path: 'file:///old/place/uploads/1_2', fileName: '信.txt' };
  const path = 'file:///documents/uploads/1_2';
  mockPhone.files.set(path, new Uint8Array(3));
  mockPhone.entries.set(CLOUD_OWNER_KEY, String(OWNER));
  mockPhone.entries.set(CLOUD_UPLOADING_KEY, JSON.stringify([file]));
  const { uploading } = await restoreLists(OWNER);
  expect(uploading).toEqual([{ ...file, path }]);

  const foreign = restoreLists(OWNER + 1);
  await write();
  expect(await foreign).toEqual({ uploading: [], parts: [], finished: [] });
  expect(mockPhone.files.size).toBe(0);
});

test('finished files are stored when the login ends, as many of the newest as Android can read back', async () => {
  const file = { ...ABOUT, id: '1_2', path: 'file:///documents/uploads/1_2', fileName: '信'.repeat(80), fileSize: 3 };
  const finished = Array.from({ length: 9000 }, (_, index) => ({ ...file, id: String(index) }));
  // Without pending uploads, the finished ones would be stored at once.
  uploadLists.set({ uploading: [file] });
  const stopStoring = storeLists();
  uploadLists.set({ finished });
  stopStoring();
  await write();

  const entry = mockPhone.entries.get(CLOUD_FINISH_KEY)!;
  const kept = JSON.parse(entry) as CloudUploadFile[];
  expect(kept).toEqual(finished.slice(0, kept.length));
  expect(Buffer.byteLength(entry)).toBeGreaterThan(1.4e6);
  expect(Buffer.byteLength(entry)).toBeLessThan(1.6e6);
});
