import type { Sandbox } from '../../sandbox/server';
import { type Service, services } from '../../sandbox/service';

type Condition = (sandbox: Sandbox, service: Service) => void;

const isObject = (value: unknown): value is object => !!value && typeof value === 'object';

const mapFields = (record: object, change: (field: unknown) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([name, field]) => [name, change(field)]));

/** Replaces all objects and arrays at the given depth with null. Arrays do not count as a level. */
function withNulls(value: unknown, depth: number): unknown {
  if (!isObject(value)) return value;
  if (depth === 0) return null;
  if (Array.isArray(value)) return value.map((row) => withNulls(row, depth));
  return mapFields(value, (field) => withNulls(field, depth - 1));
}

/** Replaces all texts and numbers in the records with null; the response's own fields, such as `Code`, are kept. */
function withoutFacts(value: unknown, isAnswer = false): unknown {
  if (!isObject(value)) return isAnswer ? value : null;
  if (Array.isArray(value)) return value.map((row) => withoutFacts(row));
  return mapFields(value, (field) => withoutFacts(field, isAnswer && !isObject(field)));
}

const LONG = '很長的名字一直寫到視窗邊緣還沒有結束AndAnUnbrokenWordThatIsWiderThanTheWindow';

/** Names, titles and other Chinese texts go on and on. Texts with markup, and records sent as text, stay. */
function withLongTexts(value: unknown): unknown {
  if (typeof value === 'string') return /^[^<{[]*\p{Script=Han}[^<{[]*$/u.test(value) ? value + LONG : value;
  if (Array.isArray(value)) return value.map(withLongTexts);
  if (!isObject(value)) return value;
  return mapFields(value, withLongTexts);
}

const sendNull =
  (depth: number): Condition =>
  (sandbox, { path }) =>
    sandbox.answer(path, async ({ usual }) => {
      const answer = await usual();
      // A response that is an array has one level less.
      return withNulls(answer, Array.isArray(answer) ? depth - 1 : depth) ?? null;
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
    sandbox.answer(path, async ({ usual }) => withoutFacts(await usual(), true) ?? null),
  'send long texts': (sandbox, { path }) => sandbox.answer(path, async ({ usual }) => withLongTexts(await usual())),
} satisfies Record<string, Condition>;

export type ConditionName = keyof typeof conditions;
export const conditionNames = Object.keys(conditions) as ConditionName[];

/** Applies a condition to all endpoints of the main service and the shop service. */
export function applyCondition(sandbox: Sandbox, name: ConditionName) {
  for (const service of services) if (service.kind !== 'web') conditions[name](sandbox, service);
}
