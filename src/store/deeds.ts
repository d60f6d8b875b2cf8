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
  /** The deed's `before`, or else the value of `read` then. See `canAsk`. */
  before?: unknown;
  /** A success could be that of the attempt before this one, so `findEarlier` ignores it. */
  isMixed?: boolean;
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

/** The last success that is no longer stored, as the deed can be done again. `keepUntold` can store it once more. */
let forgotten: { storageKey: string; key: string; entry: Entry } | undefined;

/** Stores attempts, but forgets those that are done, unless the deed is final. */
function noteAttempts(storageKey: string, attempts: [Deed, Entry][]) {
  const changed: Entries = {};
  for (const [{ key, isFinal }, entry] of attempts) {
    const isForgotten = entry.state === 'done' && !isFinal;
    changed[key] = isForgotten ? undefined : entry;
    if (isForgotten) forgotten = { storageKey, key, entry: { ...entry, at: Date.now() } };
  }
  return note(storageKey, changed);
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

/** Whether the service may still carry out the last request, so that its answer now would not be final. */
const isPending = (entry: Entry) => isOpen(entry) && entry.state !== 'cancelled' && ageOf(entry) < REQUEST_TIME;

/** Whether `read` finds nothing until the deed is done. Otherwise its values before and after an attempt are compared. */
const findsOnlyDone = (deed: Deed) => deed.before !== undefined;

/** A value of `read` for that comparison. All that mean "none" are the same. */
const comparable = (value: unknown) => value || null;

/** Whether the service can be asked about an attempt: if `read` had failed before it, there is nothing to compare with. */
const canAsk = (entry: Entry) => entry.before !== undefined;

/** Age in ms of the doubt whether an attempt has succeeded, Infinity without a doubt. Callers ignore an old one. */
function ageOfDoubt(entry: Entry) {
  if (!isOpen(entry)) return Infinity;
  // These doubts never get old. What has begun may go on in a payment app after this one was closed.
  if (!canAsk(entry) || entry.state === 'begun') return 0;
  // Not `ageOf`: if the phone's clock was set back, the doubt counts as new.
  return Date.now() - entry.at;
}

/** Asks the service whether an attempt has succeeded. */
async function ask<Proof, About, Before>(deed: Deed<Proof, About, Before>, entry: Entry, before: Before) {
  if (!canAsk(entry)) return { isProven: false };
  const proof = await deed.read(entry.about as About, before);
  if (findsOnlyDone(deed)) return { proof, isProven: !!proof };
  // Records from before the attempt do not vanish, so an answer without them is faulty and proves nothing.
  if (entry.before && !proof) throw new Error('The service sent no records');
  return { proof, isProven: comparable(proof) !== entry.before };
}

/**
 * Finds out whether an earlier attempt has succeeded, after the time that the service needs to show it. Rejects if the
 * service cannot be asked. Who asks again passes the last result's `pending`: if that is deleted by then, it succeeded.
 */
export async function findEarlier<Proof, About, Before>(deed: Deed<Proof, About, Before>, pending?: Entry) {
  const login = currentLogin();
  const storageKey = await findStorageKey();
  const stored = (await readEntries(storageKey))[deed.key];
  const entry = stored ?? (pending && { ...pending, state: 'done' });
  if (!entry) return undefined;
  const isSame = textOf(entry.about) === textOf(deed.about);
  if (entry.isMixed || (deed.isFree && !isSame)) return undefined;
  const wasPending = isPending(entry);
  const age = ageOf(entry);
  if (isOpen(entry) && age < BOOKING_TIME) await pause(BOOKING_TIME - age);
  login.expectCurrent();
  const before = (entry.before ?? deed.before) as Before;
  const { proof, isProven } = await ask(deed, entry, before);
  const isDone = isProven || entry.state === 'done';
  if (isDone && stored) await noteAttempts(storageKey, [[deed, { ...entry, state: 'done' }]]);
  return {
    entry,
    isDone,
    isSame,
    before,
    proof,
    doubtfulFor: isDone ? Infinity : ageOfDoubt(entry),
    pending: !isDone && wasPending ? entry : undefined,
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

/** Stores that an attempt begins, with `handleReadFailure` even if `read` fails. The result stores how it has ended. */
export async function beginAttempt(deeds: Deed[], handleReadFailure?: typeof doWithout) {
  const storageKey = await findStorageKey();
  const former = await readEntries(storageKey);
  async function describe(deed: Deed) {
    const last = former[deed.key];
    const isMixed = deed.isFree && last && isPending(last);
    const about = JSON.parse(textOf(deed.about));
    const readNow = async () => comparable(await deed.read(deed.about, undefined));
    const before = findsOnlyDone(deed) ? deed.before : await readNow().catch(handleReadFailure);
    return { about, before, isWork: deed.isWork, isMixed };
  }
  const attempts = await Promise.all(deeds.map(describe));
  const attemptsIn = (state: State) =>
    deeds.map((deed, index): [Deed, Entry] => [deed, { ...attempts[index], state, at: Date.now() }]);
  const noteState = (state: State) => noteAttempts(storageKey, attemptsIn(state));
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
    attempts = await Promise.all(deeds.map((deed, index) => findEarlier(deed, attempts[index]?.pending)));
    const earlier = attempts.filter((attempt) => attempt !== undefined);
    const done = earlier.filter((attempt) => attempt.isDone);
    const isDone = done.length > 0;
    if (isDone && !done.some(({ isSame }) => isSame)) {
      login.expectCurrent();
      await Promise.all(done.map(({ forget }) => forget()));
      endAsOther(deeds[0]?.name);
    }
    return { earlier, isDone, isPending: !isDone && earlier.some(({ pending }) => pending) };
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
