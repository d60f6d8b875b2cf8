import { store } from '#/store/store';

/** What the company's own pages learn of the user. */
export function readPageUser() {
  const { omuReducer, userReducer, authReducer } = store.getState();
  return {
    ttID: omuReducer.userInfo.ID,
    name: omuReducer.userInfo.NickName,
    avatarUrl: userReducer.userData && userReducer.userData.avatarUrl,
    token: authReducer.tokenObj && authReducer.tokenObj.Token,
  };
}
