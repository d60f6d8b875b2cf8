import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWebAddress } from '../connections/addressChecks';
import { originOf } from '../connections/originOf';
import type { WebViewProps } from './WebView';

/** Gives pages the same `postMessage` function as on phones. */
const CHANNEL = 'window.ReactNativeWebView ??= { postMessage: (text) => parent.postMessage(text, location.origin) };';

/** A web page in an iframe. Browsers let the app read pages of its own origin only; others can just send messages. */
export function WebView(props: WebViewProps) {
  const { source, style, injectedJavaScript = '', renderLoading, renderError, ref } = props;
  const { onMessage, onLoadStart, onLoadEnd, onNavigationStateChange } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const address = fullAddress(source.uri);
  const canOpen = isWebAddress(address);
  const [status, setStatus] = useState<'loading' | 'shown' | 'failed'>(canOpen ? 'loading' : 'failed');

  useImperativeHandle(ref, () => ({
    reload() {
      if (!frame.current) return;
      const page = pageIn(frame.current);
      if (page) return page.location.reload();
      setStatus('loading');
      frame.current.src = address;
    },
    goBack: () => pageIn(frame.current)?.history.back(),
    postMessage: (text, origins = [originOf(address)]) =>
      // With the same origin twice, as in the sandbox, the page would get the message twice.
      new Set(origins).forEach((origin) => frame.current?.contentWindow?.postMessage(text, origin)),
  }));

  const receive = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    if (sender === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data, origin);
  });
  const begin = useEffectEvent(() => onLoadStart?.());
  const report = useEffectEvent((page: Window) =>
    onNavigationStateChange?.({
      url: page.location.href,
      title: page.document.title,
      // Some browsers before 2026 have no `navigation`, which also reports navigation without a page load.
      canGoBack: page.navigation?.canGoBack ?? false,
    }),
  );
  const finish = useEffectEvent(() => {
    const page = pageIn(frame.current);
    if (page) {
      run(page, CHANNEL + injectedJavaScript);
      report(page);
      page.navigation?.addEventListener('navigatesuccess', () => report(page));
      page.addEventListener('pagehide', () => begin());
    }
    // What cannot be read at an address of the app's own origin is taken for the browser's error page.
    setStatus(page || originOf(address) !== window.location.origin ? 'shown' : 'failed');
    onLoadEnd?.();
  });
  // A layout effect, so that the listener is registered before the page can load.
  useLayoutEffect(() => {
    begin();
    const node = frame.current;
    node?.addEventListener('load', finish);
    window.addEventListener('message', receive);
    return () => {
      node?.removeEventListener('load', finish);
      window.removeEventListener('message', receive);
    };
  }, []);

  return (
    <View style={[styles.frame, style]}>
      {canOpen && (
        <iframe
          ref={frame}
          title="網頁"
          src={address}
          // Without `allow-top-navigation`, a page cannot replace the app.
          sandbox="allow-scripts allow-same-origin allow-forms allow-modals allow-popups allow-downloads"
          style={{ flex: 1, border: 0 }}
        />
      )}
      {status === 'loading' && <View style={StyleSheet.absoluteFill}>{renderLoading()}</View>}
      {status === 'failed' && <View style={StyleSheet.absoluteFill}>{renderError()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });

/** Completes the address of one of the app's own pages, which may be relative. */
const fullAddress = (uri: string) =>
  URL.canParse(uri, window.location.href) ? new URL(uri, window.location.href).href : '';

/** The page's window, if the page belongs to the app's own origin. */
const pageIn = (frame: HTMLIFrameElement | null) => frame?.contentDocument?.defaultView;

function run(page: Window, code: string) {
  const script = page.document.createElement('script');
  script.text = code;
  page.document.documentElement.append(script);
  script.remove();
}
