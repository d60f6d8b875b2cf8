import type { Notices } from '#/utils/notices';
import { Alert } from './Alert';
import { Toast } from './Toast';
import { TopToast } from './TopToast';

/** The UI kit's toasts and alerts, for code below the UI. */
export const kitNotices: Notices = {
  ...Toast,
  showTop: TopToast.show,
  hideAllTop: TopToast.hideAll,
  alert: Alert.alert,
  tellFault: Alert.tellFault,
};
