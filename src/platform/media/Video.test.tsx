import { act, createRef, Suspense, use } from 'react';
import { createRoot } from 'test-renderer';
import { initial, players } from '../../../phones/video';
import { Video, type VideoHandle, type VideoProps } from './Video';

const given = { url: 'film.mp4', isHls: false, startTime: 0, paused: false, rate: 1, muted: false, loop: false };
const EVENTS = ['Prepared', 'Begin', 'Pause', 'Progress', 'Loading', 'LoadingEnd', 'End', 'Error'] as const;

beforeEach(() => jest.useFakeTimers());

/** Renders the phones' video component and records its events. */
function show(first: Partial<VideoProps>) {
  const told: string[] = [];
  const listeners = Object.fromEntries(EVENTS.map((name) => [`onVodPlay${name}`, () => void told.push(name)]));
  const handle = createRef<VideoHandle>();
  const root = createRoot();
  const update = (props: Partial<VideoProps>) =>
    act(() => root.render(<Video ref={handle} fit="contain" {...given} {...listeners} {...props} />));
  update(first);
  const player = players[0]!;
  const follow = (...statuses: string[]) => act(() => statuses.forEach((status) => player.changeStatus(status)));
  const tell = (...event: Parameters<typeof player.tell>) => act(() => player.tell(...event));
  /** Short pauses are ignored. */
  const waitLong = () => act(() => jest.advanceTimersByTime(5000));
  function stopPlaying() {
    player.playing = false;
    tell('playingChange', { isPlaying: false });
    waitLong();
  }
  return { told, update, player, follow, tell, waitLong, stopPlaying, video: handle.current! };
}

test('a rendering that React discards leaves no player behind', async () => {
  players.length = 0;
  let arrive = () => {};
  const neighbour = new Promise<void>((resolve) => (arrive = resolve));
  const Neighbour = () => use(neighbour) ?? null;
  const root = createRoot();
  await act(async () =>
    root.render(
      <Suspense>
        <Video fit="contain" {...given} />
        <Neighbour />
      </Suspense>,
    ),
  );
  await act(async () => arrive());
  expect(players).toHaveLength(1);
});

test('a video is prepared once, at its start time, and does not return there when it has to load again', () => {
  const { told, player, follow } = show({ startTime: 42 });
  follow('loading', 'readyToPlay');
  expect(player.target).toBe(42);
  player.arrive(50);
  follow('loading', 'readyToPlay');
  expect(player.target).toBe(50);
  expect(told).toEqual(['Prepared', 'Loading', 'LoadingEnd']);
});

test('a file that is ready before the listeners are registered is prepared, too', () => {
  initial.status = 'readyToPlay';
  const { told } = show({});
  delete initial.status;
  expect(told).toEqual(['Prepared']);
});

test('a video reports its end only when it does not loop', () => {
  const { told, update, tell } = show({ loop: true });
  tell('playToEnd');
  expect(told).toEqual([]);
  update({ loop: false });
  tell('playToEnd');
  expect(told).toEqual(['End']);
});

test('a paused video reports no progress', () => {
  const { told, tell } = show({ paused: true });
  tell('timeUpdate', { currentTime: 3, bufferedPosition: 9 });
  expect(told).toEqual([]);
});

test('after its end a video plays from the beginning', () => {
  const { update, player, tell } = show({ paused: true });
  player.arrive(60);
  tell('playToEnd');
  update({ paused: false });
  expect(player).toMatchObject({ target: 0, playing: true });
});

test('after its end a video continues from where the user seeks', () => {
  const { player, tell, video } = show({});
  player.arrive(60);
  tell('playToEnd');
  video.seek(30);
  video.play();
  expect(player.target).toBe(30);
});

test('at any speed, voices keep their pitch and other apps their music', () => {
  const { update, player } = show({ rate: 2 });
  update({ rate: 3 });
  expect(player).toMatchObject({ playbackRate: 3, pitch: 1, audioMixingMode: 'auto' });
});

test('a video that is paused or has ended gets no new speed, which would start it on iPhones', () => {
  const { update, player, tell } = show({ paused: true, rate: 2 });
  expect(player.playbackRate).toBe(1);
  update({ paused: false, rate: 2 });
  tell('playToEnd');
  update({ rate: 3 });
  expect(player.playbackRate).toBe(2);
});

test('a pause by the phone is reported, once the video has loaded', () => {
  const { told, player, follow, waitLong, stopPlaying } = show({});
  follow('readyToPlay', 'loading');
  stopPlaying();
  expect(told).toEqual(['Prepared', 'Loading']);
  follow('readyToPlay');
  expect(told.splice(0)).toEqual(['Prepared', 'Loading', 'LoadingEnd']);
  waitLong();
  expect(told.splice(0)).toEqual(['Pause']);
  player.playing = true;
  stopPlaying();
  expect(told).toEqual(['Pause']);
});

test('neither a pause by the app nor the end is reported as a pause by the phone', () => {
  const { told, update, follow, tell, stopPlaying } = show({});
  follow('readyToPlay');
  update({ paused: true });
  stopPlaying();
  update({ paused: false });
  tell('playToEnd');
  stopPlaying();
  expect(told).toEqual(['Prepared', 'End']);
});
