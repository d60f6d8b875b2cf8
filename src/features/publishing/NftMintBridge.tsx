import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildConfig } from '#/config/buildConfig';
import { WebView } from '#/features/webPage';
import { originOf } from '#/platform/connections/originOf';
import { device } from '#/platform/device/device';
import { type AppEvents, emitEvent, onEvent } from '#/platform/lifecycle/events';
import type { WebViewHandle } from '#/platform/views/WebView';
import { parseObj } from '#/utils/text/json';

type MintRequest = AppEvents['NFT_CREATE_EVENT'];

const PAGE = `${buildConfig.H5_PREFIX_TT}/rnnft2`;
/** A page that has loaded needs a moment before it listens. */
const LISTENS_AFTER = 1000;

/** The hidden page of the company that makes NFTs, open from the first request on. Screens ask it through `mintNft`. */
export function NftMintBridge() {
  const view = useRef<WebViewHandle>(null);
  const [unanswered] = useState(() => new Map<number, MintRequest>());
  const [visit, setVisit] = useState(0);
  const [isLoaded, setLoaded] = useState(false);
  const [isWanted, setWanted] = useState(false);

  function postNftData({ id, type, data }: MintRequest) {
    view.current?.postMessage(JSON.stringify({ command: 'postNftData', payload: { id, type, data } }));
  }
  const request = useEffectEvent((next: MintRequest) => {
    unanswered.set(next.id, next);
    setWanted(true);
    if (isLoaded) postNftData(next);
  });
  useEffect(() => onEvent('NFT_CREATE_EVENT', (next) => request(next)), []);

  function greetPage() {
    setLoaded(true);
    unanswered.forEach(postNftData);
  }
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function replacePage() {
    clearTimeout(timer.current);
    setLoaded(false);
    setVisit(visit + 1);
  }

  function handleOnNft(text: string, from: string) {
    const { command, payload } = parseObj(text);
    if (command !== 'onNft' || !payload || originOf(from) !== originOf(PAGE)) return;
    const answer = payload as AppEvents['NFT_RESULT_EVENT'];
    unanswered.delete(answer.id);
    emitEvent('NFT_RESULT_EVENT', answer);
  }

  if (!isWanted) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.hidden}>
      <WebView
        key={visit}
        ref={view}
        source={{ uri: PAGE }}
        applicationNameForUserAgent={`ReactNative/${device.appVersion}`}
        onLoadEnd={() => (timer.current = setTimeout(greetPage, LISTENS_AFTER))}
        onMessage={handleOnNft}
        onContentProcessDidTerminate={replacePage}
      />
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' } });
