import {
  type ChatTarget,
  createImageMessage,
  createSoundMessage,
  createTextMessage,
  createVideoMessage,
  type PictureToSend,
  type Recording,
  toPlaySendVoiceTips,
  type VideoToSend,
} from '#/features/chat';
import { moderateScale } from '#/theme';
import { toastShow } from '#/utils/toasts';

/** Sends messages to a person or group, even after the user has left the chat. `mayAct` can refuse, and tells why. */
export function sendingTo(target: ChatTarget, mayAct: () => boolean) {
  return {
    /** Returns whether the text has become a message. */
    handleSendMessage(text: string) {
      if (!mayAct()) return false;
      void createTextMessage({ text, ...target });
      return true;
    },
    handleSendPicture(picture: PictureToSend) {
      if (mayAct()) void createImageMessage({ ...picture, ...target });
    },
    handleSendVideo(video: VideoToSend) {
      if (mayAct()) void createVideoMessage({ ...video, ...target });
    },
    /** Returns whether the recording has become a message. */
    handleSendSound(recording: Recording) {
      if (!mayAct()) return false;
      // Recordings that would be shown as 0 seconds are not sent.
      const isLongEnough = Math.round(recording.duration) >= 1;
      if (!isLongEnough) {
        toastShow({ message: '語音時間過短', top: moderateScale(40) });
        return false;
      }
      void createSoundMessage({ ...recording, ...target }).then((isSent) => {
        if (isSent) void toPlaySendVoiceTips();
      });
      return true;
    },
  };
}

export type Sending = ReturnType<typeof sendingTo>;
