import { AudioPlayer } from './AudioPlayer';

const mockPlaySound = jest.fn();
jest.mock('./sound', () => ({ playSound: (...args: unknown[]) => mockPlaySound(...args) }));

test('a new sound stops the current one, and `onStop` is called once for each', () => {
  const sounds: { stop: jest.Mock; end: () => void }[] = [];
  mockPlaySound.mockImplementation((_, end) => {
    const stop = jest.fn();
    sounds.push({ stop, end });
    return stop;
  });
  const onStop = jest.fn();

  AudioPlayer.play('a', () => onStop('a'));
  AudioPlayer.play('b', () => onStop('b'));
  const [first, second] = sounds;
  expect(first!.stop).toHaveBeenCalledTimes(1);
  expect(onStop.mock.calls).toEqual([['a']]);

  first!.end();
  expect(second!.stop).not.toHaveBeenCalled();
  second!.end();
  AudioPlayer.stop();
  expect(onStop.mock.calls).toEqual([['a'], ['b']]);
});
