import { currentLogin } from '#/net/session';

/** In ms. */
const PAUSE = 50;

/**
 * Collects what the chats report and hands it over together. After a lost line hundreds of messages come at once, and the
 * screens would be drawn again for each of them.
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
