import { bundled } from '#/platform/vendors/bundled';
import { notices } from '../notices';

const NAMES: Record<keyof typeof bundled, string> = {
  wechat: '微信',
  alipay: '支付寶',
  casting: '投屏',
  broadcasting: '直播開播',
  outsideShop: '淘寶商品',
};

/** Whether this build includes a vendor's service; if not, the user is told. To be called before any work begins. */
export function hasVendor(vendor: keyof typeof bundled) {
  if (!bundled[vendor]) notices.showWarn(`此版本暫不支持${NAMES[vendor]}`);
  return bundled[vendor];
}
