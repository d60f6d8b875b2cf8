import { parse } from 'qs';
import { parseObj } from '#/utils/text/json';

interface PageMessage {
  command: string;
  /** A record, or the page's address with "changeUrl". */
  payload: object | string;
}

/** What a page has sent; nothing when it is no message of the bridge. */
export function readPageMessage(text: string): PageMessage | undefined {
  const { command, payload } = parseObj(text);
  const isPayload = typeof payload === 'string' || (typeof payload === 'object' && payload !== null);
  return typeof command === 'string' && isPayload ? { command, payload } : undefined;
}

/** "ArticleDetail?ID=12" as the name of a screen and its params, which stay texts. */
export function readRoute(url: unknown) {
  const [name = '', query = ''] = typeof url === 'string' ? url.split('?') : [];
  return { name, params: parse(query) as object };
}

/** Whether a page is back at its site's root, or where it was opened. */
export const isRootPage = (address: string, opened: string) =>
  !URL.canParse(address) || new URL(address).pathname === '/' || new URL(opened, address).href === address;
