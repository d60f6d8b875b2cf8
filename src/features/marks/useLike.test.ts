import type { ApiEnvelope } from '#/net/contract/call';
import { codeOf, RequestError } from '#/net/RequestError';
import { connectSession } from '#/store/session';
import { reduxLogin, reduxLogout } from '#/store/slices/authReducer';
import { store } from '#/store/store';
import { runHook } from '#/utils/hooks/runHook.testing';
import { useLike } from './useLike';

// `runHook` renders without the store's provider.
jest.mock('#/store/store', () => {
  const actual = jest.requireActual('#/store/store');
  const useAppSelector = (select: (state: object) => unknown) => select(actual.store.getState());
  return { ...actual, useAppSelector };
});
jest.useFakeTimers();

const signIn = (Token: string) => store.dispatch(reduxLogin({ Token }));

beforeEach(async () => {
  store.dispatch(reduxLogout());
  connectSession({ loginAtShop: async () => {} });
  await signIn('first');
});

const LIKED = { isLiked: true, likeNum: 6 };
const NOT_LIKED = { isLiked: false, likeNum: 5 };

/** Renders the like of a record, whose service answers when the test says so. */
function show(loaded = NOT_LIKED) {
  const answers: ((answer: ApiEnvelope | Promise<never>) => void)[] = [];
  const sent: boolean[] = [];
  const onDone = jest.fn();
  const onRefused = jest.fn();
  const send = (isLiked: boolean) => {
    sent.push(isLiked);
    return new Promise<ApiEnvelope>((resolve) => answers.push(resolve));
  };
  const hook = runHook(
    (record: typeof loaded) => useLike({ key: 'a', send, ...record }, { onDone, onRefused }),
    loaded,
  );
  /** Renders the like again, also of a record that was loaded again, and returns what the user sees. */
  function render(record = loaded) {
    hook.update(record);
    const { isLiked, likeNum } = hook.last();
    return { isLiked, likeNum };
  }
  return {
    sent,
    onDone,
    onRefused,
    render,
    press() {
      hook.last().toggleLike();
      return render();
    },
    async answer(answer: ApiEnvelope | Error) {
      answers.shift()!(answer instanceof Error ? Promise.reject(answer) : answer);
      await jest.advanceTimersByTimeAsync(0);
      return render();
    },
  };
}

const refusal = new RequestError('refused', 200, { Code: 1202 });

test.each([
  ['accepted', { Code: 1000 }, LIKED, [[true]], []],
  ['refused', refusal, NOT_LIKED, [], [1202]],
  ['refused by the code of its answer', { Code: 1202 }, NOT_LIKED, [], [1202]],
  ['lost', new Error('The line has dropped'), LIKED, [], []],
])('a like shows at once; when it is %s', async (_, answer, after, done, refusals) => {
  const card = show();
  expect(card.press()).toEqual(LIKED);
  expect(await card.answer(answer)).toEqual(after);
  expect(card.onDone.mock.calls).toEqual(done);
  expect(card.onRefused.mock.calls.map(([reason]) => codeOf(reason))).toEqual(refusals);
  // The record may be loaded again, from before or after the like.
  expect(card.render(NOT_LIKED)).toEqual(after);
  expect(card.render(LIKED)).toEqual(after);
});

test('a like is added to a count that was sent as a text', async () => {
  const card = show({ isLiked: false, likeNum: '5' as unknown as number });
  expect(card.render()).toEqual(NOT_LIKED);
  expect(card.press()).toEqual(LIKED);
  // While this request is pending, the next test could send none for the same record.
  await card.answer({ Code: 1000 });
});

/** Milliseconds between the presses of a double tap, and between two separate ones. */
const QUICK = 400;
const SLOW = 600;

test('a second press waits for the first answer', async () => {
  const card = show();
  card.press();
  jest.advanceTimersByTime(SLOW);
  expect(card.press()).toEqual(NOT_LIKED);
  expect(card.sent).toEqual([true]);
  await card.answer({ Code: 1000 });
  expect(card.sent).toEqual([true, false]);
  expect(await card.answer(refusal)).toEqual(LIKED);
});

test.each([
  ['like a record once', NOT_LIKED, [LIKED, LIKED, LIKED], [true]],
  ['take an earlier like back and end with a new one', LIKED, [NOT_LIKED, LIKED, LIKED], [false, true]],
])('three quick presses %s', async (_, loaded, shown, sent) => {
  const card = show(loaded);
  for (const state of shown) {
    expect(card.press()).toEqual(state);
    await jest.advanceTimersByTimeAsync(QUICK);
  }
  for (let answered = 0; answered < sent.length; answered++) await card.answer({ Code: 1000 });
  expect(card.sent).toEqual(sent);
});

test('another user has their own likes, whatever the last one is still waiting for', async () => {
  const card = show();
  card.press();
  store.dispatch(reduxLogout());
  expect(card.render()).toEqual(NOT_LIKED);
  await signIn('second');
  card.render();
  jest.advanceTimersByTime(SLOW);
  expect(card.press()).toEqual(LIKED);
  expect(card.sent).toEqual([true, true]);
  // This answer belongs to the previous user and has no effect.
  expect(await card.answer(refusal)).toEqual(LIKED);
  expect(await card.answer(refusal)).toEqual(NOT_LIKED);
});
