import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  WebView as PlatformWebView,
  type WebViewNavigation,
  type WebViewProps as LibraryProps,
} from 'react-native-webview';
import { isWebAddress } from '../connections/addressChecks';
import { openAddress } from '../connections/links';
import { originOf } from '../connections/originOf';
import { toHttps } from '../connections/toHttps';
import { reportError } from '../reportError';
import { KeyboardAvoidingView } from './keyboardViews';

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
export type WebViewProps = OwnProps & Omit<LibraryProps, keyof OwnProps>;

interface OwnProps {
  source: { uri: string };
  style?: StyleProp<ViewStyle>;
  /** Script that runs in the page after each load. */
  injectedJavaScript?: string;
  /** Called with a text that the page has sent, and the page's address, of which browsers give only the origin. */
  onMessage?: (text: string, url: string) => void;
  onNavigationStateChange?: (state: PageState) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  /** Whether the page may go on to another address. Browsers do not ask. */
  mayOpen?: (address: string) => boolean;
  /** Shown instead of the page until the first load has ended. */
  renderLoading: () => ReactElement;
  /** Shown instead of a page that cannot be loaded. */
  renderError: () => ReactElement;
  ref?: Ref<WebViewHandle>;
}

/** Number of upgrades to https after which an address that keeps redirecting to http is loaded by http. */
const MOST_UPGRADES = 5;
/** Maximum time in ms between an upgrade and such a redirect. */
const REDIRECT_TIME = 5000;

/** Schemes that pages use for their own frames. */
const FRAME_SCHEME = /^(about|blob|data):/i;

/** The object on which pages listen for messages: the one to which the library's own `postMessage` sends them. */
const MESSAGE_TARGET = Platform.OS === 'android' ? 'document' : 'window';

const openOutside = (address: string) => void openAddress(address).catch(reportError);

/** Reads Android's `intent:` link: the address that its app takes, and a page for phones without that app. */
function readIntent(link: string) {
  // For example, `intent://pay?id=7#Intent;scheme=mybank;end` opens `mybank://pay?id=7`.
  const [address = '', settings = ''] = link.split('#Intent;');
  const entries = new URLSearchParams(settings.replaceAll(';', '&'));
  const scheme = entries.get('scheme');
  return { app: scheme ? address.replace('intent', scheme) : '', page: entries.get('S.browser_fallback_url') ?? '' };
}

/** A web view in private mode: it keeps no data between visits. */
export function WebView({
  source,
  style,
  onMessage,
  onNavigationStateChange,
  onLoadStart,
  mayOpen = () => true,
  renderLoading,
  renderError,
  ref,
  ...rest
}: WebViewProps) {
  const view = useRef<PlatformWebView>(null);
  /** The last address that was upgraded to https, and how often. */
  const upgraded = useRef({ url: '', time: 0, count: 0 });
  /** The page's address at the last `onLoadStart`. */
  const startedUrl = useRef('');
  const uri = toHttps(source.uri.trim());
  // The library needs a value at the end of a script.
  const run = (code: string) => view.current?.injectJavaScript(`${code}; true`);
  const load = (address: string) => run(`location.assign(${JSON.stringify(toHttps(address))})`);

  /** Opens another app, such as a bank's, or the page that a link offers in its place. */
  async function openApp(link: string) {
    const { app, page } = link.startsWith('intent:') ? readIntent(link) : { app: link, page: '' };
    // An intent's scheme may also be https.
    if (isWebAddress(app)) return load(app);
    try {
      await openAddress(app);
    } catch (error) {
      reportError(error);
      if (isWebAddress(page)) load(page);
    }
  }

  /** Counts the upgrades to https. Returns false when the page's site has kept redirecting back to http. */
  function mayUpgrade(url: string) {
    const last = upgraded.current;
    const isAgain = last.url === url && Date.now() - last.time < REDIRECT_TIME;
    upgraded.current = { url, time: Date.now(), count: isAgain ? last.count + 1 : 1 };
    return upgraded.current.count <= MOST_UPGRADES;
  }

  /** Decides whether the web view itself loads an address. Frames, such as adverts, may not open other apps. */
  function decideLoad({ url, isTopFrame }: { url: string; isTopFrame: boolean }) {
    if (FRAME_SCHEME.test(url)) return true;
    if (!isTopFrame) return isWebAddress(url);
    if (!isWebAddress(url)) {
      void openApp(url);
      return false;
    }
    if (!mayOpen(url)) return false;
    if (toHttps(url) === url || !mayUpgrade(url)) return true;
    load(url);
    return false;
  }

  /**
   * Notes the address of an `onLoadStart`, and returns whether a page really loads. Android also sends the event when a
   * script changes the address, iPhones when only the part after the `#` changes.
   */
  function beginsLoad({ url, loading, navigationType }: WebViewNavigation) {
    const isSamePage = startedUrl.current.split('#')[0] === url.split('#')[0];
    startedUrl.current = url;
    if (Platform.OS === 'android') return loading;
    const isJump = isSamePage && url.includes('#') && ['click', 'other'].includes(navigationType);
    return !isJump;
  }

  useImperativeHandle(ref, () => ({
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    postMessage(text, origins = [originOf(uri)]) {
      const message = `new MessageEvent('message', { data: ${JSON.stringify(text)} })`;
      // The origin is checked inside the page, as the web view may have navigated since its last event. Plain
      // comparisons call no method, which a hostile page could replace.
      const isWanted = origins.map((origin) => `location.origin === ${JSON.stringify(origin)}`).join(' || ');
      run(`(${isWanted}) && ${MESSAGE_TARGET}.dispatchEvent(${message})`);
    },
  }));
  if (!isWebAddress(uri)) return <View style={[styles.frame, style]}>{renderError()}</View>;
  const page = (
    <PlatformWebView
      ref={view}
      source={{ uri }}
      domStorageEnabled
      // Without this, Android opens links with `target="_blank"` outside of the app; iPhones always open them in place.
      setSupportMultipleWindows={false}
      // The library's own rule would block frames, and all apps that are not declared in the app's manifest.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={decideLoad}
      // Denies pages the camera and the microphone on iPhones; on Android a patch does so.
      mediaCapturePermissionGrantType="deny"
      // iPhones download nothing in a web view, but Safari does. Android has a download service.
      onFileDownload={({ nativeEvent }) => openOutside(nativeEvent.downloadUrl)}
      downloadingMessage="開始下載"
      lackPermissionToDownloadMessage="獲取讀寫權限失敗"
      // Lets a page play its videos in place, as Safari does.
      allowsInlineMediaPlayback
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
      onLoadStart={({ nativeEvent }) => beginsLoad(nativeEvent) && onLoadStart?.()}
      onNavigationStateChange={({ url, title, canGoBack }) => onNavigationStateChange?.({ url, title, canGoBack })}
      // Positioned absolutely, or the library would place these views beside the page.
      renderLoading={() => <View style={StyleSheet.absoluteFill}>{renderLoading()}</View>}
      renderError={() => <View style={StyleSheet.absoluteFill}>{renderError()}</View>}
      {...rest}
    />
  );
  if (Platform.OS !== 'android') return page;
  return (
    // Older web views, and all on Android 10, do not notice the keyboard, which would cover the field that is typed into.
    <KeyboardAvoidingView automaticOffset behavior="padding" style={styles.frame}>
      {page}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
