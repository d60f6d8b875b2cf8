/** Runs a task only once at a time for each key: calls during a pending run share its promise. */
export function sharePending<Result>() {
  const underWay = new Map<unknown, Promise<Result>>();
  return (key: unknown, work: () => Promise<Result>) => {
    const result = underWay.get(key) ?? work().finally(() => underWay.delete(key));
    underWay.set(key, result);
    return result;
  };
}
