import { setChatUserSingImLogout } from '#/features/chat';
import { store } from '#/store/store';

/** In a file of its own, which keeps the chat SDK out of the first bundle. */
export const logoutOfChat = () => setChatUserSingImLogout(store.dispatch);
