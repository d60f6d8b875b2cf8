import { isRefusal, RequestError } from '#/net/RequestError';
import { currentLogin } from '#/net/session';
import { uncertain } from '#/net/withLookup';
import { pause } from '#/platform/pause';
import { reportError } from '#/platform/reportError';
import { KEY_DEEDS } from '#/utils/constants';
import { notices } from '#/utils/notices';
import { appStorage } from './appStorage';
import { reduxUserInfoKestro } from './slices/omuReducer';
import { store } from './store';

/**
 * Something that must not happen twice, such as a payment. Each attempt is stored before its request is sent, so that
 * after a lost answer or a restart the next attempt first asks the service whether the last one has succeeded.
 */
export interface Deed<Proof = unknown, About = unknown> {
  key: string;
  /** What the attempt is about. It is stored, as the user may change it before the next one. */
  about?: About;
  /** Loads a value that changes when, and only when, the deed is done. */
  read(about: About): Promise<Proof>;
  /** `null` if `read` gives nothing until the deed is done; otherwise `read` is also called before each attempt. */
  before?: null;
  /** The deed cannot be done again, like the payment of an order. Others are forgotten once they are done. */
  isFinal?: boolean;
}

/**
 * `begun`: the last attempt is pending, or the app was closed during it. `unknown`: it ended without an answer.
 * `cancelled`: a payment app reported that it was cancelled, which can be wrong.
 */
type State = 'begun' | 'unknown' | 'cancelled' | 'refused' | 'done';

interface Entry {
  about?: unknown;
  /** The value of `read` before the last attempt. */
  before: unknown;
  state: State;
  /** Time of the last attempt's end in epoch ms; until it has ended, of its beginning. */
  at: number;
}

type Entries = Partial<Record<string, Entry>>;

const LIFETIME = 86_400_000;
/** Milliseconds that the services normally need until they show that a deed is done. */
export const BOOKING_TIME = 3000;
/** Milliseconds for which a slow service may still carry out a request whose answer was lost. */
const REQUEST_TIME = 25_000;

/** The storage key of the signed-in user's entries. */
async function findPlace() {
  const { ID } = store.getState().omuReducer.userInfo;
  const user = ID ?? (await store.dispatch(reduxUserInfoKestro({ showError: false }))).value.UserInfo?.ID;
  if (!user) throw new Error('The service sent no user');
  return KEY_DEEDS + user;
}

async function readEntries(place: string): Promise<Entries> {
  const entries: Record<string, Entry> = JSON.parse((await appStorage.getItem(place)) ?? '{}');
  return Object.fromEntries(Object.entries(entries).filter(([, { at }]) => Date.now() - at < LIFETIME));
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Stores entries, one change after another. */
function note(place: string, changed: Entries) {
  const change = async () => appStorage.setItem(place, { ...(await readEntries(place)), ...changed });
  lastChange = lastChange.then(change).catch(reportError);
  return lastChange;
}

/** What stays stored of a deed that is done: nothing, unless it is final. */
const asDone = ({ isFinal }: Deed, entry: Entry): Entry | undefined =>
  isFinal ? { ...entry, state: 'done' } : undefined;

/** How the last attempt has ended, without asking the service. */
export const stateOfDeed = async (key: string) => (await readEntries(await findPlace()))[key]?.state;

/** Finds out whether an earlier attempt has succeeded. Rejects if the service cannot be asked. */
export async function findEarlier<Proof, About>(deed: Deed<Proof, About>) {
  const login = currentLogin();
  const place = await findPlace();
  const entry = (await readEntries(place))[deed.key];
  if (!entry) return undefined;
  const isOpen = entry.state !== 'refused' && entry.state !== 'done';
  const age = Math.max(0, Date.now() - entry.at);
  if (isOpen && age < BOOKING_TIME) await pause(BOOKING_TIME - age);
  login.expectCurrent();
  const about = entry.about as About;
  const proof = await deed.read(about);
  const isDone = entry.state === 'done' || (proof || null) !== entry.before;
  if (isDone) await note(place, { [deed.key]: asDone(deed, entry) });
  return {
    isDone,
    about,
    proof,
    /** Milliseconds since an attempt whose end is not known; otherwise Infinity. */
    doubtfulSince: !isDone && isOpen ? age : Infinity,
    /** Whether the service may still carry out the last request. */
    isPending: !isDone && isOpen && entry.state !== 'cancelled' && age < REQUEST_TIME,
    forget: () => note(place, { [deed.key]: undefined }),
  };
}

type Earlier<Proof, About> = NonNullable<Awaited<ReturnType<typeof findEarlier<Proof, About>>>>;

/** Stores that an attempt begins. Returns the function that stores how it has ended. */
export async function beginAttempt(deeds: Deed[]) {
  const place = await findPlace();
  const before = await Promise.all(deeds.map((deed) => (deed.before === null ? null : deed.read(deed.about))));
  const noteState = (state: State) => {
    const entries = deeds.map((deed, at): [string, Entry | undefined] => {
      const entry = { about: deed.about, before: before[at] || null, state, at: Date.now() };
      return [deed.key, state === 'done' ? asDone(deed, entry) : entry];
    });
    return note(place, Object.fromEntries(entries));
  };
  await noteState('begun');
  return noteState;
}

/**
 * Like `findEarlier` for several deeds, but waits until the service can no longer carry out the last requests. The user
 * can cancel that, and then learns that the result is unknown.
 */
export async function awaitEarlier<Proof, About>(deeds: Deed<Proof, About>[]) {
  const login = currentLogin();
  async function find() {
    const earlier = (await Promise.all(deeds.map((deed) => findEarlier(deed)))).flatMap((found) => found ?? []);
    const isDone = earlier.some((attempt) => attempt.isDone);
    return { earlier, isDone, isPending: !isDone && earlier.some((attempt) => attempt.isPending) };
  }
  let found = await find();
  if (!found.isPending) return found.earlier;
  return notices.letCancelWhile(async (signal) => {
    const cancelled = new Promise((resolve) => signal.addEventListener('abort', resolve));
    while (found.isPending) {
      await Promise.race([pause(BOOKING_TIME), cancelled]);
      if (!signal.aborted) {
        // The next user's entries say nothing about this attempt.
        login.expectCurrent();
        found = await find();
      }
      // A success still counts: its entry is deleted by now, so the next attempt would repeat the deed.
      if (signal.aborted && !found.isDone) throw uncertain();
    }
    return found.earlier;
  }, '確認上次結果...');
}

/**
 * Sends a request unless an earlier attempt has succeeded. If the answer is lost, the service is asked at once whether
 * it has carried out the request. Rejects with the service's refusal, or with an error that says that the result is
 * unknown.
 */
export async function sendOnce<Answer, Proof, About>(
  deed: Deed<Proof, About>,
  request: () => Promise<Answer>,
): Promise<{ answer: Answer } | { earlier: Earlier<Proof, About> }> {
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
    throw login.isCurrent() && !(failure instanceof RequestError && failure.text) ? uncertain() : failure;
  }
}
