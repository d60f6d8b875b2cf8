import { setChatUserSingImLogout, setTencentIMLoginOut } from '#/features/chat';
import { isSignedIn } from '#/store/logins';
import { store } from '#/store/store';

/**
 * In a file of its own, which keeps the chat SDK out of the first bundle. When it arrives, the next user may be signed in
 * and takes the place of the one before.
 */
export const logoutOfChat = () =>
  isSignedIn() ? setTencentIMLoginOut(true, store.dispatch) : setChatUserSingImLogout(store.dispatch);
