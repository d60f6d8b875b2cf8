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
  ['a lost answer', [SENTENCE], new RequestError('timeout')],
  ['a refusal of the shop', ['地址不存在'], refused({ message: '地址不存在' }, 400)],
  ['a refusal with a detail', ['已經刪除'], refused({ Code: 1130, Msg: { detail: '已經刪除' }, message: 'other' })],
  ['a refusal with a text in Msg', ['已過期'], refused({ Code: 10003, Msg: '已過期', message: 'other' })],
  ['a refusal with a message beside an empty Msg', ['已過期'], refused({ Code: 10003, Msg: {}, message: '已過期' })],
  ['a refusal with only a known code', ['驗證碼錯誤'], refused({ Code: 10003 })],
  ['a sign-in elsewhere', ['您的帳號在另一地點登錄'], refused({ Code: 20202 })],
  ['a refusal with only an unknown code', [SENTENCE], refused({ Code: 1130 })],
  ['a fault of our own', [SENTENCE], new TypeError('x is undefined')],
  ['the end of the login', [], new LoginEndedError()],
])('after %s, the user is told %j', async (_, told, failure) => {
  expect(await attempt(() => Promise.reject(failure), SENTENCE)).toBeUndefined();
  expect(showError.mock.calls.flat()).toEqual(told);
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
