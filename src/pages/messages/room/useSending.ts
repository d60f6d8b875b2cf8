import {
  createImageMessage,
  createSoundMessage,
  createTextMessage,
  createVideoMessage,
  toPlaySendVoiceTips,
} from '#/features/chat';
import { toastShow } from '#/utils/toasts';
import { moderateScale } from '#/theme';
import type { PictureToSend, VideoToSend } from './input/attachments';
import type { Recording } from './input/useVoiceRecording';

/** Sends messages to a person or group, even after the user has left the chat. `mayAct` can refuse, with an alert. */
export function useSending(target: { receiver: string } | { groupID: string }, mayAct = () => true) {
  return {
    async handleSendMessage(text: string, onCreated: () => void) {
      if (mayAct()) await createTextMessage({ ...target, text, onCreated });
    },
    async handleSendPicture({ path, width, height }: PictureToSend) {
      if (mayAct()) await createImageMessage({ ...target, path, width, height });
    },
    async handleSendVideo(video: VideoToSend) {
      if (mayAct()) await createVideoMessage({ ...target, ...video });
    },
    async handleSendSound({ soundPath, duration }: Recording) {
      if (!mayAct()) return;
      // Recordings that would be shown as 0 seconds are not sent.
      if (Math.round(duration) < 1) return toastShow({ message: '語音時間過短', top: moderateScale(40) });
      if (await createSoundMessage({ ...target, soundPath, duration })) toPlaySendVoiceTips();
    },
  };
}

export type Sending = ReturnType<typeof useSending>;
