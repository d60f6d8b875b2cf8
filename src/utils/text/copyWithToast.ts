import { copyText } from '#/platform/device/clipboard';
import { ignoreError } from '#/platform/ignoreError';
import { notices } from '../notices';

/** Copies a text to the clipboard, and tells whether that has worked: browsers may refuse it. */
export const copyWithToast = (text: string, message: string) =>
  copyText(text).then(
    () => notices.showSuccess(message),
    (failure) => {
      notices.showError('復制失敗');
      ignoreError(failure);
    },
  );
