/** Codes, names and messages of errors that belong to normal use: a cancelled dialog, a lost connection, a logout. */
const EXPECTED = new Set<unknown>([
  'cancelled',
  'AbortError',
  'CanceledError',
  'ERR_REQUEST_CANCELED',
  'ConnectionError',
  'Network request failed',
  'Network Error',
  'ECONNABORTED',
  'LoginEndedError',
]);

/** Quoted texts, and words that may be an address, a token, a person's number, a file name or Chinese text. */
const PRIVATE = /"[^"]*"|“[^”]*”|[^\s/]*([^\s/\w'(),:;.<>-]|\w\.\w|\d{5}|[\w-]{25})[^\s/]*/g;

const FRAME = /^ *at (\S+).*?(\d+:\d+)\)?$/gm;

function describe({ name, code, message = '', stack = '' }: Partial<Record<string, unknown>>) {
  const frames = Array.from(String(stack).matchAll(FRAME), ([, caller, place]) => `\n  ${caller} ${place}`);
  return [name, code, String(message).replace(PRIVATE, '…')].filter(Boolean).join(' ') + frames.slice(0, 6).join('');
}

/**
 * Reports an error that the user need not see, or has seen already. A release writes it to the device's log, without
 * anything private. A service that collects errors is called here.
 */
export function reportError(error: unknown): undefined {
  const details = typeof error === 'string' ? { message: error } : Object(error);
  const text = describe(details);
  // Dialogs and uploads that the user cancels reject without a reason.
  if (!text || [details.name, details.code, details.message].some((trait) => EXPECTED.has(trait))) return;
  // iPhones keep only errors in their log, no warnings.
  if (!__DEV__) console.error(`Reported: ${text}`);
  else if (process.env.NODE_ENV !== 'test') console.info('Reported:', error);
}

/** Resolves when all tasks have settled, whether or not they failed. */
export const settleAll = (tasks: Promise<unknown>[]) => Promise.all(tasks.map((task) => task.catch(reportError)));
