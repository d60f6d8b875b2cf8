import { buildConfig } from '#/config/buildConfig';
import { apiClient, type RequestOptions } from '../apiClient';
import type { ApiEnvelope, Call, Received } from '../contract/call';
import type { MainCalls } from '../contract/main';
import type { ShopCalls } from '../contract/shop';

type Field<Name extends string, Value> = undefined extends Value ? { [K in Name]?: Value } : { [K in Name]: Value };

type ParamName<Path> = Path extends `${string}/:${infer Name}/${infer Rest}`
  ? Name | ParamName<`/${Rest}`>
  : Path extends `${string}/:${infer Name}`
    ? Name
    : never;

type Params<Path> = [ParamName<Path>] extends [never] ? object : { params: Record<ParamName<Path>, string | number> };

type Options<Key, Row extends Call<unknown, unknown, unknown>> = Pick<RequestOptions, 'showError'> &
  Field<'body', Row['body']> &
  Field<'query', Row['query']> &
  Params<Key>;

/** The function for one call: it takes the fields that the contract names and resolves with the answer. */
export type Operation<Key, Row extends Call<unknown, unknown, unknown>> = ((
  ...[options]: object extends Options<Key, Row> ? [options?: Options<Key, Row>] : [options: Options<Key, Row>]
) => Promise<Received<Row['answer']> & ApiEnvelope>) & {
  /** The path without its method; also the type of the store's actions for this call. */
  path: Key extends `${string} ${infer Path}` ? Path : Key;
};

/** Typed with `never`, which fits every operation: the functions below name the types of their calls. */
function createOperation(key: string, overrides?: { baseURL?: string; timeout?: number }) {
  const [method, path] = key.startsWith('/') ? ['POST', key] : (key.split(' ') as [string, string]);
  const send = apiClient[method.toLowerCase() as keyof typeof apiClient];
  const operation = (options?: RequestOptions) => send<never>(path, options, overrides);
  return Object.assign(operation, { path: path as never });
}

/** Creates a call of the main service; `timeout` is in ms. */
export const main = <Key extends keyof MainCalls>(key: Key, timeout?: number): Operation<Key, MainCalls[Key]> =>
  createOperation(key, { baseURL: buildConfig.API_URL_TT, timeout });

type ShopListKey = {
  [Key in keyof ShopCalls]: ShopCalls[Key]['answer'] extends readonly unknown[] ? Key : never;
}[keyof ShopCalls];

/** Creates a call of the shop service. For calls that return a plain list there is `shopList`. */
export const shop = <Key extends Exclude<keyof ShopCalls, ShopListKey>>(key: Key): Operation<Key, ShopCalls[Key]> =>
  createOperation(key);

/**
 * Creates a call of the shop service that returns a list. The answer is the list itself or has it as `data`; a missing
 * list counts as empty.
 */
export function shopList<Key extends ShopListKey>(key: Key): Operation<Key, ShopCalls[Key]> {
  const operation = createOperation(key);
  async function load(options?: RequestOptions) {
    const answer = (await operation(options)) as { data?: unknown } | undefined;
    return ([answer, answer?.data].find(Array.isArray) ?? []) as never;
  }
  return Object.assign(load, { path: operation.path });
}
