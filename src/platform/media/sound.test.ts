import { act, createElement } from 'react';
import { Platform } from 'react-native';
import { createRoot } from 'test-renderer';
import { phone } from '../../../phones/audio';
import { disk } from '../../../phones/fileSystem';
import { AudioPlayer } from './AudioPlayer';
import { useRecorder } from './useRecorder';

const settle = () => new Promise(setImmediate);

function renderRecorder() {
  const results: ReturnType<typeof useRecorder>[] = [];
  const Recorder = () => {
    results.push(useRecorder());
    return null;
  };
  const root = createRoot();
  act(() => root.render(createElement(Recorder)));
  return { ...results[0]!, close: () => act(() => root.unmount()) };
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  AudioPlayer.stop();
  Object.assign(phone, { mayUseMicrophone: true, isMicrophoneBusy: false });
});

test('sounds play in silent mode, too', async () => {
  AudioPlayer.play('first.m4a');
  await settle();
  expect(phone).toMatchObject({ heard: ['first.m4a'], mode: { playsInSilentMode: true } });
});

test('a sound that is stopped while it is prepared never starts', async () => {
  AudioPlayer.play('second.m4a');
  AudioPlayer.play('third.m4a');
  await settle();
  expect(phone.heard).toEqual(['third.m4a']);
  AudioPlayer.stop();
  expect([phone.heard, phone.listed.size]).toEqual([[], 0]);
});

test('the end of an earlier sound does not end a recording', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const { start, stop } = renderRecorder();
  const onStop = jest.fn();
  AudioPlayer.play('heard.m4a', onStop);
  await settle();
  await start();
  expect(onStop).toHaveBeenCalledTimes(1);
  // A moment after the last sound, iPhones would end the audio session, and the recording with it.
  jest.runAllTimers();
  expect(await stop()).toMatchObject({ duration: 3.5 });
});

test('during a recording the app plays no sounds, which would be recorded', async () => {
  const { start, stop } = renderRecorder();
  await start();
  const onStop = jest.fn();
  AudioPlayer.play('tip.m4a', onStop);
  await settle();
  expect(onStop).toHaveBeenCalledTimes(1);
  expect(phone).toMatchObject({ heard: [], isRecording: true });
  await stop();
  AudioPlayer.play('tip.m4a');
  await settle();
  expect(phone.heard).toEqual(['tip.m4a']);
});

test.each(['ios', 'android'] as const)('%s: other apps pause their music for a recording only', async (system) => {
  jest.replaceProperty(Platform, 'OS', system);
  const { start, stop } = renderRecorder();
  await start();
  expect(phone).toMatchObject({ isRecording: true, hasMusic: false });
  await stop();
  expect(phone).toMatchObject({ hasMusic: true, isActive: true });
  expect(phone.mode.interruptionMode).toBeUndefined();
});

test.each(['ios', 'android'] as const)('%s: after a start that failed the next one works', async (system) => {
  jest.replaceProperty(Platform, 'OS', system);
  const { start, stop } = renderRecorder();
  phone.mayUseMicrophone = false;
  await expect(start()).rejects.toThrow('Permission');
  phone.mayUseMicrophone = true;
  phone.isMicrophoneBusy = true;
  await expect(start()).rejects.toThrow('start failed');
  expect(phone.mode.allowsRecording).toBe(false);
  phone.isMicrophoneBusy = false;
  await start();
  expect(phone.isRecording).toBe(true);
  await stop();
});

test('closing the screen deletes an unfinished recording, but no earlier one', async () => {
  const { start, stop, close } = renderRecorder();
  await start();
  const { address } = await stop();
  await start();
  const unfinished = 'file:///documents/recording-2.m4a';
  [address, unfinished].forEach((file) => disk.files.set(file, Buffer.from('voice')));
  close();
  await expect(stop()).rejects.toThrow('released');
  expect([...disk.files.keys()]).toEqual([address]);
  expect(phone.mode.allowsRecording).toBe(false);
});
