import { useEffect } from 'react';
import { statusOf, Toast, useToggle } from '#/components';
import { UNKNOWN_USER } from '#/features/account';
import { BHVStat } from '#/features/behaviour';
import { itemTarget, usePageComments } from '#/features/comments';
import { askWhyDisliked, isVideo } from '#/features/contentCards';
import { countNewComment, likeOfItem, useFavorite, useLike } from '#/features/marks';
import { getVideoPreview } from '#/features/player';
import { shareAndReport } from '#/features/sharing';
import { trans } from '#/features/sysConfig';
import { useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { collectItem, getItemByID } from '#/net/endpoints/items';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { withLookup } from '#/net/withLookup';
import { itemKey } from '#/store/itemKeys';
import { useIsLogin, useViewer } from '#/store/logins';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { i18n } from '#/utils/i18n';

/** An item, as the reports on the user's behaviour name it. */
interface Subject {
  ID: ItemID;
  ItemType: 'news' | 'video' | 'microNews';
}

function thumbnailOf(item: ContentItem) {
  if (isVideo(item)) return getVideoPreview(item.CoverURL, item.VideoPreviewPic);
  // Encodes only the characters that are not encoded yet, so that "%20" does not become "%2520".
  return item.Resources?.[0]?.replace(/[^!-~]+/g, encodeURI) ?? item.UserPortrait ?? '';
}

function useItemActions({ ID, ItemType }: Subject, item: ContentItem | undefined) {
  const navigation = useStackNavigation();
  const isLogin = useIsLogin();
  const [isFavorite, setFavorite] = useFavorite(itemKey({ id: Number(ID) }), !!item?.CollectType);
  const { isLiked, likeNum, toggleLike } = useLike(likeOfItem({ ...item, ID: Number(ID) }), {
    onDone: (isNowLiked) => BHVStat(ID, isNowLiked ? 'like' : 'unlike', ItemType),
    onRefused: tellFailure,
  });
  // Likes are ignored until it is known whether the user likes the item already. Guests are asked to sign in.
  const appraise = () => (item || !isLogin) && toggleLike();

  const toggleFavorite = useToggle(isFavorite, async (isNowFavorite) => {
    if (!item) return;
    const CollectType = isNowFavorite ? 1 : 0;
    const request = () => collectItem({ body: { ItemID: item.ID, CollectType }, showError: false });
    const look = () => loadItem(item.ID).then((found) => !!found?.CollectType === isNowFavorite);
    if (!(await attempt(() => withLookup(request, look), '操作失敗，請稍後再試'))) return;
    setFavorite(isNowFavorite);
    Toast.showSuccess(i18n(isNowFavorite ? 'favoriteSuccess' : 'cancelFavorite'));
    BHVStat(ID, 'collect', ItemType);
  });
  const handleFavorite = () => (isLogin ? toggleFavorite() : navigation.navigate('Login'));

  function handleShare() {
    if (!item) return;
    const content = { ID: item.ID, title: item.Title, desc: item.Title, imgUrl: thumbnailOf(item) };
    // The page of a hot item says 'news' even for a video, which is shared by another address.
    const sharedType = isVideo(item) ? 'video' : 'news';
    shareAndReport(navigation, content, { ItemType: ItemType === 'microNews' ? ItemType : sharedType });
  }

  const appraiseNo = () => askWhyDisliked({ ID, itemType: ItemType });

  return { isLiked, likeNum, isFavorite, appraise, appraiseNo, handleFavorite, handleShare };
}

async function loadItem(ID: ItemID): Promise<ContentItem | undefined> {
  const { Item } = expectSuccess(await getItemByID({ body: { ID }, showError: false }));
  return Item && { ...Item, Title: trans(Item.Title) };
}

interface Options {
  /** Shown until the item has loaded, or until the service refuses it, for example because it was deleted. */
  initData?: ContentItem;
  /** False for an item that another page will show: only that page reports a view and loads the comments. */
  isShown?: (item: ContentItem) => boolean;
}

/** The page of an article, video or headline: the item, its actions and comments. */
export function useItemPage(subject: Subject, { initData, isShown = () => true }: Options = {}) {
  const { ID, ItemType } = subject;
  const record = useRequest(() => loadItem(ID), { key: ID, initData });
  const item = isRefusal(record.failure) ? undefined : record.value;
  /** Articles and headlines count as opened once there is something to show, videos at once. */
  const isOpen = item ? isShown(item) : ItemType === 'video';

  useEffect(() => {
    if (isOpen) BHVStat(ID, 'browse', ItemType);
  }, [isOpen, ID, ItemType]);

  // Likes, favourites and follows belong to one user, so the item reloads after another login. Meanwhile it stays
  // visible without them.
  const viewer = useViewer();
  useUpdateEffect(() => {
    record.update((loaded) => ({ ...loaded, LikeType: undefined, CollectType: undefined, AttentionStatus: undefined }));
    void record.reload();
  }, [viewer]);

  const actions = useItemActions(subject, item);
  const comments = usePageComments(itemTarget(ID), {
    enabled: isOpen,
    // `UNKNOWN_USER` opens the sign-in; only on a video's page it is a failure like any other.
    loginCodes: ItemType === 'video' ? [] : [UNKNOWN_USER],
    onPublished() {
      BHVStat(ID, 'comment', ItemType);
      countNewComment(itemKey({ id: Number(ID) }), item?.CommentCount);
    },
  });
  return { subject, record, status: statusOf({ ...record, value: item }), item, actions, comments };
}

export type ItemPage = ReturnType<typeof useItemPage>;
