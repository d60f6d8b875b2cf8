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
  AudioPlayer.stop();
  Object.assign(phone, { mayUseMicrophone: true, isMicrophoneBusy: false });
});

test('sounds play in silent mode, too, and one that is stopped while it is prepared never starts', async () => {
  AudioPlayer.play('first.m4a');
  await settle();
  expect(phone).toMatchObject({ heard: ['first.m4a'], mode: { playsInSilentMode: true } });
  AudioPlayer.play('second.m4a');
  AudioPlayer.play('third.m4a');
  await settle();
  expect(phone.heard).toEqual(['third.m4a']);
  AudioPlayer.stop();
  expect([phone.heard, phone.listed.size]).toEqual([[], 0]);
});

test('during a recording the app plays no sounds, which would be recorded or end it', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const { start, stop } = renderRecorder();
  const onStop = jest.fn();
  AudioPlayer.play('heard.m4a', onStop);
  await settle();
  await start();
  // A moment after the last sound, iPhones would end the audio session, and the recording with it.
  jest.runAllTimers();
  expect(onStop).toHaveBeenCalledTimes(1);
  AudioPlayer.play('tip.m4a', onStop);
  await settle();
  expect([onStop.mock.calls.length, phone.heard, phone.isRecording]).toEqual([2, [], true]);
  expect(await stop()).toMatchObject({ duration: 3.5 });
  AudioPlayer.play('tip.m4a');
  await settle();
  expect(phone.heard).toEqual(['tip.m4a']);
});

test.each(['ios', 'android'] as const)('%s: other apps pause their music for a recording only', async (system) => {
  const os = jest.replaceProperty(Platform, 'OS', system);
  const { start, stop } = renderRecorder();
  await start();
  expect(phone).toMatchObject({ isRecording: true, hasMusic: false });
  await stop();
  expect(phone).toMatchObject({ hasMusic: true, isActive: true });
  expect(phone.mode.interruptionMode).toBeUndefined();
  os.restore();
});

test.each(['ios', 'android'] as const)('%s: after a start that failed the next one works', async (system) => {
  const os = jest.replaceProperty(Platform, 'OS', system);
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
  os.restore();
});

test('closing the screen deletes an unfinished recording, but no earlier one', async () => {
  const { start, stop, close } = renderRecorder();
  await start();
  const { address } = await stop();
  await start();
  const unfinished = address.replace('recording-1', 'recording-2');
  [address, unfinished].forEach((file) => disk.files.set(file, Buffer.from('voice')));
  close();
  await expect(stop()).rejects.toThrow('released');
  expect([...disk.files.keys()]).toEqual([address]);
  expect(phone.mode.allowsRecording).toBe(false);
});
