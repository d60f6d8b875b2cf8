import type { Sandbox } from '../../sandbox/server';
import type { ServicePath } from '../../sandbox/service';

/** Holds an answer of the sandbox back until the test lets it go. */
export function gate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => (open = resolve));
  return { open, opened };
}

/** Keeps the usual answers of a path back until the returned call. */
export function holdAnswers(sandbox: Sandbox, path: ServicePath) {
  const { open, opened } = gate();
  sandbox.answer(path, ({ usual }) => opened.then(usual));
  return open;
}
