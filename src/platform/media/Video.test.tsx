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
  function pauseByPhone() {
    player.playing = false;
    tell('playingChange', { isPlaying: false });
    act(() => jest.advanceTimersByTime(5000));
  }
  return { told, update, player, follow, tell, pauseByPhone, video: handle.current! };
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

test('a loop reports no end, and a paused video no progress; after its end a video plays from the beginning', () => {
  const { told, update, player, tell } = show({ loop: true, paused: true });
  tell('playToEnd');
  tell('timeUpdate', { currentTime: 3, bufferedPosition: 9 });
  expect(told).toEqual([]);

  update({ loop: false, paused: true });
  player.arrive(60);
  tell('playToEnd');
  expect(told).toEqual(['End']);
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

test('voices keep their pitch at any speed, and a new speed does not start a video that is paused or has ended', () => {
  const { update, player, tell } = show({ paused: true, rate: 2 });
  expect(player.playbackRate).toBe(1);
  update({ rate: 3 });
  expect(player).toMatchObject({ playbackRate: 3, pitch: 1, audioMixingMode: 'auto' });
  tell('playToEnd');
  update({ rate: 2 });
  expect(player.playbackRate).toBe(3);
});

test('a pause by the phone is reported, once the video has loaded, but not one by the app, nor the end', () => {
  const { told, update, player, follow, tell, pauseByPhone } = show({});
  follow('readyToPlay', 'loading');
  pauseByPhone();
  expect(told).not.toContain('Pause');
  follow('readyToPlay');
  expect(told.splice(0)).toEqual(['Prepared', 'Loading', 'LoadingEnd']);
  act(() => jest.advanceTimersByTime(5000));
  expect(told.splice(0)).toEqual(['Pause']);
  player.playing = true;
  pauseByPhone();
  expect(told.splice(0)).toEqual(['Pause']);

  update({ paused: true });
  pauseByPhone();
  update({ paused: false });
  tell('playToEnd');
  pauseByPhone();
  expect(told).toEqual(['End']);
});
