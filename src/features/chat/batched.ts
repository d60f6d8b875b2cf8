import { currentLogin } from '#/net/session';

/**
 * Collects chat events for `pause` milliseconds and handles them together: after a reconnection hundreds of messages
 * arrive at once, and each would render the screens.
 */
export function batched<Report>(handle: (reports: Report[]) => void, pause = 50) {
  let reports: Report[] = [];
  return (report: Report) => {
    reports.push(report);
    if (reports.length > 1) return;
    const login = currentLogin();
    setTimeout(() => {
      const batch = reports;
      reports = [];
      if (login.isCurrent()) handle(batch);
    }, pause);
  };
}
