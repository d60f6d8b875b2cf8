/** Ends a failure that the user need not hear of, or has heard of already. Developers see it in the console. */
export function ignoreError(error: unknown): undefined {
  if (__DEV__ && process.env.NODE_ENV !== 'test') console.info('Ignored:', error);
}
