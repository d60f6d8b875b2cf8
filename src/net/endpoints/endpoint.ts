import { buildConfig } from '#/config/buildConfig';
import { apiClient, type RequestOptions } from '../apiClient';
import type { ApiEnvelope, Call, Received } from '../contract/call';
import type { MainCalls } from '../contract/main';
import type { ShopCalls } from '../contract/shop';

/** A field that may be left out if its type includes undefined. */
type Field<Name extends string, Value> = undefined extends Value ? { [K in Name]?: Value } : { [K in Name]: Value };

/** The names of a path's placeholders: 'id' for '/c/live/:id'. */
type ParamName<Path> = Path extends `${string}/:${infer Name}/${infer Rest}`
  ? Name | ParamName<`/${Rest}`>
  : Path extends `${string}/:${infer Name}`
    ? Name
    : never;

type Params<Path> = Path extends `${string}/:${string}` ? { params: Record<ParamName<Path>, string | number> } : object;

type Options<Key, Contract extends Call<unknown, unknown, unknown>> = Pick<RequestOptions, 'showError'> &
  Field<'body', Contract['body']> &
  Field<'query', Contract['query']> &
  Params<Key>;

/** The function for one call: it takes the fields that the contract names and resolves with the answer. */
export type Operation<Key, Contract extends Call<unknown, unknown, unknown>> = ((
  ...[options]: object extends Options<Key, Contract>
    ? [options?: Options<Key, Contract>]
    : [options: Options<Key, Contract>]
) => Promise<Received<Contract['answer']> & ApiEnvelope>) & {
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
    const list = Array.isArray(answer) ? answer : answer?.data;
    return (Array.isArray(list) ? list : []) as never;
  }
  return Object.assign(load, { path: operation.path });
}
