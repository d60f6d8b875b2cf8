import { copyText } from '#/platform/device/clipboard';
import { ignoreError } from '#/platform/ignoreError';
import { notices } from '../notices';

/** Puts a text on the clipboard and says so, unless the device refuses. */
export const copyWithToast = (text: string, message: string) =>
  copyText(text).then(() => notices.showSuccess(message), ignoreError);
