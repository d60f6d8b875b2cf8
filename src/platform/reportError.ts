/** Codes, names and messages of errors that belong to normal use: a cancelled dialog, a lost connection, a logout. */
const EXPECTED = new Set<unknown>([
  'cancelled',
  'AbortError',
  'CanceledError',
  'ERR_REQUEST_CANCELED',
  'ConnectionError',
  'TimeoutError',
  'Network request failed',
  'Network Error',
  'ECONNABORTED',
  'LoginEndedError',
]);

/** Quoted texts, and the words between blanks and slashes. */
const WORDS = /"[^"]*("|$)|“[^”]*(”|$)|[^\s/]+/g;

/** Signs of a private word: an unusual character (quotation marks, too), an inner dot, a long number, a long ID. */
const PRIVATE = [/[^\w'(),:;.<>-]/, /\w\.\w/, /\d{5}/, /[\w-]{25}/];

/** Most characters of a message that are logged. */
const LONGEST = 500;

/** A line of a stack trace. Those of more than 300 characters are left out, as they would take long to search. */
const FRAME = /^(?=.{0,300}$) *at (\S+).*?(\d+:\d+)\)?$/gm;
const MOST_FRAMES = 6;

/** Hides what may be private. A word that was cut counts as private, because of the mark at its end. */
function withoutPrivate(message: string) {
  const start = message.length > LONGEST ? `${message.slice(0, LONGEST)}…` : message;
  return start.replace(WORDS, (word) => (PRIVATE.some((sign) => sign.test(word)) ? '…' : word));
}

function describe({ name, code, message = '', stack = '' }: Partial<Record<string, unknown>>) {
  const frames = Array.from(String(stack).matchAll(FRAME), ([, caller, place]) => `\n  ${caller} ${place}`);
  const summary = [name, code, withoutPrivate(String(message))].filter(Boolean).join(' ');
  return summary + frames.slice(0, MOST_FRAMES).join('');
}

function log(text: string, error: unknown = text) {
  // iPhones keep only errors in their log, no warnings.
  if (!__DEV__) console.error(`Reported: ${text}`);
  else if (process.env.NODE_ENV !== 'test') console.info('Reported:', error);
}

/**
 * Reports an error that the user need not see, or has seen already. A release writes it to the device's log, without
 * anything private. A service that collects errors can be called here.
 */
export function reportError(error: unknown): undefined {
  // `Object` also takes undefined: dialogs and uploads that the user cancels reject without a reason.
  const traits = typeof error === 'string' ? { message: error } : Object(error);
  const text = describe(traits);
  const isExpected = !text || [traits.name, traits.code, traits.message].some((trait) => EXPECTED.has(trait));
  if (!isExpected) log(text, error);
}

/** Services that have answered since the start, or were logged already. */
const noted = new Set<string>();

/**
 * Notes whether a service has answered. One that has never answered since the start is logged, once, as its address may
 * be mistyped. Later on a failed connection belongs to normal use.
 */
export function noteAnswer(address: string, hasAnswered: boolean) {
  const origin = address.split('/', 3).join('/');
  if (!noted.has(origin) && !hasAnswered) log(`${origin} has not answered since the start`);
  noted.add(origin);
}

/** Resolves when all tasks have settled. Those that fail are reported. */
export const settleAll = (tasks: Promise<unknown>[]) => Promise.all(tasks.map((task) => task.catch(reportError)));
