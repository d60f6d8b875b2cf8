import { connectNotices, notices } from '#/utils/notices';
import { attempt } from './attempt';
import { RequestError, tellFailure } from './RequestError';
import { LoginEndedError } from './session';

const SENTENCE = '刪除失敗，請稍後再試';

const showError = jest.fn();
const tellFault = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  connectNotices({ ...notices, showError, tellFault });
});

const refused = (body: object, status = 200) => new RequestError('refused', status, body);

test.each([
  ['a dropped line', new RequestError('timeout'), SENTENCE],
  ['a refusal of the shop', refused({ message: '地址不存在' }, 400), '地址不存在'],
  ['a detail', refused({ Code: 1130, Msg: { detail: '已經刪除' }, message: 'other' }), '已經刪除'],
  ['a text in Msg', refused({ Code: 10003, Msg: '已過期', message: 'other' }), '已過期'],
  ['a message beside an empty Msg', refused({ Code: 10003, Msg: {}, message: '已過期' }), '已過期'],
  ['only a known code', refused({ Code: 10003 }), '驗證碼錯誤'],
  ['a sign-in elsewhere', refused({ Code: 20202 }), '您的帳號在另一地點登錄'],
  ['only an unknown code', refused({ Code: 1130 }), SENTENCE],
  ['a fault of our own', new TypeError('x is undefined'), SENTENCE],
  ['the end of the login', new LoginEndedError(), undefined],
])('%s is told in one sentence', async (_, failure, message) => {
  expect(await attempt(() => Promise.reject(failure), SENTENCE)).toBeUndefined();
  expect(showError.mock.calls).toEqual(message ? [[message]] : []);
});

test('an internal error of the service is told by `tellFault`', async () => {
  await attempt(() => Promise.reject(refused({ Code: 500, Msg: 'panic' }, 500)), SENTENCE);
  expect(tellFault).toHaveBeenCalledWith('服務器異常錯誤');
  expect(showError).not.toHaveBeenCalled();
});

test('`.catch(tellFailure)` gives no answer, although the kit returns its toast', () => {
  showError.mockReturnValueOnce({});
  expect(tellFailure(new TypeError('x is undefined'))).toBeUndefined();
});

test('a success gives its answer, also an empty one', async () => {
  expect(await attempt(async () => undefined, SENTENCE)).toEqual({ answer: undefined });
});
