import { isRefusal, RequestError } from '#/net/RequestError';
import { currentLogin } from '#/net/session';
import { UncertainError } from '#/net/withLookup';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { taskQueue } from '#/platform/taskQueue';
import { KEY_DEEDS } from '#/utils/constants';
import { notices } from '#/utils/notices';
import { appStorage } from './appStorage';
import { reduxUserInfoKestro } from './slices/omuReducer';
import { store } from './store';

/**
 * Something that must not happen twice, such as a payment. Each attempt is stored before its request is sent, so that
 * after a lost answer or a restart the next attempt first asks the service whether the last one has succeeded.
 */
export interface Deed<Proof = unknown, About = unknown, Before = unknown> {
  key: string;
  /** Name of the deed in messages to the user. */
  name?: string;
  /**
   * What is asked for, such as the amount and the payee, unless the key says it all. An earlier attempt counts as this
   * one only if its `about` was the same. It is stored without the fields that `SECRET` matches.
   */
  about?: About;
  /** Loads a value that changes when, and only when, the deed is done. */
  read(about: About, before: Before): Promise<Proof>;
  /**
   * Given if `read` finds nothing until the deed is done: what it has to know of the time before the attempt, or `null`.
   * Otherwise `read` is also called before each attempt; its results are compared, so they must be numbers or texts.
   */
  before?: Before | null;
  /** The deed cannot be done again, like the payment of an order. Others are forgotten once they are done and told. */
  isFinal?: boolean;
  /** Doing it twice costs nothing, as with an unpaid order, so only an earlier attempt at the same matters. */
  isFree?: boolean;
  /** The user makes something, such as a comment. What is stored of that is deleted when they log out, unlike payments. */
  isWork?: boolean;
}

/**
 * `begun`: the last attempt has not ended, or the app was closed during it. `unknown`: it ended without an answer.
 * `cancelled`: a payment app reported that it was cancelled, which can be wrong.
 */
type State = 'begun' | 'unknown' | 'cancelled' | 'refused' | 'done';

interface Entry extends Pick<Deed, 'isWork'> {
  about?: unknown;
  /** The deed's `before`, or the value of `read` then; undefined if that could not be loaded. */
  before?: unknown;
  state: State;
  /** Time of the last attempt's end in epoch ms; until it has ended, of its beginning. */
  at: number;
}

type Entries = Partial<Record<string, Entry>>;

/** Milliseconds for which an attempt is remembered. */
const LIFETIME = 86_400_000;
/** Milliseconds that the services normally need until they show that a deed is done. */
export const BOOKING_TIME = 3000;
/** Milliseconds for which a slow service may still carry out a request whose answer was lost. */
export const REQUEST_TIME = 25_000;

const SECRET = /password|pwd|token|secret|code$/i;

/** An `about` as text, without secrets; equal ones have the same text, whatever the order of their fields. */
const textOf = (about: unknown) =>
  JSON.stringify(about ?? null, (name, value) => {
    if (SECRET.test(name)) return undefined;
    const isRecord = value && typeof value === 'object' && !Array.isArray(value);
    return isRecord ? Object.fromEntries(Object.entries(value).sort()) : value;
  });

/** The storage key of the signed-in user's entries. */
async function findStorageKey() {
  const { ID } = store.getState().omuReducer.userInfo;
  const user = ID ?? (await store.dispatch(reduxUserInfoKestro({ showError: false }))).value.UserInfo?.ID;
  if (!user) throw new Error('The service sent no user');
  return KEY_DEEDS + user;
}

/** Entries by storage key that could not be written, as on a full phone. They count until the app ends. */
const unwritten = new Map<string, string>();

async function readEntries(storageKey: string): Promise<Entries> {
  const text = unwritten.get(storageKey) ?? (await appStorage.getItem(storageKey)) ?? '{}';
  const entries: Record<string, Entry> = JSON.parse(text);
  return Object.fromEntries(Object.entries(entries).filter(([, { at }]) => Date.now() - at < LIFETIME));
}

const enqueue = taskQueue();

/** Stores entries, one change after another; `undefined` deletes an entry. */
const note = (storageKey: string, changed: Entries) =>
  enqueue(async () => {
    const text = JSON.stringify({ ...(await readEntries(storageKey)), ...changed });
    unwritten.set(storageKey, text);
    await appStorage.setItem(storageKey, text);
    unwritten.delete(storageKey);
  });

/** The last success that is no longer stored, as the deed can be done again. Final deeds leave this as it is. */
let forgotten: { storageKey: string; key: string; entry: Entry } | undefined;

/** Returns the entry to keep of a deed that is done: only a final one stays. `keepUntold` can store the others again. */
function finish({ key, isFinal }: Deed, entry: Entry, storageKey: string): Entry | undefined {
  if (isFinal) return { ...entry, state: 'done' };
  forgotten = { storageKey, key, entry: { ...entry, state: 'done', at: Date.now() } };
  return undefined;
}

