import type { Notices } from '#/utils/notices';
import { Alert } from './Alert';
import { Toast } from './Toast';

/** The kit's toasts and alerts, for code below the UI. */
export const kitNotices: Notices = { ...Toast, alert: Alert.alert };
