import { useEffect, useState } from 'react';
import { Toast } from '#/components';

/** Milliseconds within which a room should have sent a message back to its writer. */
export const ECHO_TIME = 10_000;

export const tellLost = () => Toast.showWarn('消息可能未發出，請重試');

interface SentMessage {
  text: string;
  timer: ReturnType<typeof setTimeout>;
  isLost?: boolean;
}

function createSentMessages(setDraft: (change: (draft: string) => string) => void) {
  let awaited: SentMessage[] = [];

  function arrive(message: SentMessage | undefined) {
    if (!message) return;
    awaited = awaited.filter((one) => one !== message);
    clearTimeout(message.timer);
    if (message.isLost) setDraft((draft) => (draft === message.text ? '' : draft));
  }

  return {
    /** Waits for a message to come back; returns the function that ends this. */
    expect(text: string) {
      const message: SentMessage = {
        text,
        timer: setTimeout(() => {
          message.isLost = true;
          tellLost();
          setDraft((draft) => draft || text);
        }, ECHO_TIME),
      };
      awaited.push(message);
      return () => arrive(message);
    },
    hear: (text: string) => arrive(awaited.findLast((message) => message.text === text)),
    stop() {
      awaited.forEach(({ timer }) => clearTimeout(timer));
      awaited = [];
    },
  };
}

/**
 * The text in the chat's field. A message that does not come back returns to an empty field, and leaves it again if it
 * arrives late.
 */
export function useDraft() {
  const [draft, setDraft] = useState('');
  const [sent] = useState(() => createSentMessages(setDraft));
  useEffect(() => sent.stop, [sent]);
  return { draft, setDraft, sent };
}
