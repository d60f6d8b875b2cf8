import { useRef } from 'react';
import { Toast } from '#/components';
import { BHVStat } from '#/features/behaviour';
import { askWhyDisliked, isVideo, LIKED, NOT_LIKED, withLike } from '#/features/contentCards';
import { getVideoPreview } from '#/features/player';
import { shareAndReport } from '#/features/sharing';
import { attempt } from '#/net/attempt';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { collectItem, likeItem } from '#/net/endpoints/items';
import { isSuccess, serviceMessage } from '#/net/returnCodes';
import { emitEvent } from '#/platform/lifecycle/events';
import { ignoreError } from '#/platform/ignoreError';
import { useIsLogin } from '#/store/logins';
import { i18n } from '#/utils/i18n';
import { useStackNavigation } from '#/utils/navigation';
import { useDoublePress } from '#/utils/hooks/useDoublePress';

const FAVORITE_FAILED = '操作失敗，請稍後再試';

/** The item of a page, as reports name it. */
export interface Subject {
  ID: ItemID;
  ItemType: 'news' | 'video';
}

function thumbnailOf(item: ContentItem) {
  if (isVideo(item)) return getVideoPreview(item.CoverURL, item.VideoPreviewPic);
  // Only what is not encoded yet.
  return item.Resources?.[0]?.replace(/[^!-~]+/g, encodeURI) ?? item.UserPortrait ?? '';
}

/** Like, dislike, favourite and share. */
export function useItemActions(
  { ID, ItemType }: Subject,
  item: ContentItem | undefined,
  update: (change: (item: ContentItem) => ContentItem) => void,
) {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  const isDoublePress = useDoublePress();
  const likesSent = useRef(0);
  const isLiked = item?.LikeType === LIKED;
  const isFavorite = !!item?.CollectType;

  /** Shows at once, and goes back when the service does not take it. */
  async function appraise() {
    if (!isLogin) return navigation.navigate('Login');
    if (!item || (isDoublePress() && isLiked)) return;
    const LikeType = isLiked ? NOT_LIKED : LIKED;
    likesSent.current += 1;
    const number = likesSent.current;
    update((shown) => withLike(shown, LikeType));
    const answer = await likeItem({ body: { ItemID: ID, LikeType } }).catch(ignoreError);
    if (answer) BHVStat(ID, isLiked ? 'unlike' : 'like', ItemType);
    else if (number === likesSent.current) update((shown) => withLike(shown, item.LikeType, item.LikeNum));
  }

  async function handleFavorite() {
    if (!isLogin) return navigation.navigate('Login');
    if (!item) return;
    const CollectType = isFavorite ? 0 : 1;
    const request = () => collectItem({ body: { ItemID: item.ID, CollectType } });
    const done = await attempt(request, FAVORITE_FAILED);
    if (!done) return;
    if (!isSuccess(done.answer)) return void Toast.showWarn(serviceMessage(done.answer) || FAVORITE_FAILED);
    update((shown) => ({ ...shown, CollectType }));
    if (isFavorite) emitEvent('FAVORITE_REMOVED');
    Toast.showSuccess(i18n(isFavorite ? 'cancelFavorite' : 'favoriteSuccess'));
    BHVStat(ID, 'collect', ItemType);
  }

  function handleShare() {
    if (!item) return;
    const content = { ID: item.ID, title: item.Title, desc: item.Title, imgUrl: thumbnailOf(item) };
    shareAndReport(navigation, content, { ItemType: isVideo(item) ? 'video' : 'news' });
  }

  const appraiseNo = () => askWhyDisliked({ ID, itemType: ItemType });

  return { isLiked, isFavorite, appraise, appraiseNo, handleFavorite, handleShare };
}
