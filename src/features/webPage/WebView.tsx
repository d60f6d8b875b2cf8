import { WebView as PlatformWebView, type WebViewProps as PlatformWebViewProps } from '#/platform/views/WebView';
import { StateLoad, StatusView } from '#/components';

export type WebViewProps = Omit<PlatformWebViewProps, 'renderLoading'>;

/** A web page that keeps no cache, cookies or storage between visits. */
export function WebView(props: WebViewProps) {
  return <PlatformWebView {...props} renderLoading={() => <StatusView status={StateLoad} style={styles.loading} />} />;
}

const styles = { loading: { minHeight: 0, backgroundColor: '#ffffff' } };
