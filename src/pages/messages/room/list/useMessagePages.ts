import { useEffect, useState } from 'react';
import { addChatListener, dataOf, type getC2CHistoryMessageList, type HistoryPage } from '#/features/chat';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { useRequest } from '#/loading';

export const PAGE_SIZE = 20;

interface Source {
  /** False if there is no chat to load. */
  enabled: boolean;
  getPage: (page: HistoryPage) => ReturnType<typeof getC2CHistoryMessageList>;
  store: (messages: ImMessage[]) => void;
}

/** Loads a chat's messages into the store: first the newest page, then older ones. */
export function useMessagePages({ enabled, getPage, store }: Source) {
  const [last, setLast] = useState<ImMessage>();
  const page = useRequest(
    async () => {
      const older = dataOf(await getPage({ count: PAGE_SIZE, last }));
      store(older);
      return older;
    },
    { key: last?.msgID, enabled },
  );
  const { value: messages, isLoading, hasFailed, reload } = page;

  useEffect(() => {
    if (hasFailed) return addChatListener({ onConnectSuccess: reload });
  }, [hasFailed, reload]);

  return {
    isLoading,
    isLoadingOlder: isLoading && !!last,
    hasFailed,
    reload,
    /** Whether the given message, the oldest delivered one, is the first of the chat. */
    isFirst: (message?: ImMessage) => messages?.length === 0 && message?.msgID === last?.msgID,
    onLoadMore: setLast,
  };
}

export type MessagePages = ReturnType<typeof useMessagePages>;
