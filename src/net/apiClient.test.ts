import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { connectNotices, notices } from '#/utils/notices';
import { apiClient } from './apiClient';
import { attempt } from './attempt';
import { fetchRequest } from './fetchRequest';
import { connectClient, LoginEndedError, shopAuth } from './session';

const baseURL = 'http://service.test';

/** The service's answer; undefined simulates a service that does not answer. */
let answer: { status?: number; body: unknown } | undefined;
let seen: { method: string; url: string; headers: Record<string, string>; body: string };

let token: string | undefined;
const forceLogout = jest.fn(() => void (token = undefined));

global.fetch = async (target, init) => {
  if (!answer)
    return new Promise((_, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('aborted'))));
  const request = new Request(typeof target === 'string' ? new URL(target, baseURL) : target, init);
  const { method, url, headers } = request;
  seen = { method, url, headers: Object.fromEntries(headers.entries()), body: await request.text() };
  const content = typeof answer.body === 'string' ? answer.body : JSON.stringify(answer.body);
  // Node removes a byte order mark at the start of a text, but phones keep it.
  return Object.assign(new Response(content, answer), { text: async () => content });
};

beforeEach(() => {
  jest.clearAllMocks();
  answer = { body: {} };
  Object.assign(shopAuth, { token: undefined, droppedAt: undefined });
  token = 'first';
  connectClient({ getToken: () => token, forceLogout, loginAtShop: async () => {} });
  connectNotices({ ...notices, showError: jest.fn(), tellFault: jest.fn() });
});

afterEach(() => jest.restoreAllMocks());

const ask = (options?: Parameters<typeof apiClient.post>[1]) => apiClient.post('/any', options, { baseURL });

test.each([{ body: [{ id: 1 }] }, { body: { token: 'x' } }, { body: { Code: 0 } }, { body: { Code: 1000, Data: 7 } }])(
  '$body completes the call',
  async (given) => {
    answer = given;
    await expect(ask()).resolves.toEqual(given.body);
    expect(notices.showError).not.toHaveBeenCalled();
  },
);

test('a byte order mark and line breaks around an answer are ignored', async () => {
  answer = { body: '\ufeff{"Code":1000}\r\n' };
  await expect(ask()).resolves.toEqual({ Code: 1000 });
});

test('an empty answer is a failure', async () => {
  answer = { body: '\n' };
  await expect(ask()).rejects.toMatchObject({ status: undefined });
  await expect(fetchRequest('/any')).rejects.toMatchObject({ status: undefined });
});

test('the shop may answer with nothing, and a change also with "OK"', async () => {
  shopAuth.token = 'shop';
  answer = { body: '\n' };
  await expect(apiClient.put('/c/order')).resolves.toBeUndefined();
  await expect(apiClient.get('/c/order')).resolves.toBeUndefined();
  answer = { body: 'OK' };
  await expect(apiClient.put('/c/order')).resolves.toBe('OK');
  await expect(apiClient.get('/c/order')).rejects.toMatchObject({ status: undefined });
});

test('a GET that the shop answers with nothing is sent once more', async () => {
  shopAuth.token = 'shop';
  answer = { body: { id: 1 } };
  jest.spyOn(global, 'fetch').mockResolvedValueOnce(new Response(''));
  await expect(apiClient.get('/c/order')).resolves.toEqual({ id: 1 });
});

test.each([
  [{ Code: 1203, Msg: 'from Msg', message: 'other' }, 'from Msg'],
  [{ Code: 1203, Msg: { detail: 'from detail' } }, 'from detail'],
  [{ Code: 1203, Msg: {}, message: 'from message' }, 'from message'],
  [{ Code: 1207 }, '用戶名已存在'],
  [{ Code: 3000 }, '操作失敗，請稍後再試'],
])('%j fails the call and tells the user %s', async (body, told) => {
  answer = { body };
  await expect(ask()).rejects.toMatchObject({ status: 200, body });
  expect(notices.showError).toHaveBeenCalledWith(told);
  expect(forceLogout).not.toHaveBeenCalled();
  await expect(ask({ showError: false })).rejects.toMatchObject({ body });
  expect(notices.showError).toHaveBeenCalledTimes(1);
});

