/** Runs a task once for each key: calls made while it is pending share its promise. */
export function sharePending<Result>() {
  const underWay = new Map<unknown, Promise<Result>>();
  return (key: unknown, work: () => Promise<Result>) => {
    const result = underWay.get(key) ?? work().finally(() => underWay.delete(key));
    underWay.set(key, result);
    return result;
  };
}
