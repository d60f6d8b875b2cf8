import { isVideo, openItem } from '#/features/contentCards';
import { onViewMicroVideoPlay } from '#/features/shortVideo';
import { frontRoute, toPush } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { Notice } from '#/net/contract/messages';
import { getItemByID } from '#/net/endpoints/items';

const ARTICLE = 1;

/** Opens the article or video that a notice is about. */
export async function goPreviewDetail({ SourceID, UserID }: Notice) {
  if (!SourceID) return;
  const screen = frontRoute()?.key;
  const found = await attempt(async () => (await getItemByID({ body: { ID: SourceID } })).Item, '加載失敗，請稍後再試');
  // The user may have opened another screen meanwhile.
  if (!found || frontRoute()?.key !== screen) return;
  const item = found.answer;
  if (item && isVideo(item)) onViewMicroVideoPlay({ item, userId: UserID, isRecommend: false });
  if (item?.ItemType === ARTICLE) openItem(item);
}

export function openProfile(ID: number | undefined) {
  if (ID) toPush('SelfMedia', { ID });
}
