import { type ChatTarget, createMessage, sendMessage, toPlaySendVoiceTips } from '#/features/chat';
import { MessageElemType } from '#/platform/chat/chatProtocol';
import { moderateScale } from '#/theme';
import { toastShow } from '#/utils/toasts';
import type { PictureToSend, VideoToSend } from './input/attachments';
import type { Recording } from './input/useVoiceRecording';

const {
  V2TIM_ELEM_TYPE_TEXT: TEXT,
  V2TIM_ELEM_TYPE_IMAGE: IMAGE,
  V2TIM_ELEM_TYPE_SOUND: SOUND,
  V2TIM_ELEM_TYPE_VIDEO: VIDEO,
} = MessageElemType;

/** Sends messages to a person or group, even after the user has left the chat. `mayAct` can refuse, with an alert. */
export function useSending(target: ChatTarget, mayAct = () => true) {
  const send = (content: Parameters<typeof createMessage>[0]) => sendMessage(createMessage(content, target));
  return {
    /** Returns whether the text has become a message. */
    handleSendMessage(text: string) {
      const isTaken = mayAct();
      if (isTaken) void send({ elemType: TEXT, textElem: { text } });
      return isTaken;
    },
    handleSendPicture({ path, width, height }: PictureToSend) {
      const imageList = [{ type: 0, localUrl: path, width, height }];
      if (mayAct()) void send({ elemType: IMAGE, imageElem: { path, imageList } });
    },
    handleSendVideo(videoElem: VideoToSend) {
      if (mayAct()) void send({ elemType: VIDEO, videoElem });
    },
    /** Returns whether the recording has become a message. */
    handleSendSound(soundElem: Recording) {
      if (!mayAct()) return false;
      // Recordings that would be shown as 0 seconds are not sent.
      const isTaken = Math.round(soundElem.duration) >= 1;
      if (isTaken) void send({ elemType: SOUND, soundElem }).then((isSent) => void (isSent && toPlaySendVoiceTips()));
      else toastShow({ message: '語音時間過短', top: moderateScale(40) });
      return isTaken;
    },
  };
}

export type Sending = ReturnType<typeof useSending>;
