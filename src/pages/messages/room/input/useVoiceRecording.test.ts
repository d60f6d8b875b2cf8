import { act } from 'react';
import type { Recording } from '#/features/chat';
import { runHook } from '#/utils/hooks/runHook.testing';
import { disk } from '../../../../../phones/fileSystem';
import { useVoiceRecording } from './useVoiceRecording';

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
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

function mountButton() {
  const sent: Recording[] = [];
  const { last } = runHook(useVoiceRecording, (recording: Recording) => {
    sent.push(recording);
    return recording.duration > 1;
  });
  return {
    sent,
    press: () => act(() => last().onLongPressHandler()),
    release: () => act(() => last().onPressOutHandler()),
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
  press();
  await settle();
  release();
  await settle();
  expect(sent).toEqual([{ soundPath: path, duration: 3.5 }]);
  expect(disk.files.has(path)).toBe(true);
});

test('a recorder that starts after the release is stopped at once, and its refused recording is deleted', async () => {
  let startRecorder = () => {};
  mockRecorder.stop.mockResolvedValue({ address: path, duration: 0 });
  mockRecorder.start.mockReturnValue(new Promise<void>((resolve) => (startRecorder = resolve)));
  const { sent, press, release } = mountButton();
  press();
  await settle();
  release();
  expect(mockRecorder.stop).not.toHaveBeenCalled();
  startRecorder();
  await settle();
  expect(mockRecorder.stop).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(sent).toEqual([{ soundPath: path, duration: 0 }]);
  expect(mockShowInfo).not.toHaveBeenCalled();
  expect(disk.files.has(path)).toBe(false);
});

test('after 60 seconds, of which the last ten are counted down, the recording is dropped', async () => {
  const { sent, press, release, isRecording, secondsLeft } = mountButton();
  press();
  const left = [];
  for (const seconds of [49, 1, 9]) {
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    left.push(secondsLeft());
  }
  expect(left).toEqual([undefined, 10, 1]);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(mockShowInfo).toHaveBeenCalledWith('語音時長不能大於60s');
  expect(isRecording()).toBe(false);
  release();
  await settle();
  expect(sent).toEqual([]);
  expect(disk.files.has(path)).toBe(false);
  expect(mockRecorder.stop).toHaveBeenCalledTimes(1);
});

test('without the microphone, the settings are offered and nothing is sent; the next press works', async () => {
  mockRecorder.start.mockRejectedValueOnce(new Error('refused'));
  const { sent, press, release, isRecording } = mountButton();
  for (const works of [false, true]) {
    press();
    await settle();
    expect(isRecording()).toBe(works);
    release();
    await settle();
    expect(sent).toHaveLength(works ? 1 : 0);
  }
  expect(mockOfferSettings.mock.calls).toEqual([['麥克風']]);
});
