import { createHash, createHmac } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { connect } from 'mqtt';
import type { StorageCredentials } from '#/net/contract/objectStorage';
import { KIND } from './content/categories';
import { MINUTE } from './durations';
import { showLive } from './live/lives';
import { issueIdentityToken } from './outside/identityTokens';
import { type Sandbox, startSandbox } from './server';
import { services } from './service';

const DEVICE = {
  'user-device': 'app',
  'app-version': '1.0.0',
  'device-type': 'android 15',
  'device-id': 'a',
  'device-model': 'Pixel',
};

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
});
beforeEach(() => sandbox.reset());
afterAll(() => sandbox.close());

function request(path: string, body: object, token?: string) {
  const headers = { ...DEVICE, ...(token && { token }) };
  return fetch(`${sandbox.url}/tt${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
}
const post = async (...call: Parameters<typeof request>) => (await request(...call)).json();

const signIn = async () => (await post('/UserHandler/SignIn', { UserName: '61234567', Password: 'kestro123' })).Token;
const getOwnInfo = (token: string) => post('/UserHandler/GetUserInfo', { UserID: 0 }, token);

test('every call of the contracts has exactly one answer', () => {
  const folder = join(__dirname, '../src/net/contract');
  const text = readdirSync(folder)
    .map((file) => readFileSync(join(folder, file), 'utf8'))
    .join();
  // Lines that begin like "  'GET /c/orders/self': Call<".
  const paths = [...text.matchAll(/^ {2}'((?:[A-Z]+ )?\/[^']+)'/gm)].map(([, path]) => path);
  expect(paths.length).toBeGreaterThan(150);
  const answered = services.map(({ path }) => path as string);
  expect(paths.filter((path) => !answered.includes(path!))).toEqual([]);
  expect(answered.filter((path, index) => answered.indexOf(path) !== index)).toEqual([]);
});

test('each offered search word finds something in every tab of the searches', async () => {
  const page = { Offset: 1, Limit: 5 };
  const found = async (word: string) => {
    const itemsOf = async (CategoryKind: number, ItemType?: number) => {
      const Conditions = { Status: 2, CategoryKind, ItemType, Title: word };
      return (await post('/Item/ItemHandler/GetItems', { ...page, Conditions })).List;
    };
    const authors = await post('/UserHandler/GetUserInfoConditional', {
      ...page,
      Condition: { NickName: word, AccountType: 2 },
    });
    const programmes = await post('/Screen/ScreenHandler/GetResources', { ...page, Condition: { Name: word } });
    const livesAddress = `${sandbox.url}/api/c/livePlayer?theme=${encodeURIComponent(word)}&status=2`;
    const lives = await fetch(livesAddress, { headers: DEVICE });
    return {
      articles: await itemsOf(KIND.news, 1),
      videos: await itemsOf(KIND.news, 2),
      microVideos: await itemsOf(KIND.shortVideo),
      authors: authors.UserList,
      programmes: programmes.Resources,
      lives: (await lives.json()).data,
    };
  };
  for (const { Content } of sandbox.world.hotWords) {
    const empty = Object.entries(await found(Content)).filter(([, list]) => !list?.length);
    expect({ word: Content, empty }).toEqual({ word: Content, empty: [] });
  }
});

test('the receiver of a cloud link gets the file for its code, as long as the link is valid', async () => {
  const [user] = sandbox.world.users;
  const [share, expired] = user!.shares;
  const open = async (id: number, code = '') =>
    (await fetch(`${sandbox.url}/netdisk/extract/${id}/0?code=${code}`)).text();
  expect(await open(share!.ID)).toContain('請輸入提取碼');
  expect(await open(share!.ID, 'AAAA')).toContain('提取碼不正確');
  // People may type the code in lower case.
  const address = /href="(\/netdisk\/file[^"]+)"/.exec(await open(share!.ID, share!.SharePassword.toLowerCase()))![1];
  const file = await fetch(sandbox.url + address);
  const original = readFileSync(join(__dirname, 'public/cdn/kestro-logo/box.png'));
  expect(Buffer.from(await file.arrayBuffer()).equals(original)).toBe(true);
  expect(await open(expired!.ID, expired!.SharePassword)).toContain('已經過期');
  user!.shares = [];
  expect(await open(share!.ID)).toContain('已經取消');
});

test('a test replaces answers: value, status, function, text, lost connection', async () => {
  const path = '/Util/UtilHandler/GetAppVersion';
  const page = { Offset: 1, Limit: 1 };
  const ask = () => post(path, page);
  const original = await ask();
  sandbox.answer(path, { Code: 500, Msg: 'down' }, { status: 503 });
  const failed = await request(path, page);
  expect([failed.status, await failed.json()]).toEqual([503, { Code: 500, Msg: 'down' }]);
  sandbox.answer(path, async ({ usual }) => ({ ...((await usual()) as object), Code: undefined }));
  expect(await ask()).toEqual({ ...original, Code: undefined });
  sandbox.answer(path, '<html>');
  await expect(ask()).rejects.toThrow('not valid JSON');
  sandbox.answer(path, undefined, { drop: true });
  await expect(ask()).rejects.toThrow('fetch failed');
  expect(sandbox.requests(path).map(({ body }) => body)).toEqual(Array(5).fill(page));
  sandbox.reset();
  expect(await ask()).toEqual(original);
  expect(sandbox.requests(path)).toHaveLength(1);
});

test('every sample video, live and channel has been filmed', async () => {
  const { world } = sandbox;
  const lives = world.lives.map((live) => showLive(world, live, undefined));
  const samples = JSON.stringify([world.items, world.resources, world.tvChannels, world.liveRooms, lives]);
  const addresses = new Set(samples.match(/http[^"\\?]+\/(media|films|stream)\/[^"\\?]+/g));
  expect(addresses.size).toBeGreaterThan(100);
  const statuses = await Promise.all([...addresses].map(async (address) => [address, (await fetch(address)).status]));
  expect(statuses.filter(([, status]) => status !== 200)).toEqual([]);
});

test('a news channel ends with a short page, and begins anew after it', async () => {
  const ask = async (Offset: number, CategoryID: number) => {
    const { List } = await post('/Recommend/GetItems', { Offset, Limit: 10, CategoryID, RecommendKind: 1 });
    return List.map(({ ID }: { ID: number }) => ID);
  };
  // The education channel, 23, has exactly three full pages of articles.
  for (const channel of [11, 23]) {
    const pages = [await ask(1, channel)];
    while (pages.at(-1).length === 10) pages.push(await ask(pages.length + 1, channel));
    expect(pages.length).toBeGreaterThan(2);
    expect(pages.at(-1).length).toBeGreaterThan(0);
    expect(await ask(pages.length + 1, channel)).toEqual(pages[0]);
  }
});

test('a payment delivers once its money has come, and only once', async () => {
  const token = await signIn();
  const coins = async () => (await post('/UserHandler/AmountStat', {}, token)).Data.TotalHoney;
  const before = await coins();
  const recharge = sandbox.world.honeyRecharges[0]!;
  const purchase = { Kind: 11, HoneyRechargeConfigID: recharge.ID, Channel: 'eft_wechat_hk' };
  const order = await post('/UserHandler/Payment', purchase, token);
  const { prepayid } = JSON.parse(order.Data).credentials;
  expect(await coins()).toBe(before);
  await fetch(`${sandbox.url}/outside/payments/${prepayid}`, { method: 'POST' });
  await fetch(`${sandbox.url}/outside/payments/${prepayid}`, { method: 'POST' });
  expect(await coins()).toBe(before + recharge.HoneyAmount);
});

test('a second sign-in ends the first, and a changed token is refused', async () => {
  const first = await signIn();
  expect(await getOwnInfo(first)).toMatchObject({ Code: 1000, UserInfo: { ID: 10001 } });
  const second = await signIn();
  expect(await getOwnInfo(first)).toMatchObject({ Code: 20202 });
  expect(await getOwnInfo(second)).toMatchObject({ Code: 1000 });
  expect(await getOwnInfo(`${second}0`)).toMatchObject({ Code: 401 });
});

test("only Google's own token opens the account of a Google user", async () => {
  const [google, apple] = [1, 4];
  const open = (ClientId: string, IdentityToken?: string, AuthType = google) =>
    post('/UserHandler/AuthSignIn', { AuthType, ClientId, IdentityToken });
  const own = issueIdentityToken('google', { sub: 'google-1' });
  const [head, , signature] = own.split('.');
  const forged = [head, issueIdentityToken('google', { sub: 'google-2' }).split('.')[1], signature].join('.');
  const idOf = async ({ Token }: { Token: string }) => (await getOwnInfo(Token)).UserInfo.ID;
  const id = await idOf(await open('google-1', own));

  const refused = [await open('google-1'), await open('google-1', forged), await open('google-1', own, apple)];
  expect(refused.map((answer) => answer.Token)).toEqual([undefined, undefined, undefined]);
  // The user is identified by the token, not by the ID sent with it.
  expect(await idOf(await open('google-2', own))).toBe(id);
});

test('the shop refuses the token of an ended login, and a missing one', async () => {
  const exchange = async (token?: string) => {
    const body = JSON.stringify({ token });
    return (await fetch(`${sandbox.url}/api/c/tt/token2token`, { method: 'POST', headers: DEVICE, body })).status;
  };
  const ended = await signIn();
  expect(await exchange(ended)).toBe(200);
  await signIn();
  expect(await Promise.all([exchange(ended), exchange()])).toEqual([401, 401]);
});

const hmac = (key: string, text: string) => createHmac('sha1', key).update(text).digest('hex');

async function signer() {
  const { Data } = (await post('/UserHandler/GetTcToken', {}, await signIn())) as { Data: StorageCredentials };
  return (method: string, key: string, query = '', body?: string) => {
    const time = `${Data.StartTime};${Math.floor(Date.parse(Data.Expiration) / 1000)}`;
    const fields = [...new URLSearchParams(query)].map(([name, value]) => `${name.toLowerCase()}=${value}`).sort();
    const request = createHash('sha1').update(`${method.toLowerCase()}\n/${key}\n${fields.join('&')}\n\n`);
    const signature = hmac(hmac(Data.TmpSecretKey, time), `sha1\n${time}\n${request.digest('hex')}\n`);
    return fetch(`${Data.EoURL}/${encodeURI(key)}?${query}`, {
      method,
      body,
      headers: {
        'x-cos-security-token': Data.SessionToken,
        authorization: `q-sign-algorithm=sha1&q-ak=${Data.TmpSecretID}&q-sign-time=${time}&q-key-time=${time}&q-header-list=&q-url-param-list=&q-signature=${signature}`,
      },
    });
  };
}

test('the object storage resumes an interrupted upload', async () => {
  const send = await signer();
  const key = 'videos/短片 1.mp4';
  const [, id] = /<UploadId>(.*)<\/UploadId>/.exec(await (await send('POST', key, 'uploads')).text()) ?? [];
  await send('PUT', key, `partNumber=2&uploadId=${id}`, 'world');
  expect(await (await send('GET', key, `uploadId=${id}`)).text()).toContain('<PartNumber>2</PartNumber>');
  const tagOf = (text: string) => createHash('md5').update(text).digest('hex');
  const parts = ['hello ', 'world'].map(
    (text, index) => `<Part><PartNumber>${index + 1}</PartNumber><ETag>"${tagOf(text)}"</ETag></Part>`,
  );
  const finish = async () => (await send('POST', key, `uploadId=${id}`, parts.join(''))).status;
  expect(await finish()).toBe(400);
  await send('PUT', key, `partNumber=1&uploadId=${id}`, 'hello ');
  expect(await finish()).toBe(200);
  expect(await finish()).toBe(404);
  expect(await (await fetch(`${sandbox.url}/cos/${encodeURI(key)}`)).text()).toBe('hello world');
});

test('the object storage refuses an upload without credentials, or with old ones', async () => {
  const send = await signer();
  expect((await fetch(`${sandbox.url}/cos/open.txt`, { method: 'PUT', body: 'x' })).status).toBe(403);
  sandbox.advance(31 * MINUTE);
  expect(await (await send('PUT', 'late.txt', '', 'x')).text()).toContain('ExpiredToken');
});

test('the MQTT broker delivers the messages of subscribed topics, and can disconnect its clients', async () => {
  const open = () => connect(sandbox.url.replace('http', 'ws') + '/mqtt', { protocolVersion: 5, reconnectPeriod: 0 });
  const reader = open();
  const writer = open();
  const heard = new Promise((resolve) =>
    reader.on('message', (topic, payload) => resolve([topic, payload.toString()])),
  );
  await reader.subscribeAsync('live_12');
  await writer.publishAsync('live_13', 'elsewhere');
  await writer.publishAsync('live_12', '你好');
  expect(await heard).toEqual(['live_12', '你好']);

  const dismissed = new Promise((resolve) => reader.on('disconnect', (packet) => resolve(packet.cmd)));
  sandbox.dismissBrokerClients();
  expect(await dismissed).toBe('disconnect');
  await Promise.all([reader.endAsync(), writer.endAsync()]);
});
