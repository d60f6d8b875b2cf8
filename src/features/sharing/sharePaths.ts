import { buildConfig } from '#/config/buildConfig';
import type { WeChatCard } from '#/platform/vendors/wechat';
import { store } from '#/store/store';
import { calcPrice } from '#/utils/figures/money';

type Id = number | string;

/** The user's invitation code for share links, with which new users join the user's team. */
function inviteCode() {
  const { userData } = store.getState().userReducer;
  return (userData && userData.inviteCode) || '';
}

/** The app's download page. */
export const getDLUrl = () => `${buildConfig.H5_PREFIX}/download/?code=${encodeURIComponent(inviteCode())}`;

/** A start path of the mini program. The company's paths have the invite code between `page` and `rest`. */
const launchPath = (page: Record<string, Id> = {}, rest: Record<string, Id> = {}) =>
  `/pages/launch/index?${Object.entries({ ...page, _i: inviteCode(), ...rest })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`;

export const getCommonSharePath = () => launchPath();
export const getItemSharePath = (id: Id, gatherId?: Id) => launchPath({ pg: 'pds', id }, gatherId ? { gatherId } : {});
export const getItemSharePathJD = (itemId: Id) => launchPath({ pg: 'productDetailJd', itemId });
export const getItemSharePathBijia = (itemId: Id) => launchPath({ pg: 'productDetailBijia', itemId });
export const getLiveNoticeInfoSharePath = (id: Id) => launchPath({ pg: 'liveN' }, { id });
export const getLivePlayerSharePath = (id: Id) => launchPath({ pg: 'liveP' }, { id });
export const getLiveRecordSharePath = (id: Id) => launchPath({ pg: 'liveR' }, { id });
export const getLiveAnchorInfoSharePath = (uid: Id) => launchPath({ pg: 'liveAnchorInfo' }, { uid });

/** The address is not encoded, as the mini program reads everything after `src` literally. */
export const getWebviewSharePath = (src: string) => `${launchPath({ pg: 'webview' })}&src=${src}`;

const shareCard = (name: string, cents: number | string, picture: string | undefined, path: string): WeChatCard => ({
  userName: buildConfig.WX_NAMEID,
  webpageUrl: getDLUrl(),
  title: Number(cents) ? `仅需${calcPrice(cents)}元，即可购买${name}` : name,
  path,
  thumbImageUrl: picture ?? '',
});

interface OwnProduct {
  id: Id;
  name: string;
  /** Price in cents. */
  price: number | string;
  thumbnail?: string;
  gatherId?: Id;
}

/** The mini-program card for a product of the company's own mall. */
export const getProductShareSelf = ({ id, name, price, thumbnail, gatherId }: OwnProduct) =>
  shareCard(name, price, thumbnail, getItemSharePath(id, gatherId));

interface OutsideProduct {
  itemId: Id;
  itemTitle: string;
  /** Price in cents. */
  itemPrice: number | string;
  itemPic?: string;
  itemDesc?: string;
}

/** The mini-program card for a product of an outside shop. */
export const getProductShareJd = ({ itemId, itemTitle, itemPrice, itemPic, itemDesc = '' }: OutsideProduct) => ({
  ...shareCard(itemTitle, itemPrice, itemPic, getItemSharePathJD(itemId)),
  description: itemDesc,
});
