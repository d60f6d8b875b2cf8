import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { originOf } from '#/platform/connections/originOf';
import { device } from '#/platform/device/device';
import type { WebViewHandle } from '#/platform/views/WebView';
import { useDelayed } from '#/utils/hooks/hooks';
import { parseObj } from '#/utils/text/json';
import { WebView } from './WebView';

/** Milliseconds after loading until the page accepts messages. */
const LISTENS_AFTER = 5000;

/** Milliseconds after which a page that could not be loaded is opened again. */
const REOPENS_AFTER = 10_000;

export type PagePost = (command: string, payload: object) => void;

interface HiddenPageProps {
  uri: string;
  /** Called with a function that posts to the page when it is ready, and without one when it has closed or reloads. */
  onConnect: (post?: PagePost) => void;
  /** Called with messages of this page; those from other origins are ignored. */
  onMessage: (command: unknown, payload: unknown) => void;
}

/**
 * A hidden web page of the company that works in the background. It is reopened when it fails to load or its process
 * ends.
 */
export function HiddenPage({ uri, onConnect, onMessage }: HiddenPageProps) {
  const view = useRef<WebViewHandle>(null);
  /** Stays set after it has run, so that each load connects once: Android also reports its end for a new address. */
  const connectTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [visit, setVisit] = useState(0);

  /** Ends the connection when the page closes or reloads, as it then loses everything that it has received. */
  function disconnect() {
    clearTimeout(connectTimer.current);
    connectTimer.current = undefined;
    onConnect();
  }
  const endVisit = useEffectEvent(disconnect);
  useEffect(() => () => endVisit(), [visit]);

  // Reopens the page once, even if a failure is reported several times.
  const reopen = () => setVisit(visit + 1);
  function connect() {
    connectTimer.current ??= setTimeout(() => {
      onConnect((command, payload) => view.current?.postMessage(JSON.stringify({ command, payload })));
    }, LISTENS_AFTER);
  }
  function receive(text: string, from: string) {
    if (originOf(from) !== originOf(uri)) return;
    const { command, payload } = parseObj(text);
    onMessage(command, payload);
  }

  return (
    <View aria-hidden pointerEvents="none" style={styles.hidden}>
      <WebView
        key={visit}
        ref={view}
        // On Android, an incognito web view deletes the cookies of all others, for example of an open payment page.
        incognito={device.os === 'ios'}
        source={{ uri }}
        applicationNameForUserAgent={`ReactNative/${device.appVersion}`}
        onLoadStart={disconnect}
        onLoadEnd={connect}
        onMessage={receive}
        onContentProcessDidTerminate={reopen}
        onRenderProcessGone={reopen}
        // The web view shows a server's error page like any other, without calling `renderError`.
        onHttpError={() => setTimeout(reopen, REOPENS_AFTER)}
        renderError={() => <ReopenLater reopen={reopen} />}
      />
    </View>
  );
}

function ReopenLater({ reopen }: { reopen: () => void }) {
  useDelayed(true, REOPENS_AFTER, reopen);
  return null;
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' } });
