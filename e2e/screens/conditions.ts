import type { Sandbox } from '../../sandbox/server';
import { type Service, services } from '../../sandbox/service';

type Condition = (sandbox: Sandbox, service: Service) => void;

const isObject = (value: unknown): value is object => !!value && typeof value === 'object';

/** Changes the fields of a record or the entries of a list. Other values stay as they are. */
function mapFields(value: unknown, change: (field: unknown) => unknown): unknown {
  if (!isObject(value)) return value;
  if (Array.isArray(value)) return value.map((entry) => change(entry));
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, change(field)]));
}

/** Replaces all objects and arrays at the given depth with null. Arrays do not count as a level. */
function withNulls(value: unknown, depth: number): unknown {
  if (isObject(value) && depth === 0) return null;
  const depthInside = Array.isArray(value) ? depth : depth - 1;
  return mapFields(value, (field) => withNulls(field, depthInside));
}

/** Replaces all texts and numbers with null. */
const withoutFacts = (value: unknown): unknown => (isObject(value) ? mapFields(value, withoutFacts) : null);

/** Keeps the response's own texts and numbers, such as `Code`. */
const withoutFactsInRecords = (answer: unknown) =>
  mapFields(answer, (field) => (isObject(field) ? withoutFacts(field) : field));

const LONG = '很長的名字一直寫到視窗邊緣還沒有結束AndAnUnbrokenWordThatIsWiderThanTheWindow';

/** Lengthens names, titles and other Chinese texts, but neither HTML nor JSON. */
function withLongTexts(value: unknown): unknown {
  if (typeof value === 'string') return /^[^<{[]*\p{Script=Han}[^<{[]*$/u.test(value) ? value + LONG : value;
  return mapFields(value, withLongTexts);
}

const sendNull =
  (depth: number): Condition =>
  (sandbox, { path }) =>
    sandbox.answer(path, async ({ usual }) => {
      const answer = await usual();
      // A response that is an array has one level less.
      return withNulls(answer, Array.isArray(answer) ? depth - 1 : depth);
    });

const conditions = {
  answer: () => {},
  refuse: (sandbox, { kind, path }) =>
    kind === 'main'
      ? sandbox.answer(path, { Code: 1001, Msg: '服務繁忙' })
      : sandbox.answer(path, { message: '服務繁忙' }, { status: 400 }),
  fail: (sandbox, { path }) => sandbox.answer(path, '<html>Internal Server Error</html>', { status: 500 }),
  'drop the line': (sandbox, { path }) => sandbox.answer(path, undefined, { drop: true }),
  'stay silent': (sandbox, { path }) => sandbox.answer(path, () => new Promise(() => {})),
  'send null': sendNull(1),
  'send null inside records': sendNull(2),
  'send null deep inside': sendNull(3),
  'send null for every text and figure': (sandbox, { path }) =>
    sandbox.answer(path, async ({ usual }) => withoutFactsInRecords(await usual())),
  'send long texts': (sandbox, { path }) => sandbox.answer(path, async ({ usual }) => withLongTexts(await usual())),
} satisfies Record<string, Condition>;

export type ConditionName = keyof typeof conditions;
export const conditionNames = Object.keys(conditions) as ConditionName[];

/** Applies a condition to all endpoints of the main service and the shop service. */
export function applyCondition(sandbox: Sandbox, name: ConditionName) {
  for (const service of services) if (service.kind !== 'web') conditions[name](sandbox, service);
}
