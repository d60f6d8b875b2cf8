import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView as PlatformWebView, type WebViewProps as KitProps } from 'react-native-webview';
import { originOf } from '../connections/originOf';
import { isWebAddress } from '../connections/addressChecks';
import { openAddress } from '../connections/links';
import { toHttps } from '../connections/toHttps';
import { reportError } from '../reportError';

export interface PageState {
  url: string;
  title: string;
  canGoBack: boolean;
}

export interface WebViewHandle {
  reload(): void;
  goBack(): void;
  /** Sends a text to the page, but only if the page belongs to one of the origins; defaults to that of `source`. */
  postMessage(text: string, origins?: readonly string[]): void;
}

/** Props of the library's web view; those not listed here have no effect in browsers. */
export type WebViewProps = OwnProps & Omit<KitProps, keyof OwnProps>;

interface OwnProps {
  source: { uri: string };
  style?: StyleProp<ViewStyle>;
  /** Script that runs in the page after each load. */
  injectedJavaScript?: string;
  /** Text appended to the user agent. */
  applicationNameForUserAgent?: string;
  /** Called with a text that the page has sent, and the page's address. */
  onMessage?: (text: string, url: string) => void;
  onNavigationStateChange?: (state: PageState) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** Shown instead of the page until the first load has ended. */
  renderLoading: () => ReactElement;
  /** Shown instead of a page that cannot be loaded. */
  renderError: () => ReactElement;
  ref?: Ref<WebViewHandle>;
}

/** Schemes that pages use for their own frames. */
const FRAME_SCHEME = /^(about|blob|data):/i;

const openOutside = (address: string) => void openAddress(address).catch(reportError);

/** Whether the web view may load the address; links to other apps, such as a bank's, are opened there. */
function staysInside(address: string) {
  const stays = isWebAddress(address) || FRAME_SCHEME.test(address);
  if (!stays) openOutside(address);
  return stays;
}

/** A web view in private mode: it keeps no data between visits. */
export function WebView({
  source,
  style,
  onMessage,
  onNavigationStateChange,
  renderLoading,
  renderError,
  ref,
  ...rest
}: WebViewProps) {
  const view = useRef<PlatformWebView>(null);
  const address = useRef('');
  useImperativeHandle(ref, () => ({
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    postMessage: (text, origins = [originOf(source.uri)]) => {
      if (origins.includes(originOf(address.current))) view.current?.postMessage(text);
    },
  }));
  if (!isWebAddress(source.uri)) return <View style={[styles.frame, style]}>{renderError()}</View>;
  return (
    <PlatformWebView
      ref={view}
      source={{ uri: toHttps(source.uri) }}
      javaScriptEnabled
      domStorageEnabled
      // Without this, Android opens links with `target="_blank"` outside of the app; iPhones always open them in place.
      setSupportMultipleWindows={false}
      // The library's own rule would block frames, and all apps that are not declared in the app's manifest.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => staysInside(url)}
      // iPhones download nothing in a web view, but Safari does. Android has a download service.
      onFileDownload={({ nativeEvent }) => openOutside(nativeEvent.downloadUrl)}
      downloadingMessage="開始下載"
      lackPermissionToDownloadMessage="獲取讀寫權限失敗"
      // Lets a page play its videos in place, as Safari does.
      allowsInlineMediaPlayback
      scalesPageToFit
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      automaticallyAdjustContentInsets={false}
      mixedContentMode="compatibility"
      cacheMode="LOAD_NO_CACHE"
      cacheEnabled={false}
      incognito
      startInLoadingState
      // At full opacity, Android crashes when the web view's screen slides away.
      style={[{ opacity: 0.99 }, style]}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url))}
      onNavigationStateChange={({ url, title, canGoBack }) => {
        address.current = url;
        onNavigationStateChange?.({ url, title, canGoBack });
      }}
      // Positioned absolutely, or the library would place these views beside the page.
      renderLoading={() => <View style={StyleSheet.absoluteFill}>{renderLoading()}</View>}
      renderError={() => <View style={StyleSheet.absoluteFill}>{renderError()}</View>}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
