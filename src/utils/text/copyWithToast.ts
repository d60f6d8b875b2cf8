import { copyText } from '#/platform/device/clipboard';
import { ignoreError } from '#/platform/ignoreError';
import { notices } from '../notices';

/** Copies a text to the clipboard and confirms it with a toast. */
export const copyWithToast = (text: string, message: string) =>
  copyText(text).then(() => notices.showSuccess(message), ignoreError);
