import { Toast } from '#/components';
import type { SelfOrder } from '#/net/contract/orders';
import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { ignoreError } from '#/platform/ignoreError';
import { toPush } from '#/utils/navigation';

export const TAOBAO = 2;
export const JD = 3;

const JD_APP = 'openapp.jdmobile://';

async function openJD() {
  try {
    if (await canOpenAddress(JD_APP)) await openAddress(JD_APP);
    else Toast.showError('請先安裝京東');
  } catch (error) {
    ignoreError(error);
    Toast.showError('跳轉京東應用失敗');
  }
}

/** Shows an order, or says where to find one of an outside shop. */
export function openOrder({ id, type }: SelfOrder, refreshCallback: () => void) {
  if (type === TAOBAO) Toast.showError('請前往淘寶應用查看訂單詳情');
  else if (type === JD) void openJD();
  else toPush('selfProductOrderDetail', { id, refreshCallback });
}