/**
 * Stores `forgotten` until the user is told, unless it is older than `BOOKING_TIME`. If the app or the login ends
 * before that, the next attempt tells them and sends nothing. Returns a function that deletes it, but no newer one.
 */
export function keepUntold() {
  if (!forgotten || ageOf(forgotten.entry) > BOOKING_TIME) return undefined;
  const { storageKey, key, entry } = forgotten;
  const kept = note(storageKey, { [key]: entry });
  return async () => {
    await kept;
    if ((await readEntries(storageKey))[key]?.at === entry.at) await note(storageKey, { [key]: undefined });
  };
}

/** For a logout: deletes the deeds with `isWork`. Payments stay, as whoever signs in again must not pay twice. */
export async function forgetWorkDeeds(userID: number) {
  const storageKey = KEY_DEEDS + userID;
  const works = Object.entries(await readEntries(storageKey)).filter(([, entry]) => entry?.isWork);
  await note(storageKey, Object.fromEntries(works.map(([key]) => [key, undefined])));
}

/** How the last attempt has ended, without asking the service. */
export const stateOfDeed = async (key: string) => (await readEntries(await findStorageKey()))[key]?.state;

const isOpen = ({ state }: Entry) => state !== 'refused' && state !== 'done';

/** Milliseconds since an attempt. If the phone's clock was set back, a negative age would cause a long wait. */
const ageOf = ({ at }: Entry) => Math.abs(Date.now() - at);

/** Whether the service may still carry out the last request. */
const isPending = (entry: Entry) => isOpen(entry) && entry.state !== 'cancelled' && ageOf(entry) < REQUEST_TIME;

/**
 * Age in ms of the doubt whether an attempt has succeeded; callers ignore an old one. Infinity: there is no doubt. 0:
 * it never gets old, as `read` had failed before the attempt, or as the attempt may go on in a payment app after this
 * one was closed. Negative, and so recent: the phone's clock was set back.
 */
function ageOfDoubt(entry: Entry) {
  if (!isOpen(entry)) return Infinity;
  return entry.before === undefined || entry.state === 'begun' ? 0 : Date.now() - entry.at;
}

/** Asks the service whether an attempt has succeeded. */
async function ask<Proof, About, Before>(deed: Deed<Proof, About, Before>, entry: Entry, before: Before) {
  // If `read` had failed before the attempt, there is nothing to compare with.
  if (entry.before === undefined) return { isProven: false };
  const proof = await deed.read(entry.about as About, before);
  if (deed.before !== undefined) return { proof, isProven: !!proof };
  // Records from before the attempt do not vanish, so an answer without them is faulty and proves nothing.
  if (before && !proof) throw new Error('The service sent no records');
  return { proof, isProven: (proof || null) !== entry.before };
}

/**
 * Finds out whether an earlier attempt has succeeded, after the time that the service needs to show it. Rejects if the
 * service cannot be asked. Callers that ask repeatedly pass the previous result as `last`: the entry of an attempt that
 * was pending then is deleted once it has succeeded.
 */
export async function findEarlier<Proof, About, Before>(
  deed: Deed<Proof, About, Before>,
  last?: { entry: Entry; isPending: boolean },
) {
  const login = currentLogin();
  const storageKey = await findStorageKey();
  const stored = (await readEntries(storageKey))[deed.key];
  const entry = stored ?? (last?.isPending ? { ...last.entry, state: 'done' } : undefined);
  if (!entry) return undefined;
  const isSame = textOf(entry.about) === textOf(deed.about);
  if (deed.isFree && !isSame) return undefined;
  const wasPending = isPending(entry);
  const age = ageOf(entry);
  if (isOpen(entry) && age < BOOKING_TIME) await pause(BOOKING_TIME - age);
  login.expectCurrent();
  const before = (entry.before ?? deed.before) as Before;
  const { proof, isProven } = await ask(deed, entry, before);
  const isDone = isProven || entry.state === 'done';
  if (isDone && stored) await note(storageKey, { [deed.key]: finish(deed, entry, storageKey) });
  return {
    entry,
    isDone,
    isSame,
    before,
    proof,
    doubtfulFor: isDone ? Infinity : ageOfDoubt(entry),
    isPending: !isDone && wasPending,
    forget: () => note(storageKey, { [deed.key]: undefined }),
  };
}

type Earlier<Proof, About, Before> = NonNullable<Awaited<ReturnType<typeof findEarlier<Proof, About, Before>>>>;

/**
 * For the `catch` of a list that is useful before a deed, but not necessary: ignores its failure. Without a connection
 * or login it throws the failure again, as the deed would fail as well.
 */
