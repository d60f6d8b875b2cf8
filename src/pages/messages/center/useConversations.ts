import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { enterShop } from '#/features/account';
import { addChatListener, batched, dataOf, getConversationList } from '#/features/chat';
import { useInfinityList } from '#/loading';
import type { Conversation } from '#/platform/chat/chatProtocol';
import { useIsShopLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { getUserMessageCache, setGroupNames, setUserConversation } from '#/store/slices/messageReducer';
import { store, useAppDispatch } from '#/store/store';
import { quietly } from '#/utils/notices';

/** Replaces unchanged conversations by the objects in the store, so that a reload renders only the changed rows. */
function keepUnchanged(loaded: Conversation[]) {
  const known = new Map(store.getState().messageReducer.conversations.map((row) => [JSON.stringify(row), row]));
  return loaded.map((row) => known.get(JSON.stringify(row)) ?? row);
}

/** The user's conversations, reloaded whenever the screen is focused and whenever a message arrives. */
export function useConversations() {
  const dispatch = useAppDispatch();
  const accountID = useUserInfo().ID;
  const isFocused = useIsFocused();
  /** The company's rule: conversations load only after the shop's login, which the chats themselves do not need. */
  const isInShop = useIsShopLogin();
  /** The cursor of each page; the first page has none. */
  const cursors = useRef<string[]>([]);

  const list = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      if (!isInShop) {
        // A failure shows a button to try again. A success changes the key, which loads the conversations.
        await dispatch(enterShop());
        return [];
      }
      const answer = await getConversationList({ count: pageSize, nextSeq: cursors.current[pageNo] });
      const { conversationList: rows, nextSeq, isFinished } = dataOf(answer);
      cursors.current[pageNo + 1] = nextSeq;
      const groups = rows.filter(({ groupID }) => groupID);
      dispatch(setGroupNames(Object.fromEntries(groups.map(({ groupID, showName }) => [groupID, showName]))));
      return { rows: keepUnchanged(rows), isEnd: isFinished || !rows.length };
    },
    { key: [accountID, isInShop], enabled: isFocused, pageSize: 100, keyOf: ({ conversationID }) => conversationID },
  );
  const { rows, reload, refresh } = list;

  useEffect(() => {
    if (!isFocused || !isInShop) return;
    quietly(() => getUserMessageCache(dispatch));
    return addChatListener({ onConversationChanged: batched(reload), onConnectSuccess: reload });
  }, [isFocused, isInShop, reload, dispatch]);

  // For `keepUnchanged`. The empty page before the shop login must not replace them.
  useEffect(() => {
    if (isInShop) dispatch(setUserConversation([...rows]));
  }, [rows, isInShop, dispatch]);

  function onRefresh() {
    getUserMessageCache(dispatch);
    refresh();
  }
  return { ...list, isFocused, listProps: { ...list.listProps, onRefresh } };
}
