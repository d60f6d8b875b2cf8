import { connectNotices, notices } from '#/utils/notices';
import { attempt } from './attempt';
import { HttpError } from './http';
import { LoginEndedError } from './session';

const SENTENCE = '刪除失敗，請稍後再試';

test.each([
  ['a dropped line', new HttpError('timeout'), SENTENCE],
  ['a refusal of the shop', new HttpError('400', { status: 400, data: { message: '地址不存在' } }), '地址不存在'],
  ['a refusal of the main service', { Code: 1130, Msg: { detail: '已經刪除' } }, '已經刪除'],
  ['a refusal without a reason', { Code: 1130 }, SENTENCE],
  ['a fault of our own', new TypeError('x is undefined'), SENTENCE],
  ['the end of the login', new LoginEndedError(), undefined],
])('%s is told in one sentence', async (_, failure, message) => {
  const showError = jest.fn();
  connectNotices({ ...notices, showError });
  expect(await attempt(() => Promise.reject(failure), SENTENCE)).toBeUndefined();
  expect(showError.mock.calls).toEqual(message ? [[message]] : []);
});

test('a success gives its answer, also an empty one', async () => {
  expect(await attempt(async () => undefined, SENTENCE)).toEqual({ answer: undefined });
});
