import { AudioPlayer } from './AudioPlayer';

const mockPlaySound = jest.fn();
jest.mock('./sound', () => ({ playSound: (...args: unknown[]) => mockPlaySound(...args) }));

test('one sound plays at a time, and each owner hears once that it is over', () => {
  const ends = [jest.fn(), jest.fn()];
  const endings: (() => void)[] = [];
  mockPlaySound.mockImplementation((_, onEnd) => ends[endings.push(onEnd) - 1]);
  const first = jest.fn();
  const second = jest.fn();

  AudioPlayer.play('a', first);
  AudioPlayer.play('b', second);
  expect(ends.map((end) => end.mock.calls.length)).toEqual([1, 0]);
  expect([first, second].map((owner) => owner.mock.calls.length)).toEqual([1, 0]);

  endings[0]!();
  expect(second).not.toHaveBeenCalled();
  endings[1]!();
  AudioPlayer.stop();
  expect([first, second].map((owner) => owner.mock.calls.length)).toEqual([1, 1]);
});
