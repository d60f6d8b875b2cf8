import { CommonActions, StackActions } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { useStackNavigation } from '#/navigation';
import { originOf } from '#/platform/connections/originOf';
import { toHttps } from '#/platform/connections/toHttps';
import { device } from '#/platform/device/device';
import type { PageState, WebViewHandle } from '#/platform/views/WebView';
import { saveImageToAlbum } from '#/utils/files/saveImageToAlbum';
import { LoadProgress } from './LoadProgress';
import { isRootPage, readPageMessage, readRoute } from './pageMessage';
import { WebView, type WebViewProps } from './WebView';

export interface WebViewCoreHandle {
  /** Goes back inside the page, or closes the screen on the first page. */
  goBack(): void;
  reload(): void;
  /** Sends a message to the page: a text unchanged, a record as JSON. */
  postMessage(message: object | string): void;
  postToken(payload: unknown): void;
  payCallBack(payload: unknown): void;
  clearStorage(payload: unknown): void;
  postBase64(payload: unknown): void;
}

type Listener = (payload: unknown) => void;

interface WebViewCoreProps extends Omit<WebViewProps, 'source' | 'onMessage' | 'ref'> {
  source?: { uri: string };
  onMessage?: Listener;
  onShare?: Listener;
  onPageReady?: Listener;
  onCid?: Listener;
  onPay?: Listener;
  onPaySuccess?: Listener;
  needLoading?: boolean;
  ref?: Ref<WebViewCoreHandle>;
}

/** Only the company's own pages may exchange messages with the app. */
const trustedOrigins = [buildConfig.XM_PREFIX, buildConfig.H5_PREFIX_TT].map(originOf);

/** A script that reports changes of the address that happen without loading a page. */
const watchHistory = `(() => {
  const tell = () =>
    window.ReactNativeWebView.postMessage(JSON.stringify({ command: 'changeUrl', payload: location.href }));
  for (const name of ['pushState', 'replaceState']) {
    const change = history[name];
    history[name] = (...args) => {
      change.apply(history, args);
      tell();
    };
  }
  addEventListener('popstate', tell);
})();`;

/** A web page of the company that can open screens, start payments and share through the app. */
export function WebViewCore({
  source,
  onMessage,
  onShare,
  onPageReady,
  onCid,
  onPay,
  onPaySuccess,
  onNavigationStateChange,
  needLoading = true,
  ref,
  ...rest
}: WebViewCoreProps) {
  const navigation = useStackNavigation();
  const view = useRef<WebViewHandle>(null);
  const page = useRef<PageState>({ url: '', title: '', canGoBack: false });
  /** Address that the page has reported as its root; going back from there closes the screen. */
  const rootUrl = useRef<string>(undefined);
  const [isLoading, setIsLoading] = useState(true);
  const hasShownPage = useRef(false);

  const updatePage = (state: PageState) => {
    page.current = state;
    onNavigationStateChange?.(state);
  };
  const postMessage = (message: object | string) =>
    view.current?.postMessage(typeof message === 'string' ? message : JSON.stringify(message), trustedOrigins);
  const send = (command: string) => (payload: unknown) => postMessage({ command, payload });

  useImperativeHandle(ref, () => ({
    goBack() {
      const { canGoBack, url } = page.current;
      if (canGoBack && url !== rootUrl.current) view.current?.goBack();
      else navigation.goBack();
    },
    reload: () => view.current?.reload(),
    postMessage,
    postToken: send('postToken'),
    payCallBack: send('payCallBack'),
    clearStorage: send('clearStorage'),
    postBase64: send('postBase64'),
  }));

  if (!source) return null;
  const { uri: firstUrl } = source;

  function runPageCommand(text: string, from: string) {
    const message = trustedOrigins.includes(originOf(from)) && readPageMessage(text);
    if (!message) return;
    const { command, payload } = message;
    const { url, data } = payload as { url?: unknown; data?: unknown };
    const { name, params } = readRoute(url);
    const commands: Partial<Record<string, () => void>> = {
      navigateTo: () => navigation.dispatch(StackActions.push(name, params)),
      redirectTo: () => navigation.dispatch(StackActions.replace(name, params)),
      switchTab: () => navigation.dispatch(CommonActions.navigate(name, params)),
      navigateBack: navigation.goBack,
      postMessage: () => onMessage?.(data),
      setShare: () => onShare?.(payload),
      setTitle: () => updatePage({ ...page.current, title: String(data ?? '') }),
      changeUrl: () => (rootUrl.current = isRootPage(String(payload), firstUrl) ? String(payload) : undefined),
      saveImage: () => saveImage((data as { uri?: unknown } | undefined)?.uri),
      onPageReady: () => onPageReady?.(payload),
      onCid: () => onCid?.(payload),
      onPay: () => onPay?.(payload),
      onPaySuccess: () => onPaySuccess?.(payload),
    };
    // The page may send any word, such as "toString".
    if (Object.hasOwn(commands, command)) commands[command]?.();
  }

  /**
   * Links to other sites open in the ordinary browser, which gives pages no access to the app. It takes this screen's
   * place when the first page is only a redirect, as this view would stay empty.
   */
  function mayOpen(uri: string) {
    // The web view upgrades links to https only after this question.
    const siteOf = (address: string) => originOf(toHttps(address));
    const ownSites = [firstUrl, ...trustedOrigins].map(siteOf);
    if (ownSites.includes(siteOf(uri))) return true;
    // `replace` closes the screen in front, which may be another one by now.
    const isRedirect = !hasShownPage.current && navigation.isFocused();
    const open = isRedirect ? StackActions.replace : StackActions.push;
    navigation.dispatch(open('webview', { source: { uri } }));
    return false;
  }

  function noteShown() {
    hasShownPage.current = true;
  }

  return (
    // A touch shows that the first page is visible, even if its pictures are still loading.
    <View style={styles.frame} onTouchStart={noteShown}>
      {needLoading && <LoadProgress isLoading={isLoading} />}
      <WebView
        ref={view}
        source={source}
        injectedJavaScript={watchHistory}
        applicationNameForUserAgent={`ReactNative/${device.appVersion}`}
        onMessage={runPageCommand}
        mayOpen={mayOpen}
        onNavigationStateChange={updatePage}
        onLoadStart={() => setIsLoading(true)}
        onLoadEnd={() => {
          noteShown();
          setIsLoading(false);
        }}
        {...rest}
      />
    </View>
  );
}

async function saveImage(uri: unknown) {
  try {
    // Pages may save their own pictures, but must not access local files of the app.
    if (typeof uri !== 'string' || uri.startsWith('file')) throw new Error('refused');
    await saveImageToAlbum(uri);
    Toast.showSuccess('保存成功');
  } catch {
    Toast.showError('保存失敗');
  }
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
