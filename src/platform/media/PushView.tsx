import { requireNativeModule, requireNativeView } from 'expo';
import { Image, type ImageRef } from 'expo-image';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import { buildConfig } from '#/config/buildConfig';
import { useAppState } from '../lifecycle/appState';
import { reportError } from '../reportError';
import { configured } from '../vendors/configured';
import type { PictureSource } from '../views/Picture';
import { useOverrides } from '../views/useOverrides';
import { AudioPlayer } from './AudioPlayer';
import type { PushEvent, PushProperties } from './pusher';

export interface PushViewHandle {
  startPusher(): void;
  stopPusher(): void;
  switchCamera(): void;
  /** Releases the camera. */
  destroyView(): void;
  /** Sends a message inside the stream; empty ones are dropped. */
  sendMessageEx(message: string): void;
  /** Overrides props; each value is valid until the owner changes that prop. */
  setNativeProps(properties: Partial<PushProperties>): void;
}

export interface PushViewProps extends Partial<Record<PushEvent, () => void>> {
  /** Address to which the stream is sent. */
  source: string;
  properties: PushProperties;
  ref?: Ref<PushViewHandle>;
}

interface NativeView {
  /** Resolves with the SDK's code; 0 means that it connects. */
  start(address: string): Promise<number>;
  stop(): Promise<void>;
  /** Android only, where props that change in the background arrive when the app is in front again. */
  hide?(): Promise<void>;
  sendMessage(message: string): Promise<void>;
}

type PictureSetting = 'setFilter' | 'preview' | 'pause' | 'setZoom' | 'turnOnFlashLight';
type SoundSetting = 'setMute' | 'sourceBGM' | 'playBGM' | 'pauseBGM' | 'setBgmPitch';

/** The props of `modules/live-push`: it has its own for these settings, and takes the others as they are. */
interface NativeProps extends ViewProps, Omit<PushProperties, PictureSetting | SoundSetting> {
  ref: Ref<NativeView>;
  camera: { isFront: boolean; zoom: number; hasTorch: boolean } | null;
  music: { address: string; isPaused: boolean; pitch: number } | null;
  isStill: boolean;
  isSilent: boolean;
  colourFilter: number | null;
  onPushEvent: (event: { nativeEvent: { name: PushEvent; code: number } }) => void;
}

interface LicenceHolder {
  /** The SDK loads the licence's file; until then no push begins. */
  setLicence(address: string, key: string): void;
}

const LivePush = requireNativeView<NativeProps>('LivePush');

/** The SDK's warning that the network is too slow. */
const NETWORK_BUSY = 1101;
/** Time in ms before the app restarts a push that the SDK has given up. */
const RESTART_DELAY = 5000;

/** Shows the anchor's camera, and broadcasts it with Tencent's SDK; fills its parent view. */
export function PushView(props: PushViewProps) {
  // An advert can open the room in a build without the SDK, too.
  return configured.broadcasting ? <Broadcast {...props} /> : null;
}

