import { type ImMessage, MessageStatus } from './chatProtocol';

/** A message of the user's own that has not been sent yet. */
export function draftMessage(sender: string, content: Pick<ImMessage, 'elemType'> & Partial<ImMessage>): ImMessage {
  const msgID = [sender, Date.now(), Math.random().toString(36).slice(2, 8)].join('-');
  return {
    msgID,
    id: msgID,
    timestamp: Math.ceil(Date.now() / 1000),
    sender,
    isSelf: true,
    status: MessageStatus.sending,
    ...content,
  };
}
