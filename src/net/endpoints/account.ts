import { main } from './endpoint';

export const postSignUp = main('/UserHandler/SignUp');
export const postSignInPassword = main('/UserHandler/SignIn');
export const postSignInVerifyCode = main('/UserHandler/SignInVerifyCode');
export const postForgetPassword = main('/UserHandler/SignInVerifyCode');
export const postSendVerifyCode = main('/UserHandler/SendVerifyCode');
export const authLogin = main('/UserHandler/AuthSignIn');
export const postQRCodeLogin = main('/UserHandler/AuthQRcodeLogin');

export const postGetUserInfo = main('/UserHandler/GetUserInfo');
export const postUpdateUserInfo = main('/UserHandler/UpdateUserInfo');
export const postAttentions = main('/UserHandler/GetAttentions');
