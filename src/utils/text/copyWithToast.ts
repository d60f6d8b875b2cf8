import { copyText } from '#/platform/device/clipboard';
import { reportError } from '#/platform/reportError';
import { notices } from '../notices';

/** Copies a text and shows a toast with the result, as browsers may refuse to copy. `show` replaces both toasts. */
export const copyWithToast = (text: string, message: string, show?: (message: string) => void) =>
  copyText(text).then(
    () => (show ?? notices.showSuccess)(message),
    (failure) => {
      (show ?? notices.showError)('復制失敗');
      reportError(failure);
    },
  );
