import { setChatUserSingImLogout } from '#/features/chat';
import { store } from '#/store/store';

/** In a file of its own, which keeps the chat kit out of the first code. */
export const logoutOfChat = () => setChatUserSingImLogout(store.dispatch);
