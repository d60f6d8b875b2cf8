export { HiddenPage, type PagePost } from './HiddenPage';
export { WebView } from './WebView';
export { WebViewCore, type WebViewCoreHandle } from './WebViewCore';
