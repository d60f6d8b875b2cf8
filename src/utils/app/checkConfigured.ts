import { configured } from '#/platform/vendors/configured';
import { notices } from '../notices';

const NAMES = { wechat: '微信', broadcasting: '直播開播' };

/** Whether a service can be used; if not, the user is told. To be called before any work begins. */
export function checkConfigured(service: keyof typeof configured) {
  if (!configured[service]) notices.showWarn(`此版本暫不支持${NAMES[service]}`);
  return configured[service];
}
