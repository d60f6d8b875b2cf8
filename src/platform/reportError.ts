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

/** Quoted texts, and words that may be an address, a token, a person's number, a file name or Chinese text. */
const PRIVATE = /"[^"]*("|$)|“[^”]*(”|$)|[^\s/]*([^\s/\w'(),:;.<>-]|\w\.\w|\d{5}|[\w-]{25})[^\s/]*/g;

/** Most characters of a message that are logged. Searching tens of thousands would stop the app for seconds. */
const LONGEST = 500;

/** A line of a stack trace. Longer ones are left out, as they would take long to search. */
const FRAME = /^(?=.{0,300}$) *at (\S+).*?(\d+:\d+)\)?$/gm;

/** Hides what may be private. A word that was cut counts as private, because of the mark at its end. */
function withoutPrivate(message: string) {
  const start = message.length > LONGEST ? `${message.slice(0, LONGEST)}…` : message;
  return start.replace(PRIVATE, '…');
}

function describe({ name, code, message = '', stack = '' }: Partial<Record<string, unknown>>) {
  const frames = Array.from(String(stack).matchAll(FRAME), ([, caller, place]) => `\n  ${caller} ${place}`);
  return [name, code, withoutPrivate(String(message))].filter(Boolean).join(' ') + frames.slice(0, 6).join('');
}

function log(text: string, details: unknown = text) {
  // iPhones keep only errors in their log, no warnings.
  if (!__DEV__) console.error(`Reported: ${text}`);
  else if (process.env.NODE_ENV !== 'test') console.info('Reported:', details);
}

/**
 * Reports an error that the user need not see, or has seen already. A release writes it to the device's log, without
 * anything private. A service that collects errors is called here.
 */
export function reportError(error: unknown): undefined {
  const details = typeof error === 'string' ? { message: error } : Object(error);
  const text = describe(details);
  // Dialogs and uploads that the user cancels reject without a reason.
  const isExpected = !text || [details.name, details.code, details.message].some((trait) => EXPECTED.has(trait));
  if (!isExpected) log(text, error);
}

/** Services that have answered since the start, or are named in the log. */
const known = new Set<string>();

/**
 * Names a service in the log, once, if it has never answered since the start, as its address may be mistyped. Later on
 * a failed connection belongs to normal use.
 */
export function noteAnswer(address: string, hasAnswered: boolean) {
  const service = address.split('/', 3).join('/');
  if (!known.has(service) && !hasAnswered) log(`${service} has not answered since the start`);
  known.add(service);
}

/** Resolves when all tasks have settled, whether or not they failed. */
export const settleAll = (tasks: Promise<unknown>[]) => Promise.all(tasks.map((task) => task.catch(reportError)));
