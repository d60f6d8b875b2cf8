/** Gives a way to start work once for each key: who asks while it is under way gets the same result. */
export function shareUnderWay<Result>() {
  const underWay = new Map<unknown, Promise<Result>>();
  return (key: unknown, work: () => Promise<Result>) => {
    const result = underWay.get(key) ?? work().finally(() => underWay.delete(key));
    underWay.set(key, result);
    return result;
  };
}
