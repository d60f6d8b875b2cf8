import { createSelector } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { type ImMessage, MessageStatus } from '#/platform/chat/chatProtocol';
import { readMessages } from '#/platform/chat/chatRecords';
import { folders } from '#/platform/files/files';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { useUserInfo } from '#/store/selectors';
import { setWrittenTexts } from '#/store/slices/messageReducer';
import { type RootState, store, useAppSelector } from '#/store/store';
import { KEY_HALF_WRITTEN, KEY_UNSENT } from '#/utils/constants';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { storeMessage } from './messages';

const isUnsent = ({ status }: ImMessage) => status === MessageStatus.sending || status === MessageStatus.failed;

/** The undelivered messages as JSON. Unlike a list, the text is equal as long as none of them changes. */
const getUnsent = createSelector(
  ({ messageReducer }: RootState) => messageReducer.c2cMessageList,
  ({ messageReducer }: RootState) => messageReducer.groupMessageList,
  (people, groups) => {
    const chats = [...Object.values(people), ...Object.values(groups)];
    return JSON.stringify(chats.flatMap((messages = []) => messages.filter(isUnsent)));
  },
);

const getWrittenTexts = ({ messageReducer }: RootState) => messageReducer.writtenTexts;

/** The part of a file's path that changes on iOS with each update of the app. */
const CONTAINER = /\/Data\/Application\/[^/"]+/g;

/** Adds what an earlier session has stored to what was written or has failed since the sign-in, and stores both. */
async function restore(ownID: number) {
  const read = async (prefix: string, empty: string) => (await appStorage.getItem(prefix + ownID)) ?? empty;
  // Both are read at once, as the next change in the chats overwrites them.
  const [storedTexts, storedMessages] = await Promise.all([read(KEY_HALF_WRITTEN, '{}'), read(KEY_UNSENT, '[]')]);
  // The login may have ended meanwhile.
  if (store.getState().omuReducer.userInfo.ID !== ownID) return;
  // Texts written since the sign-in are newer.
  store.dispatch(setWrittenTexts({ ...JSON.parse(storedTexts), ...getWrittenTexts(store.getState()) }));
  const container = folders.cache.match(CONTAINER)?.[0];
  const unsent = readMessages(JSON.parse(container ? storedMessages.replace(CONTAINER, container) : storedMessages));
  // Oldest first: a message that is added as its chat's first one gets a time divider, which stays.
  unsent.reverse().forEach((message) => storeMessage({ ...message, status: MessageStatus.failed, progress: 100 }));
  await Promise.all([
    appStorage.setItem(KEY_HALF_WRITTEN + ownID, getWrittenTexts(store.getState())),
    appStorage.setItem(KEY_UNSENT + ownID, getUnsent(store.getState())),
  ]);
}

/** Stores undelivered and half-written messages, which wait for the user's next login or the app's next start. */
export function useUnsentMessages() {
  const ownID = useUserInfo().ID;
  const unsent = useAppSelector(getUnsent);
  const written = useAppSelector(getWrittenTexts);
  useEffect(() => {
    if (ownID) restore(ownID).catch(reportError);
  }, [ownID]);
  // Only changes are stored: the first values are empty, and would replace the stored messages before `restore` ends.
  // A logout empties the values as well, but clears `ownID` at the same time, so nothing is stored.
  useUpdateEffect(() => {
    if (ownID) appStorage.setItem(KEY_UNSENT + ownID, unsent).catch(reportError);
  }, [unsent]);
  useUpdateEffect(() => {
    if (ownID) appStorage.setItem(KEY_HALF_WRITTEN + ownID, written).catch(reportError);
  }, [written]);
}
