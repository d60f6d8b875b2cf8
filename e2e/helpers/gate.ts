import type { Sandbox } from '../../sandbox/server';
import type { ServicePath } from '../../sandbox/service';

/** A promise that stays pending until the test calls `open`. */
export function gate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => (open = resolve));
  return { open, opened };
}

/** Delays the responses of a path until the returned function is called. */
export function holdAnswers(sandbox: Sandbox, path: ServicePath) {
  const { open, opened } = gate();
  sandbox.answer(path, ({ usual }) => opened.then(usual));
  return open;
}

/** Like `holdAnswers`, but the responses are from the time of the request, for example from before a logout. */
export function holdOldAnswers(sandbox: Sandbox, path: ServicePath) {
  const { open, opened } = gate();
  sandbox.answer(path, ({ usual }) => usual().then((answer) => opened.then(() => answer)));
  return open;
}
