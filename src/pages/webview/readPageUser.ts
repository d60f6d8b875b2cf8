import { store } from '#/store/store';

/** The user's data that is passed to the company's own web pages. */
export function readPageUser() {
  const { omuReducer, userReducer, authReducer } = store.getState();
  return {
    ttID: omuReducer.userInfo.ID,
    name: omuReducer.userInfo.NickName,
    avatarUrl: userReducer.userData && userReducer.userData.avatarUrl,
    token: authReducer.tokenObj && authReducer.tokenObj.Token,
  };
}
