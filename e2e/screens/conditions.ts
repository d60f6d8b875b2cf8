import type { Sandbox } from '../../sandbox/server';
import { type Service, services } from '../../sandbox/service';

type Condition = (sandbox: Sandbox, service: Service) => void;

function withNulls(answer: unknown) {
  if (!answer || typeof answer !== 'object' || Array.isArray(answer)) return null;
  const fields = Object.entries(answer).map(([name, value]) => [name, typeof value === 'object' ? null : value]);
  return Object.fromEntries(fields);
}

const conditions = {
  answer: () => {},
  refuse: (sandbox, { kind, path }) =>
    kind === 'main'
      ? sandbox.answer(path, { Code: 1001, Msg: '服務繁忙' })
      : sandbox.answer(path, { message: '服務繁忙' }, { status: 400 }),
  fail: (sandbox, { path }) => sandbox.answer(path, '<html>Internal Server Error</html>', { status: 500 }),
  'drop the line': (sandbox, { path }) => sandbox.answer(path, undefined, { drop: true }),
  'send null': (sandbox, { path }) => sandbox.answer(path, async ({ usual }) => withNulls(await usual())),
} satisfies Record<string, Condition>;

export type ConditionName = keyof typeof conditions;
export const conditionNames = Object.keys(conditions) as ConditionName[];

/** From now on every call of the two services behaves so. */
export function makeServices(sandbox: Sandbox, name: ConditionName) {
  for (const service of services) if (service.kind !== 'web') conditions[name](sandbox, service);
}
