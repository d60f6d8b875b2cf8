import { useImperativeHandle, useRef, useState } from 'react';
import { StateError, StateLoad, StatusView } from '#/components';
import {
  WebView as PlatformWebView,
  type WebViewHandle,
  type WebViewProps as PlatformWebViewProps,
} from '#/platform/views/WebView';
import { windowHeight } from '#/theme';
import { isPayPage } from './payPage';

export interface WebViewProps extends Omit<PlatformWebViewProps, 'renderLoading' | 'renderError'> {
  renderError?: PlatformWebViewProps['renderError'];
  /**
   * Allows payment pages, for purchases started by the app itself. Other links could make the user pay somebody else's
   * bill.
   */
  canPay?: boolean;
}

/** A web view with loading and error views. It restores a page whose process has ended, and refuses payment pages. */
export function WebView({ ref, canPay = false, onNavigationStateChange, ...rest }: WebViewProps) {
  const view = useRef<WebViewHandle>(null);
  const [visit, setVisit] = useState(0);
  // Without dependencies, as `visit` and a refused page replace the view.
  useImperativeHandle(ref, () => view.current!);
  // A refusal is final, even if `source` changes: no web view is left to report another page.
  const [pageUrl, setPageUrl] = useState(rest.source.uri);
  const isRefused = (uri: string) => !canPay && isPayPage(uri);
  if (isRefused(pageUrl)) return <StatusView status={StateError} tips="請從訂單或購買頁面付款" />;
  return (
    <PlatformWebView
      key={visit}
      ref={view}
      // When memory is short, the system ends the page's process in the background and leaves a white view. On iOS the
      // page can be reloaded; on Android the view has to be replaced.
      onContentProcessDidTerminate={() => view.current?.reload()}
      onRenderProcessGone={() => setVisit(visit + 1)}
      renderLoading={() => <StatusView status={StateLoad} style={styles.loading} />}
      renderError={() => (
        <StatusView
          status={StateError}
          tips="網頁加載出錯啦~"
          button="立即刷新"
          onPress={() => view.current?.reload()}
          style={styles.error}
        />
      )}
      onNavigationStateChange={(page) => {
        setPageUrl(page.url);
        // An error message replaces the web view of a refused page, so there is no history to go back in.
        onNavigationStateChange?.({ ...page, canGoBack: page.canGoBack && !isRefused(page.url) });
      }}
      {...rest}
    />
  );
}

const styles = {
  loading: { minHeight: 0, backgroundColor: '#ffffff' },
  error: { height: windowHeight, paddingBottom: 240, backgroundColor: '#ffffff' },
};
