import type { ReactNode } from 'react';
import { Toast } from '#/components';
import { labelJD, labelTB } from '#/features/products';
import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { reportError } from '#/platform/reportError';

const JD_APP = 'openapp.jdmobile://';

async function openJD() {
  try {
    if (await canOpenAddress(JD_APP)) await openAddress(JD_APP);
    else Toast.showError('請先安裝京東');
  } catch (error) {
    reportError(error);
    Toast.showError('跳轉京東應用失敗');
  }
}

interface OutsideShop {
  label: ReactNode;
  /** Opens the outside shop's own app, or tells the user to do so. */
  openShop: () => void;
}

/** The outside shops by an order's `type`; all other types belong to the company's own mall. */
export const outsideShops: Partial<Record<number, OutsideShop>> = {
  2: { label: labelTB, openShop: () => Toast.showError('請前往淘寶應用查看訂單詳情') },
  3: { label: labelJD, openShop: () => void openJD() },
};
