import type { ApiEnvelope } from '#/net/contract/call';
import { codeOf, RequestError } from '#/net/RequestError';
import { connectSession } from '#/store/session';
import { reduxLogin, reduxLogout } from '#/store/slices/authReducer';
import { store } from '#/store/store';
import { runHook } from '#/utils/hooks/runHook.testing';
import { useLike } from './useLike';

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

/** Renders a record with five likes of other users, and a service that answers when the test says so. */
function show(wasLiked = false) {
  const answers: ((answer: ApiEnvelope | Error) => void)[] = [];
  const sent: boolean[] = [];
  const events: unknown[] = [];
  const send = (isLiked: boolean) => {
    sent.push(isLiked);
    return new Promise<ApiEnvelope>((resolve, reject) => {
      answers.push((answer) => (answer instanceof Error ? reject(answer) : resolve(answer)));
    });
  };
  const record = { key: 'a', isLiked: wasLiked, likeNum: wasLiked ? 6 : 5, send };
  const options = {
    onDone: (is: boolean) => events.push(is),
    onRefused: (refusal: unknown) => events.push(codeOf(refusal)),
  };
  const hook = runHook((given: typeof record) => useLike(given, options), record);
  const render = (given = record) => {
    hook.update(given);
    const { isLiked, likeNum } = hook.last();
    return [isLiked, likeNum];
  };
  return {
    sent,
    events,
    render,
    renderLoaded: (isLiked: boolean, likeNum = isLiked ? 6 : 5) => render({ ...record, isLiked, likeNum }),
    press() {
      hook.last().toggleLike();
      return render();
    },
    async answer(answer: ApiEnvelope | Error) {
      answers.shift()!(answer);
      await jest.advanceTimersByTimeAsync(0);
      return render();
    },
  };
}

const refusal = new RequestError('refused', 200, { Code: 1202 });
const LIKED = [true, 6];
const NOT_LIKED = [false, 5];

test.each([
  ['accepted', { Code: 1000 }, LIKED, [true]],
  ['refused', refusal, NOT_LIKED, [1202]],
  ['refused by the code of its answer', { Code: 1202 }, NOT_LIKED, [1202]],
  ['lost', new Error('The line has dropped'), LIKED, []],
])('a like shows at once; when it is %s', async (_, answer, after, events) => {
  const card = show();
  expect(card.press()).toEqual(LIKED);
  expect(await card.answer(answer)).toEqual(after);
  expect(card.events).toEqual(events);
  // The result has to be the same whether the record was loaded before or after the like.
  expect([true, false].map((isLiked) => card.renderLoaded(isLiked))).toEqual([after, after]);
});

test('a like is added to a count that was sent as a text', async () => {
  const card = show();
  const count = '5' as unknown as number;
  expect(card.renderLoaded(false, count)).toEqual(NOT_LIKED);
  card.press();
  await card.answer({ Code: 1000 });
  expect(card.renderLoaded(false, count)).toEqual(LIKED);
});

test('a second press waits for the first answer', async () => {
  const card = show();
  card.press();
  jest.advanceTimersByTime(600);
  expect(card.press()).toEqual(NOT_LIKED);
  expect(card.sent).toEqual([true]);
  await card.answer({ Code: 1000 });
  expect(card.sent).toEqual([true, false]);
  expect(await card.answer(refusal)).toEqual(LIKED);
});

test.each([
  ['with one like', false, [LIKED, LIKED, LIKED], [true]],
  ['with a new like', true, [NOT_LIKED, LIKED, LIKED], [false, true]],
])('quick presses end %s', async (_, wasLiked, shown, sent) => {
  const card = show(wasLiked);
  for (const state of shown) {
    expect(card.press()).toEqual(state);
    await jest.advanceTimersByTimeAsync(400);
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
  jest.advanceTimersByTime(600);
  expect(card.press()).toEqual(LIKED);
  expect(card.sent).toEqual([true, true]);
  // This answer belongs to the previous user and has no effect.
  expect(await card.answer(refusal)).toEqual(LIKED);
  expect(await card.answer(refusal)).toEqual(NOT_LIKED);
});
