import { act, type ReactElement } from 'react';
import { createRoot } from 'test-renderer';
import { players } from '../../../phones/video';
import { TXViewSuper } from './TXViewSuper';
import { RETRY_INTERVAL } from './useRetry';

jest.mock('#/store/store', () => ({ useAppSelector: () => false }));
jest.mock('#/platform/lifecycle/appState', () => ({ useAppState: () => 'active' }));
jest.mock('#/platform/connections/network', () => ({ useNetworkType: () => 'wifi' }));
jest.mock('#/assets/pictures/empty.svg', () => 'empty.svg');
jest.mock('./fullScreen', () => ({ useFullScreen: () => false }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

function show(player: ReactElement) {
  jest.useFakeTimers();
  players.length = 0;
  const { container, render } = createRoot({ textComponentTypes: ['Text'] });
  act(() => render(player));
  return container;
}

test('a stream without controls can be resumed after a call has paused it', () => {
  const container = show(<TXViewSuper source="live.m3u8" disableDoubleClick disableFullScreenBtn disableBackBtn />);
  const player = players[0]!;
  const buttons = () => container.queryAll(({ props }) => props.accessibilityLabel === '播放');

  act(() => player.changeStatus('readyToPlay'));
  expect(buttons()).toHaveLength(0);
  act(() => {
    player.pause();
    player.tell('playingChange', { isPlaying: false });
    jest.runOnlyPendingTimers();
  });
  act(() => buttons()[0]!.props.onClick({ nativeEvent: {} }));
  expect(player.playing).toBe(true);
  expect(buttons()).toHaveLength(0);
});

test('a live stream that ends is opened again until it goes on', () => {
  show(<TXViewSuper source="live.m3u8" setIsLivePlay />);
  const waitForRetry = () => act(() => jest.advanceTimersByTime(RETRY_INTERVAL));

  act(() => players[0]!.changeStatus('readyToPlay'));
  act(() => players[0]!.tell('playingChange', { isPlaying: true }));
  waitForRetry();
  expect(players).toHaveLength(1);
  act(() => players[0]!.tell('playToEnd'));
  waitForRetry();
  expect(players).toHaveLength(2);
  waitForRetry();
  expect(players).toHaveLength(2);
  act(() => players[0]!.changeStatus('error'));
  waitForRetry();
  expect(players).toHaveLength(3);
});

test.each(['rtmp://live.test/a', 'webrtc://live.test/a', 'https://live.test/a.flv?sign=1'])(
  'the player says that it cannot play %s',
  (source) => {
    const container = show(<TXViewSuper source={source} />);
    const texts = container.queryAll(({ type }) => type === 'Text').map(({ children }) => children.join(''));
    expect(texts).toContain('不支持此視頻格式');
    expect(players).toHaveLength(0);
  },
);
