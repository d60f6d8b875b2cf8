import { useEffect, useEffectEvent } from 'react';
import { downloadMessage } from '#/features/chat';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { reportError } from '#/platform/reportError';
import { mediaToFetch } from './MessageUtils';

async function fetchMedia(message: ImMessage) {
  for (const file of mediaToFetch(message)) await downloadMessage({ message, ...file });
}

/** Downloads the files of a message once, if it has just arrived. */
export function useMedia(message: ImMessage) {
  const fetchOnce = useEffectEvent(() => void fetchMedia(message).catch(reportError));
  useEffect(() => fetchOnce(), [message.msgID]);
}
