import { currentLogin } from '#/net/session';

/**
 * Lets all calls of `soon` within `pause` ms share one run of `work`; `now` runs it at once if it is due. Work that is
 * still due when the login has ended is dropped.
 */
export function shared(work: () => void, pause: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  function end(isWanted: boolean) {
    clearTimeout(timer);
    timer = undefined;
    if (isWanted) work();
  }
  return {
    soon() {
      const login = currentLogin();
      timer ??= setTimeout(() => end(login.isCurrent()), pause);
    },
    now: () => end(timer !== undefined),
  };
}
