/** Ends a failure that the user need not hear of, or has heard of already. Developers see it in the console. */
export function ignoreError(error: unknown): undefined {
  if (__DEV__ && process.env.NODE_ENV !== 'test') console.info('Ignored:', error);
}

/** Completes when all the tasks have ended, one way or the other. */
export const ignoreErrors = (tasks: Promise<unknown>[]) => Promise.all(tasks.map((task) => task.catch(ignoreError)));
