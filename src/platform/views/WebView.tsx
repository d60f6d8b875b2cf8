import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebView as PlatformWebView, type WebViewProps as KitProps } from 'react-native-webview';
import { originOf } from '../connections/originOf';
import { isWebAddress } from '../connections/addressChecks';
import { toHttps } from '../connections/toHttps';

export interface PageState {
  url: string;
  title: string;
  canGoBack: boolean;
}

export interface WebViewHandle {
  reload(): void;
  goBack(): void;
  /** Reaches the page only while it comes from one of the origins, by default that of `source`. */
  postMessage(text: string, origins?: readonly string[]): void;
}

/** Every other setting goes to the phones' web view; a browser's frame has no use for them. */
export type WebViewProps = OwnProps & Omit<KitProps, keyof OwnProps>;

interface OwnProps {
  source: { uri: string };
  style?: StyleProp<ViewStyle>;
  /** Runs inside the page after each load. */
  injectedJavaScript?: string;
  /** Stands at the end of the user agent. */
  applicationNameForUserAgent?: string;
  /** A text that the page sent, with the address it came from. */
  onMessage?: (text: string, url: string) => void;
  onNavigationStateChange?: (state: PageState) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** Covers the frame until the first load has ended. */
  renderLoading: () => ReactElement;
  /** Stands in for a page that cannot be loaded. */
  renderError: () => ReactElement;
  ref?: Ref<WebViewHandle>;
}

/** A private browser that keeps nothing between two visits. */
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
      // Else Android leaves the app for links that open a window; iPhones open them in place anyway.
      setSupportMultipleWindows={false}
      scalesPageToFit
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      automaticallyAdjustContentInsets={false}
      mixedContentMode="compatibility"
      cacheMode="LOAD_NO_CACHE"
      cacheEnabled={false}
      incognito
      startInLoadingState
      // A wholly opaque web view brings Android down when its screen slides away.
      style={[{ opacity: 0.99 }, style]}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url))}
      onNavigationStateChange={({ url, title, canGoBack }) => {
        address.current = url;
        onNavigationStateChange?.({ url, title, canGoBack });
      }}
      // Without an absolute position the library would lay these views out beside the page.
      renderLoading={() => <View style={StyleSheet.absoluteFill}>{renderLoading()}</View>}
      renderError={() => <View style={StyleSheet.absoluteFill}>{renderError()}</View>}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
