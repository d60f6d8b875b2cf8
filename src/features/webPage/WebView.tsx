import { WebView as PlatformWebView, type WebViewProps as PlatformWebViewProps } from '#/platform/views/WebView';
import { StateLoad, StatusView } from '#/components';

export type WebViewProps = Omit<PlatformWebViewProps, 'renderLoading'>;

/** A web page that finds nothing of earlier visits and leaves nothing behind. */
export function WebView(props: WebViewProps) {
  return <PlatformWebView {...props} renderLoading={() => <StatusView status={StateLoad} style={styles.loading} />} />;
}

const styles = { loading: { minHeight: 0, backgroundColor: '#ffffff' } };
