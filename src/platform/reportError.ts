/** Handles an error that the user need not see, or has seen already. Developers find it in the console. */
export function reportError(error: unknown): undefined {
  if (__DEV__ && process.env.NODE_ENV !== 'test') console.info('Ignored:', error);
}

/** Resolves when all tasks have settled, whether or not they failed. */
export const settleAll = (tasks: Promise<unknown>[]) => Promise.all(tasks.map((task) => task.catch(reportError)));
