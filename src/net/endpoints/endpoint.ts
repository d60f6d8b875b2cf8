import { buildConfig } from '#/config/buildConfig';
import { apiClient, type RequestOptions } from '../apiClient';
import type { ApiEnvelope, Call, Received } from '../contract/call';
import type { MainCalls } from '../contract/main';
import type { ShopCalls } from '../contract/shop';

type Field<Name extends string, Value> = undefined extends Value ? { [K in Name]?: Value } : { [K in Name]: Value };

type Segment<Path> = Path extends `${string}/:${infer Name}/${infer Rest}`
  ? Name | Segment<`/${Rest}`>
  : Path extends `${string}/:${infer Name}`
    ? Name
    : never;

type Params<Path> = [Segment<Path>] extends [never] ? object : { params: Record<Segment<Path>, string | number> };

type Options<Path, Row extends Call<unknown, unknown, unknown>> = Pick<RequestOptions, 'showError'> &
  Field<'body', Row['body']> &
  Field<'query', Row['query']> &
  Params<Path>;

/** The function for one call: it takes the fields that the contract names and resolves with the answer. */
export type Operation<Path, Row extends Call<unknown, unknown, unknown>> = ((
  ...[options]: object extends Options<Path, Row> ? [options?: Options<Path, Row>] : [options: Options<Path, Row>]
) => Promise<Received<Row['answer']> & ApiEnvelope>) & {
  /** The path without its method; also the type of the store's actions for this call. */
  path: Path extends `${string} ${infer Address}` ? Address : Path;
};

function createOperation(call: string, overrides?: { baseURL?: string; timeout?: number }) {
  const [method, path] = call.startsWith('/') ? ['POST', call] : (call.split(' ') as [string, string]);
  const send = apiClient[method.toLowerCase() as keyof typeof apiClient];
  const operation = (options?: RequestOptions) => send<never>(path, options, overrides);
  return Object.assign(operation, { path: path as never });
}

/** Creates a call of the main service; `timeout` is in ms. */
export const main = <Path extends keyof MainCalls>(path: Path, timeout?: number): Operation<Path, MainCalls[Path]> =>
  createOperation(path, { baseURL: buildConfig.API_URL_TT, timeout });

type ShopListPath = {
  [Path in keyof ShopCalls]: ShopCalls[Path]['answer'] extends readonly unknown[] ? Path : never;
}[keyof ShopCalls];

/** Creates a call of the shop service. For calls that return a plain list there is `shopList`. */
export const shop = <Path extends Exclude<keyof ShopCalls, ShopListPath>>(
  path: Path,
): Operation<Path, ShopCalls[Path]> => createOperation(path);

/**
 * Creates a call of the shop service that returns a list. The answer is the list itself or has it as `data`; a missing
 * list counts as empty.
 */
export function shopList<Path extends ShopListPath>(path: Path): Operation<Path, ShopCalls[Path]> {
  const operation = createOperation(path);
  async function load(options?: RequestOptions) {
    const answer = (await operation(options)) as { data?: unknown } | undefined;
    return ([answer, answer?.data].find(Array.isArray) ?? []) as never;
  }
  return Object.assign(load, { path: operation.path });
}
