import { useEffect, useState } from 'react';
import { addConversationListener, removeConversationListener } from '#/features/chat';
import type { ChatResult, ImMessage } from '#/platform/vendors/chatProtocol';
import { useRequest } from '#/loading';

export const PAGE_SIZE = 20;

interface Source {
  /** Without a chat there is nothing to load. */
  enabled: boolean;
  /** The page before `lastMsgID`, or the newest one. */
  getPage: (query: { count: number; lastMsgID: string | null }) => Promise<ChatResult<ImMessage[]>>;
  store: (messages: ImMessage[]) => void;
}

/** Brings a chat's messages into the store: the newest page at first, later the one before a message. */
export function useMessagePages({ enabled, getPage, store }: Source) {
  const [lastMsgID, setLastMsgID] = useState<string | null>(null);
  const page = useRequest(
    async () => {
      const { code, data = [] } = await getPage({ count: PAGE_SIZE, lastMsgID });
      if (code !== 0) throw new Error(`chat history: ${code}`);
      store(data.map((message) => ({ ...message, progress: 100 })));
      return data;
    },
    { key: lastMsgID, enabled },
  );
  const { value: messages, isLoading, hasFailed, reload } = page;

  // A chat may be opened before the user is signed in to the chats.
  useEffect(() => {
    if (!hasFailed) return;
    const listener = { onConnectSuccess: reload };
    addConversationListener(listener);
    return () => removeConversationListener(listener);
  }, [hasFailed, reload]);

  return {
    isLoading,
    isLoadingOlder: isLoading && lastMsgID !== null,
    hasFailed,
    reload,
    /** Nothing was said before this message. */
    firstMsgID: messages?.length === 0 ? lastMsgID : undefined,
    loadBefore: setLastMsgID,
  };
}

export type MessagePages = ReturnType<typeof useMessagePages>;