export function doWithout(failure: unknown): undefined {
  if (['ConnectionError', 'LoginEndedError'].includes((failure as Error).name)) throw failure;
  reportError(failure);
}

/**
 * Stores that an attempt begins. Returns the function that stores how it has ended. With `handleReadFailure`, the
 * attempt begins even if `read` fails, but then the service cannot be asked later whether it has succeeded.
 */
export async function beginAttempt(deeds: Deed[], handleReadFailure?: typeof doWithout) {
  const storageKey = await findStorageKey();
  const former = await readEntries(storageKey);
  async function describe(deed: Deed) {
    const last = former[deed.key];
    // If the last order may still be placed, a success could be that one's. Without `about`, `findEarlier` then never
    // finds this attempt, not even for `sendOnce` after a lost answer.
    const isMixed = deed.isFree && last && isPending(last);
    const about = isMixed ? undefined : JSON.parse(textOf(deed.about));
    const readNow = async () => (await deed.read(deed.about, undefined)) || null;
    const before = deed.before === undefined ? await readNow().catch(handleReadFailure) : deed.before;
    return { about, before, isWork: deed.isWork };
  }
  const attempts = await Promise.all(deeds.map(describe));
  const noteState = (state: State) => {
    const entries = deeds.map((deed, index): [string, Entry | undefined] => {
      const entry = { ...attempts[index], state, at: Date.now() };
      return [deed.key, state === 'done' ? finish(deed, entry, storageKey) : entry];
    });
    return note(storageKey, Object.fromEntries(entries));
  };
  await noteState('begun');
  return noteState;
}

/** Tells the user that something else was done, and ends this attempt. */
function endAsOther(name = '操作'): never {
  const message = `上次的${name}已成功，這次的尚未提交。如要另外提交，請再按一次`;
  notices.alert('系統提示', message, [{ text: '知道了' }], { cancelable: false });
  throw Object.assign(new RequestError('cancelled', 409), { isTold: true });
}

/**
 * Like `findEarlier` for several deeds, but waits until the service can no longer carry out the last requests. The user
 * can cancel that, and then learns that the result is unknown. Also rejects if something else was done than is asked for
 * now, which the user has then been told.
 */
export async function awaitEarlier<Proof, About, Before>(deeds: Deed<Proof, About, Before>[]) {
  const login = currentLogin();
  let attempts: (Earlier<Proof, About, Before> | undefined)[] = [];
  async function find() {
    attempts = await Promise.all(deeds.map((deed, index) => findEarlier(deed, attempts[index])));
    const earlier = attempts.filter((attempt) => attempt !== undefined);
    const done = earlier.filter((attempt) => attempt.isDone);
    const isDone = done.length > 0;
    if (isDone && !done.some(({ isSame }) => isSame)) {
      login.expectCurrent();
      await Promise.all(done.map(({ forget }) => forget()));
      endAsOther(deeds[0]?.name);
    }
    return { earlier, isDone, isPending: !isDone && earlier.some((attempt) => attempt.isPending) };
  }
  let found = await find();
  if (!found.isPending) return found.earlier;
  return notices.letCancelWhile(async (signal) => {
    const cancelled = new Promise((resolve) => signal.addEventListener('abort', resolve));
    while (found.isPending) {
      await Promise.race([pause(BOOKING_TIME), cancelled]);
      if (signal.aborted) throw new UncertainError();
      // The next user's entries say nothing about this attempt.
      login.expectCurrent();
      found = await find();
      // After a cancellation, a success still counts: its entry is deleted, so the next attempt would repeat the deed.
      if (signal.aborted && !found.isDone) throw new UncertainError();
    }
    return found.earlier;
  }, '確認上次結果...');
}

/**
 * Sends a request unless an earlier attempt has succeeded. If the answer is lost, asks the service after `BOOKING_TIME`
 * whether it has succeeded. Rejects with the service's refusal, or with an error that says that the result is unknown.
 */
export async function sendOnce<Answer, Proof, About, Before>(
  deed: Deed<Proof, About, Before>,
  request: () => Promise<Answer>,
): Promise<{ answer: Answer } | { earlier: Earlier<Proof, About, Before> }> {
  const login = currentLogin();
  const [earlier] = await awaitEarlier([deed]);
  if (earlier?.isDone) return { earlier };
  const end = await beginAttempt([deed]);
  try {
    login.expectCurrent();
    const answer = await request();
    await end('done');
    return { answer };
  } catch (failure) {
    await end(isRefusal(failure) ? 'refused' : 'unknown');
    if (isRefusal(failure) || !login.isCurrent()) throw failure;
    const found = await findEarlier(deed).catch(reportError);
    if (found?.isDone) return { earlier: found };
    const hasServiceText = failure instanceof RequestError && failure.text;
    throw hasServiceText || !login.isCurrent() ? failure : new UncertainError();
  }
}
