import type { Examples } from '../route';
import type { ScanQRParams } from './routes';

export const examples: Examples<ScanQRParams> = {
  scanQR: { callback: () => {} },
  LoginQR: { Ticket: 'kestro_pc7f3a', userInfo: { NickName: '林小晴' } },
};
