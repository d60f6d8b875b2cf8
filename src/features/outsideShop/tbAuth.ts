import { Toast } from '#/components';
import { getTPWD } from '#/net/endpoints/mall';
import { getMyInfo } from '#/net/endpoints/shop';
import { tellFailure } from '#/net/RequestError';
import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { copyText } from '#/platform/device/clipboard';
import { openOutsideShop } from '#/platform/vendors/outsideShop';
import { AuthModal } from './AuthModal';

interface OutsideShopRequest {
  /** "TPWD" opens the product's own link, "pwdShare" copies its pass-phrase; without a type, `url` opens. */
  type?: 'shop' | 'detail' | 'TPWD' | 'pwdShare';
  url?: string;
  shopId?: string;
  itemId?: string;
  title?: string;
}

/** Opens the outside shop if the user has authorised it; otherwise asks for the authorisation. */
export async function tbAuth({ type, url = '', shopId = '', itemId = '', title = '' }: OutsideShopRequest) {
  try {
    const { topExpiredAt } = await getMyInfo();
    if (!topExpiredAt) return void AuthModal.show();
    // The caller may have shown a loading toast.
    Toast.hideLoading();
    if (type === 'pwdShare') await sharePassPhrase(itemId, title);
    else if (type === 'TPWD') await openItemLink(itemId);
    else if (type === 'shop') await openOutsideShop({ type, payload: { shopId } });
    else if (type === 'detail') await openOutsideShop({ type, payload: { itemId } });
    else await openOutsideShop({ type: 'url', payload: { url } });
  } catch (error) {
    tellFailure(error);
  }
}

async function openItemLink(itemId: string) {
  const { clickUrl } = await Toast.showLoadingWhile(() => getTPWD({ query: { itemId } }));
  if (clickUrl) await openOutsideShop({ type: 'url', payload: { url: clickUrl } });
  else Toast.showError('淘口令獲取異常');
}

/** Copies the pass-phrase of a product and opens WeChat, where the user can paste it. */
async function sharePassPhrase(itemId: string, title: string) {
  try {
    const { model } = await Toast.showLoadingWhile(() => getTPWD({ query: { itemId } }));
    await copyText(`【${title}】点击链接，再选择浏览器打开；或复制这条信息，👉打开手机淘宝👈 ${model}`);
  } catch {
    return void Toast.showError('復制失敗');
  }
  Toast.showSuccess('復制成功');
  if (await canOpenAddress('weixin://')) await openAddress('weixin://');
}
