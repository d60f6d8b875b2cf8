import type { Examples } from '../route';
import type { WebviewParams } from './routes';

export const examples: Examples<WebviewParams> = {
  WebViewScreen: { source: { uri: '/terms' }, title: '服務條款' },
  webview: { source: { uri: '/about' } },
  webviewPay: { source: { uri: '/paypal' }, callback: () => {} },
  webviewXM: undefined,
};
