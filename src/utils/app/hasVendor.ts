import { bundled } from '#/platform/vendors/bundled';
import { notices } from '../notices';

const NAMES: Record<keyof typeof bundled, string> = {
  wechat: '微信',
  alipay: '支付寶',
  casting: '投屏',
  broadcasting: '直播開播',
  outsideShop: '淘寶商品',
};

/** Whether this build can use an outside service. Tells the user when it cannot, so ask before anything has begun. */
export function hasVendor(vendor: keyof typeof bundled) {
  if (!bundled[vendor]) notices.showWarn(`此版本暫不支持${NAMES[vendor]}`);
  return bundled[vendor];
}
