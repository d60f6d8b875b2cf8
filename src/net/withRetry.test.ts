import { RequestError } from './RequestError';
import { connectClient, LoginEndedError } from './session';
import { withRetry } from './withRetry';

jest.mock('#/platform/pause', () => ({ pause: async () => {} }));

test.each([
  ['no answer', 3, new RequestError('timeout')],
  ['an error page of the gateway', 3, new RequestError('bad gateway', 502)],
  ['a fault that the user has been told', 1, new RequestError('panic', 500, { Code: 500, Msg: 'panic' })],
  ['a refusal', 1, new RequestError('refused', 200, { Code: 1130 })],
  ['the end of the login', 1, new LoginEndedError()],
])('with %s, a request is sent %i times', async (_, times, failure) => {
  const request = jest.fn().mockRejectedValue(failure);
  await expect(withRetry(request)).rejects.toBe(failure);
  expect(request).toHaveBeenCalledTimes(times);
});

test('an attempt that fails after `patience` ms is the last', async () => {
  const request = jest.fn().mockRejectedValue(new RequestError('timeout'));
  await expect(withRetry(request, { attempts: 3, patience: 0 })).rejects.toBeInstanceOf(RequestError);
  expect(request).toHaveBeenCalledTimes(1);
});

test('a request is not sent again for the next user', async () => {
  let token = 'first';
  connectClient({ getToken: () => token });
  const request = jest.fn(async () => {
    token = 'second';
    throw new RequestError('timeout');
  });
  await expect(withRetry(request)).rejects.toBeInstanceOf(LoginEndedError);
  expect(request).toHaveBeenCalledTimes(1);
});