test.each([
  { case: 'signed in elsewhere', status: 200, body: { Code: 20202 }, logout: true, told: ['您的帳號在另一地點登錄'] },
  { case: 'a reason', status: 200, body: { Code: 20202, Msg: '賬號已停用' }, logout: true, told: ['賬號已停用'] },
  { case: 'a failed answer that says 401', status: 500, body: { Code: 401, Msg: 'x' }, logout: true },
  { case: 'the status 401 alone', status: 401, body: {}, logout: false },
  { case: 'a 401 in a good answer', status: 200, body: { Code: 401 }, logout: false },
  { case: 'a failed answer with 20202', status: 500, body: { Code: 20202 }, logout: false },
])('$case ends the login: $logout', async ({ status, body, logout, told = [] }) => {
  answer = { status, body };
  await expect(ask({ showError: false })).rejects.toBeDefined();
  expect(forceLogout).toHaveBeenCalledTimes(logout ? 1 : 0);
  await pause(0);
  expect(jest.mocked(notices.showError).mock.calls.flat()).toEqual(told);
});

test.each([
  [{ Code: 404, message: 'x' }, ['服務資源不存在']],
  [{ Code: 500, Msg: 'x' }, ['服務器異常錯誤']],
  [{ Code: 404 }, []],
  [{ Code: 502, Msg: 'x' }, []],
])('a failed answer %j shows the alerts %j', async (body, alerts) => {
  answer = { status: 500, body };
  await expect(ask()).rejects.toMatchObject({ status: 500, body });
  expect(jest.mocked(notices.tellFault).mock.calls.flat()).toEqual(alerts);
});

test('an answer that is no JSON or too late fails the call without a message', async () => {
  answer = { body: '<html>' };
  await expect(ask()).rejects.toMatchObject({ status: undefined });
  answer = undefined;
  await expect(apiClient.get('/any', {}, { baseURL, timeout: 10 })).rejects.toMatchObject({ status: undefined });
  expect(notices.showError).not.toHaveBeenCalled();
  expect(notices.tellFault).not.toHaveBeenCalled();
});

test('a request contains its fields, and the tokens of the current logins', async () => {
  token = undefined;
  const fields = { params: { id: 'a/b' }, query: { q: '中', none: undefined }, body: { n: 1 } };
  await apiClient.put('/c/order/:id/x', fields, { baseURL });
  expect(seen).toMatchObject({
    method: 'PUT',
    url: `${baseURL}/c/order/a%2Fb/x?q=${encodeURIComponent('中')}`,
    body: '{"n":1}',
  });
  expect(seen.headers).toMatchObject({ 'user-device': 'app', 'device-id': expect.any(String) });
  expect(seen.headers).not.toHaveProperty('token');
  expect(seen.headers).not.toHaveProperty('authorization');

  token = 'main';
  shopAuth.token = 'shop';
  await ask();
  expect(seen.headers).toMatchObject({ token: 'main', authorization: 'Bearer shop' });
});

test('a request that comes before the shop login is sent again with it', async () => {
  answer = { status: 401, body: { Code: 401 } };
  async function loginAtShop() {
    shopAuth.token = 'shop';
    answer = { body: { id: 1 } };
  }
  connectClient({ loginAtShop });
  await expect(apiClient.get('/c/my/info')).resolves.toEqual({ id: 1 });
  expect(seen.headers.authorization).toBe('Bearer shop');
  expect(forceLogout).not.toHaveBeenCalled();
});

test.each([
  [307, '/next', 'POST http://service.test/next, token first'],
  [302, '/next', 'GET http://service.test/next, token first'],
  [302, 'http://other.test/next', 'GET http://other.test/next, token undefined'],
  [307, 'http://other.test/next', 'refused'],
])('a redirect with the status %i to %s: %s', async (status, Location, expected) => {
  const redirect = new Response(null, { status, headers: { Location } });
  const fetch = jest.spyOn(global, 'fetch').mockResolvedValueOnce(redirect);
  const outcome = await ask({ body: { password: 1 } }).then(
    () => `${seen.method} ${seen.url}, token ${seen.headers.token}`,
    () => 'refused',
  );
  expect([outcome, fetch.mock.calls.length]).toEqual([expected, expected === 'refused' ? 1 : 2]);
});

test('requests that meet an expired shop login are sent again with one new login', async () => {
  shopAuth.token = 'expired';
  const send = global.fetch;
  jest.spyOn(global, 'fetch').mockImplementation((target, init) => {
    const { Authorization } = init?.headers as Record<string, string>;
    answer = Authorization === 'Bearer new' ? { body: { id: 1 } } : { status: 401, body: {} };
    return send(target, init);
  });
  const loginAtShop = jest.fn(async () => void (shopAuth.token = 'new'));
  connectClient({ loginAtShop });
  const orders = Array.from({ length: 10 }, () => apiClient.post('/c/order'));
  expect(await Promise.all(orders)).toEqual(Array(10).fill({ id: 1 }));
  expect(loginAtShop).toHaveBeenCalledTimes(1);
});

