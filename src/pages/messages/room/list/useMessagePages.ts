import { useEffect, useState } from 'react';
import { addConversationListener, removeConversationListener } from '#/features/chat';
import type { ChatResult, ImMessage } from '#/platform/chat/chatProtocol';
import { useRequest } from '#/loading';

export const PAGE_SIZE = 20;

interface Source {
  /** False if there is no chat to load. */
  enabled: boolean;
  /** Loads the messages before `lastMsgID`, or the newest ones. */
  getPage: (query: { count: number; lastMsgID: string | null }) => Promise<ChatResult<ImMessage[]>>;
  store: (messages: ImMessage[]) => void;
}

/** Loads a chat's messages into the store: first the newest page, then older ones. */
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

  // A chat can be opened before the chat service is connected, so the request is repeated after the connection.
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
    /** The ID of the chat's first message, once it is known that no older ones exist. */
    firstMsgID: messages?.length === 0 ? lastMsgID : undefined,
    onLoadMore: setLastMsgID,
  };
}

export type MessagePages = ReturnType<typeof useMessagePages>;
