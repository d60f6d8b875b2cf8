import { Toast, useToggle } from '#/components';
import { BHVStat } from '#/features/behaviour';
import { askWhyDisliked, isVideo } from '#/features/contentCards';
import { likeOfItem, useFavorite, useLike } from '#/features/marks';
import { getVideoPreview } from '#/features/player';
import { shareAndReport } from '#/features/sharing';
import { attempt } from '#/net/attempt';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { collectItem } from '#/net/endpoints/items';
import { tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { useIsLogin } from '#/store/logins';
import { itemKey } from '#/store/itemKeys';
import { i18n } from '#/utils/i18n';
import { useStackNavigation } from '#/navigation';

/** The type and ID of an item, as the service's reports expect them. */
export interface Subject {
  ID: ItemID;
  ItemType: 'news' | 'video' | 'microNews';
}

function thumbnailOf(item: ContentItem) {
  if (isVideo(item)) return getVideoPreview(item.CoverURL, item.VideoPreviewPic);
  // Encodes only the characters that are not encoded yet, so that "%20" does not become "%2520".
  return item.Resources?.[0]?.replace(/[^!-~]+/g, encodeURI) ?? item.UserPortrait ?? '';
}

/** The like, dislike, favourite and share actions of an item. */
export function useItemActions({ ID, ItemType }: Subject, item: ContentItem | undefined) {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  const [isFavorite, setFavorite] = useFavorite(itemKey({ id: Number(ID) }), !!item?.CollectType);
  const { isLiked, likeNum, toggleLike } = useLike(likeOfItem({ ...item, ID: Number(ID) }), {
    onDone: (isNowLiked) => BHVStat(ID, isNowLiked ? 'like' : 'unlike', ItemType),
    onRefused: (refusal) => tellFailure(refusal),
  });
  // Likes are ignored until the item has loaded, because only then is it known whether the user likes it already.
  const appraise = () => (item || !isLogin) && toggleLike();

  const toggleFavorite = useToggle(isFavorite, async (isNowFavorite) => {
    if (!item) return;
    const CollectType = isNowFavorite ? 1 : 0;
    const request = () => collectItem({ body: { ItemID: item.ID, CollectType } }).then(expectSuccess);
    if (!(await attempt(request, '操作失敗，請稍後再試'))) return;
    setFavorite(isNowFavorite);
    Toast.showSuccess(i18n(isNowFavorite ? 'favoriteSuccess' : 'cancelFavorite'));
    BHVStat(ID, 'collect', ItemType);
  });
  const handleFavorite = () => (isLogin ? toggleFavorite() : navigation.navigate('Login'));

  function handleShare() {
    if (!item) return;
    const content = { ID: item.ID, title: item.Title, desc: item.Title, imgUrl: thumbnailOf(item) };
    const kind = isVideo(item) ? 'video' : 'news';
    shareAndReport(navigation, content, { ItemType: ItemType === 'microNews' ? ItemType : kind });
  }

  const appraiseNo = () => askWhyDisliked({ ID, itemType: ItemType });

  return { isLiked, likeNum, isFavorite, appraise, appraiseNo, handleFavorite, handleShare };
}