test('a user whom the shop always refuses is not signed in there again and again', async () => {
  answer = { status: 401, body: {} };
  const loginAtShop = jest.fn(async () => {
    shopAuth.token = `shop ${loginAtShop.mock.calls.length}`;
    await apiClient.get('/c/my/info').catch(reportError);
  });
  connectClient({ loginAtShop });
  await expect(apiClient.get('/c/stats/my')).rejects.toMatchObject({ status: 401 });
  // The new login is refused as well, and renewed only once.
  expect(loginAtShop).toHaveBeenCalledTimes(2);
});

test('a refused request is not sent again for a user who has signed in meanwhile', async () => {
  answer = { status: 401, body: { Code: 401 } };
  async function loginAtShop() {
    token = 'second';
    shopAuth.token = 'shop of the second';
  }
  connectClient({ loginAtShop });
  await expect(apiClient.post('/c/order')).rejects.toBeInstanceOf(LoginEndedError);
  expect(seen.headers.authorization).toBeUndefined();
});

describe('an older call', () => {
  const askOlder = (body?: unknown) => fetchRequest('/any', body);

  test('sends its body or none, resolves with refusals and shows nothing', async () => {
    answer = { status: 400, body: { Code: 1203 } };
    await expect(askOlder({})).resolves.toEqual({ Code: 1203 });
    expect(seen.body).toBe('{}');
    expect(notices.showError).not.toHaveBeenCalled();
    await askOlder();
    expect(seen.body).toBe('');
  });

  test('gives up on a service that stays silent', async () => {
    jest.useFakeTimers();
    answer = undefined;
    const failure = expect(askOlder()).rejects.toMatchObject({ status: undefined });
    await jest.advanceTimersByTimeAsync(15_000);
    await failure;
    jest.useRealTimers();
  });

  test.each([200, 500])('ends the login when the account is used elsewhere, with the status %s', async (status) => {
    answer = { status, body: { Code: 20202, Msg: 'not this' } };
    await expect(askOlder()).resolves.toMatchObject({ Code: 20202 });
    // The message about the ended login is delayed, so that the caller's own message does not cover it.
    expect(notices.showError).not.toHaveBeenCalled();
    await pause(0);
    expect(notices.showError).toHaveBeenCalledWith('您的帳號在另一地點登錄');
    expect(forceLogout).toHaveBeenCalled();
  });
});

describe.each([
  ['the client', () => ask()],
  ['an older call', () => fetchRequest('/any')],
])('%s', (_, request) => {
  test('removes marks that turn the direction of a name, with which users could pose as others', async () => {
    answer = { body: '{"Code":1000,"Name":"\u202e服客方官","File":"\\u2067cod.\\u202Eexe"}' };
    await expect(request()).resolves.toEqual({ Code: 1000, Name: '服客方官', File: 'cod.exe' });
  });

  test('removes every null', async () => {
    answer = { body: { Code: 1000, List: null, Data: [null, { Skus: null, name: 'null', count: 0 }] } };
    await expect(request()).resolves.toStrictEqual({ Code: 1000, Data: [{ name: 'null', count: 0 }] });
  });

  test.each([
    { body: { Code: 1000, UserInfo: { ID: 1 } } },
    { body: { Code: 20202 } },
    { body: { Code: 1001 } },
    { status: 401, body: { Code: 401 } },
  ])('keeps the late answer $body from the next user', async (given) => {
    answer = given;
    const late = request();
    token = 'second';
    await expect(late).rejects.toBeInstanceOf(LoginEndedError);
    expect(forceLogout).not.toHaveBeenCalled();
    expect(notices.showError).not.toHaveBeenCalled();
  });

  test("ends no login over a visitor's request", async () => {
    token = undefined;
    answer = { body: { Code: 20202 } };
    const late = request();
    token = 'first';
    await late.catch(reportError);
    await pause(0);
    expect(forceLogout).not.toHaveBeenCalled();
    expect(notices.showError).not.toHaveBeenCalledWith('您的帳號在另一地點登錄');
  });
});

test.each([
  { case: 'known', body: { Code: 10003 }, told: ['驗證碼錯誤'] },
  // The caller's text is shown last, as it is more specific than the client's default.
  { case: 'unknown', body: { Code: 3000 }, told: ['操作失敗，請稍後再試', '修改失敗'] },
])('after a press, a code that is $case to the client shows $told', async ({ body, told }) => {
  answer = { body };
  await attempt(() => ask(), '修改失敗');
  expect(jest.mocked(notices.showError).mock.calls.flat()).toEqual(told);
});
