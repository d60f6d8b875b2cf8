import { currentLogin } from '#/net/session';

/** Delay in ms before collected events are handled. */
const PAUSE = 50;

/**
 * Collects chat events and handles them together: after a reconnection hundreds of messages arrive at once, and each
 * would render the screens.
 */
export function batched<Report>(handle: (reports: Report[]) => void) {
  let reports: Report[] = [];
  return (report: Report) => {
    reports.push(report);
    if (reports.length > 1) return;
    const login = currentLogin();
    setTimeout(() => {
      const batch = reports;
      reports = [];
      if (login.isCurrent()) handle(batch);
    }, PAUSE);
  };
}
