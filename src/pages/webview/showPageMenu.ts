import { ModalShare } from '#/features/sharing';
import { reportError } from '#/platform/reportError';
import { copyWithToast } from '#/utils/text/copyWithToast';

const handleCopyLink = (url: string) => copyWithToast(url, '鏈接復制成功');

type Entry = 'copylink' | 'refresh';

/** The menu for copying the page's address or reloading the page. */
export async function showPageMenu(entries: Entry[], url: string, onReload: () => void) {
  const entry = await ModalShare.show(entries).catch(reportError);
  if (entry === 'refresh') onReload();
  if (entry === 'copylink') handleCopyLink(url);
}
