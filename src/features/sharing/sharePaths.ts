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

/** Start path of the mini program; `pg` is the name of its page. */
const launchPath = (query: Record<string, Id>) =>
  `/pages/launch/index?${Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`;

export const getItemSharePath = (id: Id, gatherId?: Id) =>
  launchPath({ pg: 'pds', id, _i: inviteCode(), ...(gatherId && { gatherId }) });

interface OwnProduct {
  id: Id;
  name: string;
  /** Price in cents. */
  price: Id;
  thumbnail?: string;
  gatherId?: Id;
}

/** The mini-program card for a product of the company's own mall. */
export const getProductShareSelf = ({ id, name, price, thumbnail, gatherId }: OwnProduct): WeChatCard => ({
  userName: buildConfig.WX_NAMEID,
  webpageUrl: getDLUrl(),
  title: Number(price) ? `仅需${calcPrice(price)}元，即可购买${name}` : name,
  path: getItemSharePath(id, gatherId),
  thumbImageUrl: thumbnail ?? '',
});
