import { act } from 'react';
import { createRoot } from 'test-renderer';
import { Video, type VideoProps } from './Video';

type Listener = (event: object) => void;

const mockListeners = new Map<string, Listener>();
const mockPlayer = {
  currentTime: 0,
  duration: 60,
  playing: false,
  play: () => (mockPlayer.playing = true),
  pause: () => void (mockPlayer.playing = false),
  replay: () => (mockPlayer.currentTime = 0),
  addListener(name: string, listener: Listener) {
    mockListeners.set(name, listener);
    return { remove: () => mockListeners.delete(name) };
  },
};

jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

const emit = (name: string, event = {}) => act(() => mockListeners.get(name)?.(event));

/** The phones' form of the video, and all that it has told. */
function show(first: Partial<VideoProps>) {
  const told: unknown[][] = [];
  const tell =
    (name: string) =>
    (...values: unknown[]) =>
      void told.push([name, ...values]);
  const root = createRoot();
  const update = (props: Partial<VideoProps>) =>
    act(() =>
      root.render(
        <Video
          {...{ url: 'film.mp4', isHls: false, startTime: 0, paused: false, rate: 1, muted: false, loop: false }}
          fit="contain"
          onPrepared={tell('prepared')}
          onPlaying={tell('playing')}
          onProgress={tell('progress')}
          onWaiting={tell('waiting')}
          onResize={tell('resize')}
          onSpeed={tell('speed')}
          onEnd={tell('end')}
          onError={tell('error')}
          {...props}
        />,
      ),
    );
  update(first);
  return { told, update };
}

test('it is prepared once, at its start time; a later wait does not lead back there', () => {
  const { told } = show({ startTime: 42 });
  emit('statusChange', { status: 'loading' });
  emit('statusChange', { status: 'readyToPlay' });
  expect(mockPlayer.currentTime).toBe(42);

  mockPlayer.currentTime = 50;
  emit('statusChange', { status: 'loading' });
  emit('statusChange', { status: 'readyToPlay' });
  expect(mockPlayer.currentTime).toBe(50);
  expect(told).toEqual([
    ['prepared', 60],
    ['waiting', true],
    ['waiting', false],
  ]);
});

test('a loop has no end and a pause no progress; after the end it plays from the beginning', () => {
  const { told, update } = show({ loop: true, paused: true });
  emit('playToEnd');
  emit('timeUpdate', { currentTime: 3, bufferedPosition: 9 });
  expect(told).toEqual([]);

  update({ paused: true });
  mockPlayer.currentTime = 60;
  emit('playToEnd');
  expect(told).toEqual([['end']]);
  update({ paused: false });
  expect(mockPlayer).toMatchObject({ currentTime: 0, playing: true });
});
