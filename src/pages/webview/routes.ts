import type { Routes } from '../route';

interface Page {
  source: { uri: string };
}

export type WebviewParams = {
  /** A document with a title chosen by the previous screen. */
  WebViewScreen: Page & { title?: string };
  webview: Page;
  /** `callback` receives every address that the payment page opens, and no argument from the close button. */
  webviewPay: Page & { callback?: (address?: string) => void };
  /** The company's web games; opens the pageant by default. */
  webviewXM: Partial<Page> | undefined;
};

export const webviewRoutes: Routes<WebviewParams> = {
  WebViewScreen: { title: 'Kestrovia', screen: () => import('./WebViewScreen'), isPublic: true },
  webview: { title: '網頁', screen: () => import('./WebViewPage'), isPublic: true },
  webviewPay: { title: '支付', screen: () => import('./WebViewPayScreen') },
  webviewXM: { title: '選美', needsUser: true, screen: () => import('./XM') },
};
