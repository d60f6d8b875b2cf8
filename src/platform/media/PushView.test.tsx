import { readFileSync } from 'node:fs';
import { act, createRef, type Ref, useEffect, useImperativeHandle } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { createRoot } from 'test-renderer';
import { phone } from '../../../phones/audio';
import { AudioPlayer } from './AudioPlayer';
import type { PushEvent, PushProperties } from './pusher';
import type * as real from './PushView';

type Props = Record<string, unknown> & { ref: Ref<object>; onPushEvent: (event: object) => void };

/** A fake of the SDK with the interface of `modules/live-push`. */
const mockSdk = {
  props: {} as Partial<Props>,
  /** The code with which the next push is refused. */
  refusal: 0,
  pushes: [] as string[],
  isPushing: false,
  isHidden: false,
};

function MockNativeView({ ref, ...props }: Props) {
  useEffect(() => void (mockSdk.props = props));
  useImperativeHandle(ref, () => ({
    async start(address: string) {
      if (mockSdk.isPushing) return 0;
      if (mockSdk.refusal) return mockSdk.refusal;
      mockSdk.pushes.push(address);
      mockSdk.isPushing = true;
      return 0;
    },
    async hide() {
      mockSdk.isHidden = true;
    },
    async stop() {
      mockSdk.isPushing = false;
      setTimeout(() => tell('onTXViewPushDisconnect'));
    },
  }));
  return null;
}
const tell = (name: PushEvent, code = 0) => mockSdk.props.onPushEvent?.({ nativeEvent: { name, code } });
function loseConnection() {
  mockSdk.isPushing = false;
  tell('onTXViewPushDisconnect');
}

jest.mock('expo', () => ({
  requireNativeView: () => MockNativeView,
  requireNativeModule: () => ({ setLicence() {} }),
}));
jest.mock('expo-image', () => ({
  Image: { loadAsync: async (picture: number) => ({ width: 32, __expo_shared_object_id__: picture }) },
}));

// The extension is needed, or Jest would load the sandbox's version.
const { PushView } = jest.requireActual<typeof real>('./PushView.tsx');

const given: PushProperties = {
  setFilter: null,
  setSpecialRatio: 0.5,
  setWhitenessLevel: 4,
  setRuddyLevel: 4,
  setBeautyStyle: 0,
  setBeautyLevel: 4,
  setMirror: false,
  turnOnFlashLight: true,
  setVideoQuality: 0,
  setReverb: 0,
  setVoiceChangerType: 0,
};

async function show(changed: Partial<PushProperties> = {}) {
  const handle = createRef<real.PushViewHandle>();
  const root = createRoot();
  const onLost = jest.fn();
  const properties = { ...given, ...changed };
  await act(async () =>
    root.render(<PushView ref={handle} source="rtmp://live" properties={properties} onTXViewPushDisconnect={onLost} />),
  );
  return { view: handle.current!, onLost, close: () => act(() => root.unmount()) };
}

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(mockSdk, { refusal: 0, pushes: [], isPushing: false, isHidden: false });
});

test('the native views of both systems take the same settings', async () => {
  const all = { setRenderRotation: 1, setMicVolume: 90, setBGMVolume: 50 } as const;
  await show({ ...all, setFilter: 7 });
  const { style, onPushEvent, ...settings } = mockSdk.props;
  expect(settings).toMatchObject({ ...all, colourFilter: 7, setSpecialRatio: 0.5 });
  for (const file of ['android/src/main/java/com/kestrovia/livepush/LivePushModule.kt', 'ios/LivePushModule.swift']) {
    const source = readFileSync(`modules/live-push/${file}`, 'utf8');
    const taken = [...source.matchAll(/Prop\("(\w+)"\)/g)].map(([, name]) => name);
    expect(taken.sort()).toEqual(Object.keys(settings).sort());
  }
});

test('only the camera at the back has a light, and music with an address plays while `playBGM` is set', async () => {
  const { view } = await show({ sourceBGM: 'song.mp3', playBGM: true });
  const music = { address: 'song.mp3', isPaused: false, pitch: 0 };
  expect(mockSdk.props).toMatchObject({ camera: { isFront: true, hasTorch: false, zoom: 1 }, music });
  act(() => view.switchCamera());
  act(() => view.setNativeProps({ playBGM: false }));
  expect(mockSdk.props).toMatchObject({ camera: { isFront: false, hasTorch: true }, music: null });
});

test('nobody is seen or heard while the app is in the background', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await show();
  const become = (state: AppStateStatus) =>
    act(() => {
      AppState.currentState = state;
      listen.mock.calls.forEach(([, listener]) => listener(state));
    });
  become('background');
  // Android's view gets the props only when the app is back.
  expect(mockSdk.isHidden).toBe(true);
  expect(mockSdk.props).toMatchObject({ camera: null, isSilent: true });
  become('active');
  expect(mockSdk.props).toMatchObject({ camera: { isFront: true }, isSilent: false });
});

/** Longer than the app waits before it starts a push again. */
const wait = () => act(() => jest.advanceTimersByTimeAsync(10_000));

test('a push that the SDK refuses starts again', async () => {
  const { view, onLost, close } = await show();
  // The SDK's code for a licence that has not been loaded yet.
  mockSdk.refusal = -5;
  await act(async () => view.startPusher());
  expect(mockSdk.pushes).toEqual([]);
  expect(onLost).toHaveBeenCalledTimes(1);
  mockSdk.refusal = 0;
  await wait();
  expect(mockSdk.pushes).toEqual(['rtmp://live']);
  close();
});

test('an interrupted push starts again, unless the anchor has stopped it', async () => {
  const { view, onLost } = await show();
  await act(async () => view.startPusher());
  act(loseConnection);
  await wait();
  expect(mockSdk.pushes).toHaveLength(2);
  expect(onLost).toHaveBeenCalledTimes(1);

  act(loseConnection);
  await act(async () => {
    view.stopPusher();
    // On a slow phone the timer may fire before React has rendered the stop.
    await jest.advanceTimersByTimeAsync(10_000);
  });
  await wait();
  expect(mockSdk.isPushing).toBe(false);
  expect(mockSdk.pushes).toHaveLength(2);
  expect(onLost).toHaveBeenCalledTimes(2);
});

test('the app plays no sounds during a live', async () => {
  const { view, close } = await show();
  await act(async () => view.startPusher());
  AudioPlayer.play('tip.m4a');
  await act(async () => {});
  expect(phone.heard).toEqual([]);
  close();
  AudioPlayer.play('tip.m4a');
  await act(async () => {});
  expect(phone.heard).toEqual(['tip.m4a']);
});
