import { Toast } from '#/components';
import {
  createImageMessage,
  createSoundMessage,
  createTextMessage,
  createVideoMessage,
  toPlaySendVoiceTips,
} from '#/features/chat';
import { currentLogin } from '#/net/session';
import { reportError } from '#/platform/reportError';
import { toastShow } from '#/utils/toasts';
import { moderateScale } from '#/theme';
import type { PictureToSend, VideoToSend } from './input/attachments';
import type { Recording } from './input/useVoiceRecording';

type Target = { receiver: string } | { groupID: string };
type Create<Message> = (message: Message & Target & { onCreated: () => void }) => Promise<boolean>;

/** Sends messages to a person or group, even after the user has left the chat. `mayAct` can refuse, with an alert. */
export function useSending(target: Target, mayAct = () => true) {
  /** Resolves with whether the message was delivered. One that could not be created has no bubble to show its failure. */
  async function send<Message>(create: Create<Message>, message: Message, onCreated?: () => void) {
    if (!mayAct()) return false;
    const login = currentLogin();
    let isCreated = false;
    const isSent = await create({
      ...target,
      ...message,
      onCreated() {
        isCreated = true;
        onCreated?.();
      },
    }).catch(reportError);
    if (!isCreated && login.isCurrent()) Toast.showError('發送失敗，請稍後再試');
    return !!isSent;
  }

  return {
    handleSendMessage: (text: string, onCreated: () => void) => send(createTextMessage, { text }, onCreated),
    handleSendPicture: ({ path, width, height }: PictureToSend) => send(createImageMessage, { path, width, height }),
    handleSendVideo: (video: VideoToSend) => send(createVideoMessage, video),
    async handleSendSound(recording: Recording) {
      // Recordings that would be shown as 0 seconds are not sent.
      const isTooShort = Math.round(recording.duration) < 1;
      if (isTooShort) return mayAct() && toastShow({ message: '語音時間過短', top: moderateScale(40) });
      if (await send(createSoundMessage, recording)) toPlaySendVoiceTips();
    },
  };
}

export type Sending = ReturnType<typeof useSending>;
