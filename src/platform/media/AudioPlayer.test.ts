import { AudioPlayer } from './AudioPlayer';

const mockPlaySound = jest.fn();
jest.mock('./sound', () => ({ playSound: (...args: unknown[]) => mockPlaySound(...args) }));

test('one sound plays at a time, and each owner hears once that it is over', () => {
  const stops: jest.Mock[] = [];
  const ends: (() => void)[] = [];
  mockPlaySound.mockImplementation((_, onEnd) => {
    const stop = jest.fn();
    stops.push(stop);
    ends.push(onEnd);
    return stop;
  });
  const first = jest.fn();
  const second = jest.fn();

  AudioPlayer.play('a', first);
  AudioPlayer.play('b', second);
  expect(stops.map((stop) => stop.mock.calls.length)).toEqual([1, 0]);
  expect([first, second].map((owner) => owner.mock.calls.length)).toEqual([1, 0]);

  ends[0]!();
  expect(second).not.toHaveBeenCalled();
  ends[1]!();
  AudioPlayer.stop();
  expect([first, second].map((owner) => owner.mock.calls.length)).toEqual([1, 1]);
});
