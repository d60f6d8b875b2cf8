export { WebView } from './WebView';
export { WebViewCore, type WebViewCoreHandle } from './WebViewCore';
