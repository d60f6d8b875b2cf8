import { useEffect, useState } from 'react';
import { addChatListener, dataOf, type HeldChat } from '#/features/chat';
import { useRequest } from '#/loading';
import type { ImMessage } from '#/platform/chat/chatProtocol';

export const PAGE_SIZE = 20;

/** Loads a chat's messages into the store: first the newest page, then older ones. */
export function useMessagePages({ id, load, add }: HeldChat) {
  /** The page before this message is loaded; without it, the newest one. */
  const [last, setLast] = useState<ImMessage>();
  const { value, isLoading, hasFailed, reload } = useRequest(
    async () => {
      const older = dataOf(await load({ count: PAGE_SIZE, last }));
      // With this `progress`, the chat does not download their files.
      add(older.map((message) => ({ ...message, progress: 100 })));
      return older;
    },
    { key: last?.msgID, enabled: !!id },
  );

  // The chats reconnect later than the network, whose return `useRequest` notices.
  useEffect(() => {
    if (hasFailed) return addChatListener({ onConnectSuccess: reload });
  }, [hasFailed, reload]);

  return {
    isLoading,
    isLoadingOlder: isLoading && !!last,
    hasFailed,
    reload,
    /** Whether the page before the given message was empty, which makes it the first of the chat. */
    isFirst: (message?: ImMessage) => value?.length === 0 && message?.msgID === last?.msgID,
    onLoadMore: setLast,
  };
}

export type MessagePages = ReturnType<typeof useMessagePages>;
