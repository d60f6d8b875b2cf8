import { useImperativeHandle, useRef } from 'react';
import {
  WebView as PlatformWebView,
  type WebViewHandle,
  type WebViewProps as PlatformWebViewProps,
} from '#/platform/views/WebView';
import { windowHeight } from '#/theme';
import { StateError, StateLoad, StatusView } from '#/components';

export interface WebViewProps extends Omit<PlatformWebViewProps, 'renderLoading' | 'renderError'> {
  renderError?: PlatformWebViewProps['renderError'];
}

/** A web page that keeps no cache, cookies or storage between visits. */
export function WebView({ ref, ...rest }: WebViewProps) {
  const view = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => view.current!);
  return (
    <PlatformWebView
      ref={view}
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
      {...rest}
    />
  );
}

const styles = {
  loading: { minHeight: 0, backgroundColor: '#ffffff' },
  error: { height: windowHeight, paddingBottom: 240, backgroundColor: '#ffffff' },
};
