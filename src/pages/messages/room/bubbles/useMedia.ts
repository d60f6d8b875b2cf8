import { useEffect, useEffectEvent, useState } from 'react';
import { downloadMessage, getMessageOnlineUrl } from '#/features/chat';
import { reportError } from '#/platform/reportError';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { lacksAddress, mediaToFetch } from './MessageUtils';

async function fetchMedia(message: ImMessage) {
  for (const part of mediaToFetch(message)) await downloadMessage({ message, ...part });
}

/** Adds the media addresses to a message and downloads its files. */
export function useMedia(message: ImMessage): ImMessage {
  const { msgID } = message;
  const isUnplaced = lacksAddress(message);
  const [placed, setPlaced] = useState<ImMessage>();
  const findAddress = useEffectEvent(() => {
    getMessageOnlineUrl(message).then(({ data }) => setPlaced(data), reportError);
  });
  useEffect(() => {
    if (isUnplaced) findAddress();
  }, [msgID, isUnplaced]);
  const fetchOnce = useEffectEvent(() => void fetchMedia(message).catch(reportError));
  useEffect(() => fetchOnce(), [msgID]);

  if (!isUnplaced || placed?.msgID !== msgID) return message;
  const { soundElem, videoElem } = placed;
  return { ...message, ...(soundElem && { soundElem }), ...(videoElem && { videoElem }) };
}