function Broadcast({ source, properties: given, ref, ...on }: PushViewProps) {
  const [properties, setNativeProps] = useOverrides(given);
  const { setMute, sourceBGM, playBGM, pauseBGM, setBgmPitch, ...others } = properties;
  const { setFilter, preview, pause, setZoom, turnOnFlashLight, ...settings } = others;
  const colourFilter = useLoaded(setFilter);
  const view = useRef<NativeView>(null);
  const [isDestroyed, setDestroyed] = useState(false);
  const [isFront, setFront] = useState(true);
  // Nobody is seen or heard while another app or a call is in front.
  const isAway = useAppState() === 'background';
  useEffect(() => {
    if (isAway) view.current?.hide?.().catch(reportError);
  }, [isAway]);
  /** Number of the current attempt to push; 0 while nothing is to be sent. */
  const [attempt, setAttempt] = useState(0);
  const isPushing = attempt > 0;
  const restart = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** The SDK itself tries to restore a lost connection. Once it gives up, the push is restarted, unless it was stopped. */
  function handleDisconnect() {
    on.onTXViewPushDisconnect?.();
    clearTimeout(restart.current);
    restart.current = setTimeout(() => setAttempt((last) => (last > 0 ? last + 1 : 0)), RESTART_DELAY);
  }

  function tell(name: PushEvent, code: number) {
    if (code === NETWORK_BUSY) return on.onTXViewPushNetBusy?.();
    if (code) reportError(new Error(`The live push SDK reports ${code}`));
    if (name !== 'onTXViewPushDisconnect') on[name]?.();
    // The SDK also reports a disconnect after the app's own stop.
    else if (isPushing) handleDisconnect();
  }

  const start = useEffectEvent(() => view.current?.start(source));
  const stop = useEffectEvent(() => view.current?.stop().catch(reportError));
  const handleRefusal = useEffectEvent((code: number) => tell('onTXViewPushDisconnect', code));
  useEffect(() => {
    if (!attempt) return;
    let isWanted = true;
    start()
      ?.then((code) => {
        if (isWanted && code) handleRefusal(code);
      })
      .catch(reportError);
    return () => {
      isWanted = false;
      clearTimeout(restart.current);
    };
  }, [attempt]);
  // One effect for all attempts, as a restart must not stop a push that the SDK is connecting again.
  useEffect(() => {
    if (!isPushing) return;
    // Other sounds would be heard by the viewers, and on iPhones silence the microphone.
    AudioPlayer.setMicrophoneOn(true);
    return () => {
      AudioPlayer.setMicrophoneOn(false);
      void stop();
    };
  }, [isPushing]);

  const reportInit = useEffectEvent(() => on.onTXViewPushInit?.());
  useEffect(() => {
    const { LIVE_LICENCE_URL, LIVE_LICENCE_KEY } = buildConfig;
    requireNativeModule<LicenceHolder>('LivePush').setLicence(LIVE_LICENCE_URL, LIVE_LICENCE_KEY);
    reportInit();
  }, []);

  useImperativeHandle(ref, () => ({
    startPusher: () => setAttempt(1),
    stopPusher: () => setAttempt(0),
    switchCamera: () => setFront((wasFront) => !wasFront),
    destroyView() {
      setAttempt(0);
      setDestroyed(true);
    },
    sendMessageEx(message) {
      if (message) view.current?.sendMessage(message).catch(reportError);
    },
    setNativeProps,
  }));

  if (isDestroyed) return null;
  return (
    <LivePush
      {...settings}
      ref={view}
      style={[StyleSheet.absoluteFill, preview === false && { opacity: 0 }]}
      camera={isAway ? null : { isFront, zoom: setZoom ?? 1, hasTorch: turnOnFlashLight && !isFront }}
      music={playBGM && sourceBGM ? { address: sourceBGM, isPaused: !!pauseBGM, pitch: setBgmPitch ?? 0 } : null}
      isStill={!!pause}
      isSilent={!!pause || !!setMute || isAway}
      colourFilter={colourFilter && getNativeId(colourFilter)}
      onPushEvent={({ nativeEvent: { name, code } }) => tell(name, code)}
    />
  );
}

/** Pictures are passed by ID: React Native compares props by content, and would take two of the same size for one. */
const getNativeId = (picture: ImageRef) =>
  (picture as unknown as { __expo_shared_object_id__: number }).__expo_shared_object_id__;

/** Loads the picture of a colour filter; the former filter stays active until then. */
function useLoaded(picture: PictureSource | null) {
  const [loaded, setLoaded] = useState<ImageRef | null>(null);
  useEffect(() => {
    let isWanted = true;
    const loading = picture ? Image.loadAsync(picture) : Promise.resolve(null);
    loading.then((image) => isWanted && setLoaded(image)).catch(reportError);
    return () => void (isWanted = false);
  }, [picture]);
  return loaded;
}
