import { act } from 'react';
import { runHook } from '#/utils/hooks/runHook.testing';
import { type Recording, useVoiceRecording } from './useVoiceRecording';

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

const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

function hold() {
  const sent: Recording[] = [];
  const { last } = runHook(useVoiceRecording, (recording: Recording) => void sent.push(recording));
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
  mockRecorder.stop.mockResolvedValue({ address: '/a.m4a', duration: 3.5 });
});

test('what is recorded between press and release is sent', async () => {
  const { sent, press, release } = hold();
  press();
  await settle();
  release();
  await settle();
  expect(sent).toEqual([{ path: '/a.m4a', duration: 3.5 }]);
});

test('a release before the recorder has started turns the microphone off, and the room hears how short it was', async () => {
  let allow = () => {};
  mockRecorder.stop.mockResolvedValue({ address: '/a.m4a', duration: 0 });
  mockRecorder.start.mockReturnValue(new Promise<void>((resolve) => (allow = resolve)));
  const { sent, press, release } = hold();
  press();
  await settle();
  release();
  expect(mockRecorder.stop).not.toHaveBeenCalled();
  allow();
  await settle();
  expect(mockRecorder.stop).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect([sent, mockShowInfo.mock.calls]).toEqual([[{ path: '/a.m4a', duration: 0 }], []]);
});

test('after 60 seconds, of which the last ten are counted, the recording is dropped', async () => {
  const { sent, press, release, isRecording, secondsLeft } = hold();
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
  expect(mockRecorder.stop).toHaveBeenCalledTimes(1);
});

test('a refused microphone says so at once and sends nothing, and the next press works', async () => {
  mockRecorder.start.mockRejectedValueOnce(new Error('refused'));
  const { sent, press, release, isRecording } = hold();
  for (const expected of [0, 1]) {
    press();
    await settle();
    expect(isRecording()).toBe(expected === 1);
    release();
    await settle();
    expect(sent).toHaveLength(expected);
  }
  expect(mockOfferSettings.mock.calls).toEqual([['麥克風']]);
});
