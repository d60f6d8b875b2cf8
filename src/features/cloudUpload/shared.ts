/** Lets all calls of `soon` within three seconds share one run of `work`; `now` runs a pending one at once. */
export function shared(work: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function now() {
    if (timer === undefined) return;
    clearTimeout(timer);
    timer = undefined;
    work();
  }
  return { soon: () => void (timer ??= setTimeout(now, 3000)), now };
}
