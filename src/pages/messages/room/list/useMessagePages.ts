import { useEffect, useRef, useState } from 'react';
import { addConversationListener, removeConversationListener } from '#/features/chat';
import { ignoreError } from '#/platform/ignoreError';
import type { ChatResult, ImMessage } from '#/platform/vendors/chatProtocol';
import { useRequest } from '#/utils/loading/requests';

export const PAGE_SIZE = 20;

interface Source {
  /** Without a chat there is nothing to load. */
  enabled: boolean;
  /** The page before `lastMsgID`, or the newest one. */
  getPage: (query: { count: number; lastMsgID: string | null }) => Promise<ChatResult<ImMessage[]>>;
  store: (messages: ImMessage[]) => void;
}

/** Brings a chat's messages into the store: the newest page at first, older ones when they are asked for. */
export function useMessagePages({ enabled, getPage, store }: Source) {
  const [pageItem, setPageItem] = useState({ loading: false, isFinished: false, hasFailed: false });

  async function getMessageList(lastMsgID: string | null) {
    const { code, data = [] } = await getPage({ count: PAGE_SIZE, lastMsgID });
    if (code !== 0) throw new Error(`chat history: ${code}`);
    store(data.map((message) => ({ ...message, progress: 100 })));
    return data.length;
  }

  const { hasFailed, reload } = useRequest(() => getMessageList(null), { enabled });
  // A chat may be opened before the user is signed in to the chats.
  useEffect(() => {
    if (!hasFailed) return;
    const listener = { onConnectSuccess: reload };
    addConversationListener(listener);
    return () => removeConversationListener(listener);
  }, [hasFailed, reload]);

  const isLoading = useRef(false);
  async function onLoadMore(lastMsgID: string) {
    if (isLoading.current) return;
    isLoading.current = true;
    setPageItem({ loading: true, isFinished: false, hasFailed: false });
    const count = await getMessageList(lastMsgID).catch(ignoreError);
    isLoading.current = false;
    setPageItem({ loading: false, isFinished: count === 0, hasFailed: count === undefined });
  }

  return { pageItem, hasFailed, onLoadMore, onRetry: reload };
}

export type MessagePages = ReturnType<typeof useMessagePages>;

export type PageItem = MessagePages['pageItem'];
