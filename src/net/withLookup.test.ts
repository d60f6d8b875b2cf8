import { RequestError } from './RequestError';
import { LoginEndedError } from './session';
import { withLookup } from './withLookup';

jest.mock('#/platform/pause', () => ({ pause: async () => {} }));

const lost = new RequestError('timeout');
const refusal = new RequestError('refused', 200, { Code: 1203 });
const loginEnd = new LoginEndedError();
const uncertain = { text: expect.stringContaining('暫時無法確認') };

const done = { Code: 1000 };
const says =
  <Answer>(answer: Answer | Error) =>
  async () => {
    if (answer instanceof Error) throw answer;
    return answer;
  };

test.each([
  ['is done', done, done, 1],
  ['is not done', false, lost, 1],
  ['is refused', refusal, lost, 1],
  ['stays unknown', lost, uncertain, 4],
  ['belongs to the next user', loginEnd, loginEnd, 1],
])('a request without an answer that, when looked up, %s', async (_, found, outcome, looks) => {
  const look = jest.fn(says(found));
  const settled = await withLookup(says(lost), look).catch((failure: unknown) => failure);
  expect(settled).toMatchObject(outcome);
  expect(look).toHaveBeenCalledTimes(looks);
});

test('a change whose answer lacks the success code may not have been made', async () => {
  await expect(withLookup(says({}), says(false))).rejects.toBeInstanceOf(RequestError);
});

test.each([refusal, loginEnd])('a certain failure needs no look: %p', async (failure) => {
  const look = jest.fn(says(done));
  await expect(withLookup(says(failure), look)).rejects.toBe(failure);
  expect(look).not.toHaveBeenCalled();
});
