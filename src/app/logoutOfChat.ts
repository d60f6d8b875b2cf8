import { setChatUserSingImLogout, setTencentIMLoginOut } from '#/features/chat';
import { isSignedIn } from '#/store/logins';
import { store } from '#/store/store';

/**
 * A module of its own, so that the chat SDK stays out of the first bundle. While it loads the next user may sign in;
 * their chat login then replaces the former one.
 */
export const logoutOfChat = () =>
  isSignedIn() ? setTencentIMLoginOut(true, store.dispatch) : setChatUserSingImLogout(store.dispatch);
