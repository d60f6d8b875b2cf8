import { act } from 'react';
import type { Recording } from '#/features/chat';
import { runHook } from '#/utils/hooks/runHook.testing';
import { disk } from '../../../../../phones/fileSystem';
import { LONGEST_RECORDING, useVoiceRecording } from './useVoiceRecording';

const mockRecorder = { start: jest.fn(), stop: jest.fn() };
const mockShowInfo = jest.fn();
const mockOfferSettings = jest.fn();
jest.mock('#/platform/media/useRecorder', () => ({ useRecorder: () => mockRecorder }));
jest.mock('#/components/overlays/Toast', () => ({ Toast: { showInfo: (text: string) => mockShowInfo(text) } }));
jest.mock('#/utils/app/deviceServices', () => ({
  requestMicrophonePermission: async () => false,
  offerSettings: (device: string) => mockOfferSettings(device),
}));
jest.mock('./attachments', () => ({ toPath: (address: string) => address }));

const path = 'file:///documents/Audio/a.m4a';
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

function mountButton() {
  const sent: Recording[] = [];
  const { last } = runHook(useVoiceRecording, (recording: Recording) => {
    sent.push(recording);
    // The chat refuses recordings that are too short.
    return recording.duration > 1;
  });
  return {
    sent,
    press: () => act(async () => last().onLongPressHandler()),
    release: () => act(async () => last().onPressOutHandler()),
    isRecording: () => last().isRecording,
    secondsLeft: () => last().secondsLeft,
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  mockRecorder.start.mockResolvedValue(undefined);
  mockRecorder.stop.mockResolvedValue({ address: path, duration: 3.5 });
  disk.files.set(path, Buffer.from('voice'));
});

test('what is recorded between press and release is sent, and kept as long as the message may fail', async () => {
  const { sent, press, release } = mountButton();
  await press();
  await release();
  expect(sent).toEqual([{ soundPath: path, duration: 3.5 }]);
  expect(disk.files.has(path)).toBe(true);
});

test('a recorder that starts after the release is stopped at once, and its refused recording is deleted', async () => {
  let startRecorder = () => {};
  mockRecorder.start.mockReturnValue(new Promise<void>((resolve) => (startRecorder = resolve)));
  mockRecorder.stop.mockResolvedValue({ address: path, duration: 0 });
  const { sent, press, release } = mountButton();
  await press();
  await release();
  expect(mockRecorder.stop).not.toHaveBeenCalled();
  await act(async () => startRecorder());
  expect(mockRecorder.stop).toHaveBeenCalledTimes(1);
  expect(sent).toEqual([{ soundPath: path, duration: 0 }]);
  expect(disk.files.has(path)).toBe(false);
  // No countdown has begun, at whose end the user would be told that the message is too long.
  await wait(LONGEST_RECORDING);
  expect(mockShowInfo).not.toHaveBeenCalled();
});

test('after 60 seconds, of which the last ten are counted down, the recording is dropped', async () => {
  const { sent, press, release, isRecording, secondsLeft } = mountButton();
  await press();
  await wait(49);
  expect(secondsLeft()).toBeUndefined();
  await wait(1);
  expect(secondsLeft()).toBe(10);
  await wait(9);
  expect(secondsLeft()).toBe(1);
  await wait(1);
  expect(mockShowInfo).toHaveBeenCalledWith('語音時長不能大於60s');
  expect(isRecording()).toBe(false);
  await release();
  expect(sent).toEqual([]);
  expect(disk.files.has(path)).toBe(false);
  expect(mockRecorder.stop).toHaveBeenCalledTimes(1);
});

test('without the microphone, the settings are offered and nothing is sent; the next press works', async () => {
  mockRecorder.start.mockRejectedValueOnce(new Error('refused'));
  const { sent, press, release, isRecording } = mountButton();
  await press();
  expect(isRecording()).toBe(false);
  await release();
  expect(sent).toEqual([]);
  await press();
  expect(isRecording()).toBe(true);
  await release();
  expect(sent).toHaveLength(1);
  expect(mockOfferSettings.mock.calls).toEqual([['麥克風']]);
});
