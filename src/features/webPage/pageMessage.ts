import { parse } from 'qs';
import { parseObj } from '#/utils/text/json';

interface PageMessage {
  command: string;
  /** Data of the command; for "changeUrl" the page's address as text. */
  payload: object | string;
}

/** Parses a message from a web page; undefined when it is invalid. */
export function readPageMessage(text: string): PageMessage | undefined {
  const { command, payload } = parseObj(text);
  const isPayload = typeof payload === 'string' || (typeof payload === 'object' && payload !== null);
  return typeof command === 'string' && isPayload ? { command, payload } : undefined;
}

/** Splits an address such as "ArticleDetail?ID=12" into a route name and its params, which remain texts. */
export function readRoute(url: unknown) {
  const [name = '', query = ''] = typeof url === 'string' ? url.split('?') : [];
  return { name, params: parse(query) as object };
}

/** Whether a page is back at its site's root, or at the address `opened`, which may be relative in the sandbox. */
export const isRootPage = (address: string, opened: string) =>
  URL.canParse(address) && (new URL(address).pathname === '/' || new URL(opened, address).href === address);
