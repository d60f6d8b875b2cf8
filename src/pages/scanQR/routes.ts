import type { UserInfo } from '#/net/contract/account';
import type { Routes } from '../route';

export type ScanQRParams = {
  /** `callback` receives the code's text; the scanner closes right after it. */
  scanQR: { callback?: (text: string) => void } | undefined;
  /** `Ticket` is the text of the QR code on a television or computer that waits for its login. */
  LoginQR: { Ticket: string; userInfo?: Partial<UserInfo> };
};

export const scanQRRoutes: Routes<ScanQRParams> = {
  scanQR: { title: '掃描二維碼', screen: () => import('./ScanQRScreen') },
  LoginQR: { title: '掃描結果', screen: () => import('./LoginQRScreen') },
};
