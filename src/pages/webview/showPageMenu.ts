import { ModalShare, Toast } from '#/components';
import { copyText } from '#/platform/clipboard';

const handleCopyLink = (url: string) =>
  copyText(url).then(
    () => Toast.showSuccess('鏈接復制成功'),
    () => {},
  );

type Entry = 'copylink' | 'refresh';

/** Offers to copy a page's address and to load it again. */
export async function showPageMenu(entries: Entry[], url: string, onReload: () => void) {
  const entry = await ModalShare.show(entries).catch(() => undefined);
  if (entry === 'refresh') onReload();
  if (entry === 'copylink') handleCopyLink(url);
}
