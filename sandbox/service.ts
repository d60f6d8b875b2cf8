import dayjs from 'dayjs';
import type { ApiEnvelope, Call } from '#/net/contract/call';
import type { MainCalls } from '#/net/contract/main';
import type { StandIns } from '#/net/contract/outside';
import type { ShopCalls } from '#/net/contract/shop';
import type { DOCUMENTS } from './web/documents';
import type { User, World } from './world';

export type ServicePath = keyof MainCalls | keyof ShopCalls | WebPath;

/** Paths outside the main and shop services. A star matches the rest, which is `params.rest`. */
export type WebPath =
  | `${'GET' | 'HEAD' | 'PUT' | 'POST' | 'DELETE'} /cos/*`
  | 'POST /chat/media'
  | 'GET /hot-update/check'
  | 'GET /hot-update/package/:name'
  | `GET /pictures/:kind/:name.${'webp' | 'jpg'}`
  | 'GET /stream/:name/index.m3u8'
  | 'GET /films/:name/:quality.m3u8'
  | `GET /rounds/:name/${'init.mp4' | ':number.m4s'}`
  | `GET /outside/${keyof StandIns | 'schemes'}`
  | `POST /outside/${'payments/:id' | 'permissions/:user'}`
  | 'GET /outside/casting/receivers'
  | `POST /outside/casting/${'play' | 'stop'}`
  | 'GET /activity/:id'
  | `GET /netdisk/${'extract/:id/:expiry' | 'file/:id/:code'}`
  | `GET /paypal${'' | '/:result'}`
  | 'POST /paypal/:id'
  | 'POST /ipfs'
  | 'GET /ipfs/:cid'
  | `GET /${'home' | 'member' | 'blindbox/home' | 'bridge' | 'rnnft2' | 'rncid2' | 'qr' | 'tv' | 'tv/:ticket' | keyof typeof DOCUMENTS}`;

/** A request as passed to its handler. */
export interface Visit<Body = unknown, QueryName extends string = string> {
  body: Body;
  /** The values of the path's ":name" segments. */
  params: Record<string, string>;
  query: Partial<Record<QueryName, string>>;
  headers: Record<string, string | undefined>;
  world: World;
  /** The signed-in user; undefined for guests. */
  visitor: User | undefined;
  /** The signed-in user. Reading this property refuses the request of a guest. */
  readonly user: User;
}

export interface WebAnswer {
  status?: number;
  type: string;
  content: string | Buffer;
  headers?: Record<string, string>;
}

type Handler<Body, Answer, QueryName extends string = string> = (
  visit: Visit<Body, QueryName>,
) => Answer | Promise<Answer>;

type HandlerOf<Contract extends Call<unknown, unknown, unknown>, Extra = unknown> = Handler<
  Contract['body'],
  Contract['answer'] & Extra,
  keyof NonNullable<Contract['query']> & string
>;

export interface Service {
  path: ServicePath;
  kind: 'main' | 'shop' | 'web';
  method: string;
  pattern: RegExp;
  handle: Handler<never, unknown>;
}

export class Refusal extends Error {
  constructor(
    readonly code: number,
    message?: string,
  ) {
    super(message);
  }
}

/** Refuses a request. The main service returns the code as `Code`, the shop service as HTTP status. */
export function refuse(code: number, message?: string): never {
  throw new Refusal(code, message);
}

/** A time as the main service usually writes it. */
export const timeText = (time: number) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');

/** One page of a list, with the main service's parameters. Pages start at 1; 0 also returns the first. */
export function page<Item>(list: readonly Item[], { Offset, Limit }: { Offset: number; Limit: number }) {
  const number = Math.max(1, Offset);
  return {
    items: list.slice((number - 1) * Limit, number * Limit),
    counts: { CurPage: number, TotalCount: list.length, TotalPage: Math.ceil(list.length / Limit) },
  };
}

/** One page of a list in the main service's usual format, with the records in `Data`. */
export function listed<Item>(list: readonly Item[], asked: { Offset: number; Limit: number }) {
  const { items, counts } = page(list, asked);
  return { Data: items, ...counts };
}

/** One page of a list, with the shop service's parameters. */
export const shopPage = <Item>(list: Item[], { pageNo = '1', pageSize = '10' }: Visit['query']) =>
  list.slice((Number(pageNo) - 1) * Number(pageSize), Number(pageNo) * Number(pageSize));

/** The next free ID in a list of the main service. */
export const nextID = (list: readonly { ID: number }[]) => Math.max(0, ...list.map(({ ID }) => ID)) + 1;

/** The next free ID in a list of the shop service. */
export const nextShopID = (list: readonly { id: number }[], first = 1) =>
  Math.max(first - 1, ...list.map(({ id }) => id)) + 1;

export const services: Service[] = [];

const PREFIXES = { main: '/tt', shop: '/api', web: '' };

/** Finds the handler for an address, and the values of its ":name" segments. */
export function findService(method: string, pathname: string) {
  for (const service of services) {
    const match = service.method === method && service.pattern.exec(pathname);
    if (!match) continue;
    const params = Object.entries(match.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)]);
    return { service, params: Object.fromEntries(params) };
  }
}

function add(kind: Service['kind'], path: ServicePath, handle: Handler<never, unknown>) {
  // A path without a method takes POST requests.
  const [method, address] = (path.startsWith('/') ? ['POST', path] : path.split(' ')) as [string, string];
  const pattern = address
    .replaceAll('.', '\\.')
    .replace(/:(\w+)/g, '(?<$1>[^/]+)')
    .replace('*', '(?<rest>.*)');
  services.push({ path, kind, method, pattern: new RegExp(`^${PREFIXES[kind]}${pattern}$`), handle });
}

/** Registers an endpoint of the main service, whose responses get the `Code` 1000 for success. */
export function main<Path extends keyof MainCalls>(path: Path, handle: HandlerOf<MainCalls[Path], ApiEnvelope>) {
  add('main', path, handle);
}

/** Registers an endpoint of the shop service, whose responses have no `Code`. */
export function shop<Path extends keyof ShopCalls>(path: Path, handle: HandlerOf<ShopCalls[Path]>) {
  add('shop', path, handle);
}

export function web(path: WebPath, handle: Handler<Buffer, WebAnswer>) {
  add('web', path, handle);
}

/** Registers endpoints that the app does not call yet. They only report success. The shop's paths begin with "/c/". */
export function acknowledge(...paths: (keyof MainCalls | keyof ShopCalls)[]) {
  for (const path of paths) add(path.includes(' /c/') ? 'shop' : 'main', path, () => ({}));
}
