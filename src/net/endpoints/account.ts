import { main } from './endpoint';

export const postSignUp = main('/UserHandler/SignUp');
export const postSignInPassword = main('/UserHandler/SignIn');
export const postSignInVerifyCode = main('/UserHandler/SignInVerifyCode');
/** Sets a new password: `Operation` 2 in the body tells this from signing in with a code. */
export const postForgetPassword = main('/UserHandler/SignInVerifyCode');
export const postSendVerifyCode = main('/UserHandler/SendVerifyCode');
export const postSendVerifyImage = main('/UserHandler/GetVerifyImage');
export const authLogin = main('/UserHandler/AuthSignIn');
export const postQRCodeLogin = main('/UserHandler/AuthQRcodeLogin');

export const postGetUserInfo = main('/UserHandler/GetUserInfo');
export const postGetHeadlineUserInfo = main('/UserHandler/GetHeadlineUserInfo');
export const postUpdateUserInfo = main('/UserHandler/UpdateUserInfo');

export const postUserInfoConditional = main('/UserHandler/GetUserInfoConditional');
export const postGetUserInfoConditional = postUserInfoConditional;
export const getSearchUsers = main('/UserHandler/SearchUser');
export const postSearchs = main('/UserHandler/GetSearchs');

export const postAttentionUser = main('/UserHandler/AttentionUser');
export const postCancelAttentionUser = main('/UserHandler/CancelAttentionUser');
export const postAttentions = main('/UserHandler/GetAttentions');
export const postGetFans = main('/UserHandler/GetFans');
export const getAttentionFans = main('/UserHandler/GetAttentionFans');
