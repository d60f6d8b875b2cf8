import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Toast } from '#/components';
import type { Recording } from '#/features/chat';
import { deleteFile } from '#/platform/files/files';
import { useRecorder } from '#/platform/media/useRecorder';
import { reportError } from '#/platform/reportError';
import { taskQueue } from '#/platform/taskQueue';
import { offerSettings, requestMicrophonePermission } from '#/utils/app/deviceServices';
import { toPath } from './attachments';

/** The maximum length of a voice message in seconds. */
export const LONGEST_RECORDING = 60;
/** Length in seconds of the countdown before a recording reaches its maximum length. */
const LAST_SECONDS = 10;

/** Records a voice message while the button is held down. One that reaches the maximum length is discarded. */
export function useVoiceRecording(onSendSound: (recording: Recording) => boolean) {
  const recorder = useRecorder();
  const [isRecording, setRecording] = useState(false);
  const [secondsLeft, setSecondsLeft] = useState<number>();
  /** Identifies the press, which may end before the recorder has started. */
  const currentPress = useRef<object>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isRecorderRunning = useRef(false);
  /** Queues the recorder's operations, because it can only run one at a time. */
  const [enqueue] = useState(taskQueue);

  function startRecordSound() {
    const press = {};
    currentPress.current = press;
    const isHeld = () => currentPress.current === press;
    setRecording(true);
    enqueue(async () => {
      if (!isHeld()) return;
      try {
        await recorder.start();
      } catch (error) {
        reportError(error);
        if (!isHeld()) return;
        setRecording(false);
        if (await requestMicrophonePermission()) Toast.showError('錄音失敗，請稍後再試');
        else offerSettings('麥克風');
        return;
      }
      isRecorderRunning.current = true;
      const untilCountdown = 1000 * (LONGEST_RECORDING - LAST_SECONDS);
      if (isHeld()) timer.current = setTimeout(() => countDown(LAST_SECONDS), untilCountdown);
    });
  }

  function stopRecordSound(isWanted: boolean) {
    clearTimeout(timer.current);
    currentPress.current = undefined;
    setRecording(false);
    setSecondsLeft(undefined);
    enqueue(async () => {
      // No recorder runs after a short tap, a failed start or the maximum length, or when an idle chat is left.
      if (!isRecorderRunning.current) return;
      isRecorderRunning.current = false;
      const { address, duration } = await recorder.stop();
      const isSent = isWanted && onSendSound({ soundPath: toPath(address), duration });
      if (!isSent) await deleteFile(address);
    });
  }

  function countDown(seconds: number) {
    if (!seconds) {
      stopRecordSound(false);
      return Toast.showInfo(`語音時長不能大於${LONGEST_RECORDING}s`);
    }
    setSecondsLeft(seconds);
    timer.current = setTimeout(() => countDown(seconds - 1), 1000);
  }

  const leave = useEffectEvent(() => stopRecordSound(false));
  useEffect(() => () => leave(), []);

  return {
    isRecording,
    secondsLeft,
    onLongPressHandler: startRecordSound,
    onPressOutHandler: () => stopRecordSound(true),
  };
}
