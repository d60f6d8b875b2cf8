import { reportError } from './reportError';

/** Returns a function that runs tasks one after another. One that fails is reported, and resolves with `undefined`. */
export function taskQueue() {
  let last: Promise<unknown> = Promise.resolve();
  return function enqueue<Result>(task: () => Promise<Result>) {
    const result = last.then(task).catch(reportError);
    last = result;
    return result;
  };
}
