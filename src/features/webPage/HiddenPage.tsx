import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { originOf } from '#/platform/connections/originOf';
import { device } from '#/platform/device/device';
import type { WebViewHandle } from '#/platform/views/WebView';
import { parseObj } from '#/utils/text/json';
import { WebView } from './WebView';

/** A page that has loaded needs a moment before it listens. */
const LISTENS_AFTER = 1000;

/** One that could not be loaded gets another chance. */
const REOPENS_AFTER = 10_000;

export type PagePost = (command: string, payload: object) => void;

interface HiddenPageProps {
  uri: string;
  /** Called with the function to post to the page once it is ready, and without one when that page has closed. */
  onConnect: (post?: PagePost) => void;
  /** Messages of this page; those of other origins are ignored. */
  onMessage: (command: unknown, payload: unknown) => void;
}

/** A page of the company that works unseen. When it fails or its process ends, it is opened again. */
export function HiddenPage({ uri, onConnect, onMessage }: HiddenPageProps) {
  const view = useRef<WebViewHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [visit, setVisit] = useState(0);

  const connect = useEffectEvent((post?: PagePost) => onConnect(post));
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      connect();
    },
    [visit],
  );

  const reopen = () => setVisit(visit + 1);
  function greet() {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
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
        // On Android a private page deletes the cookies of all others, such as one where somebody is paying.
        incognito={false}
        source={{ uri }}
        applicationNameForUserAgent={`ReactNative/${device.appVersion}`}
        onLoadEnd={greet}
        onMessage={receive}
        onContentProcessDidTerminate={reopen}
        onRenderProcessGone={reopen}
        onHttpError={() => setTimeout(reopen, REOPENS_AFTER)}
        renderError={() => <Failure onOver={reopen} />}
      />
    </View>
  );
}

function Failure({ onOver }: { onOver: () => void }) {
  const end = useEffectEvent(onOver);
  useEffect(() => {
    const timer = setTimeout(() => end(), REOPENS_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return null;
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' } });
