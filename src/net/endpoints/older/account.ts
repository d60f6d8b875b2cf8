import { older } from './endpoint';

export const signUp = older('/UserHandler/SignUp');
export const registerPhone = signUp;
export const signIn = older('/UserHandler/SignIn');
export const loginPassWord = signIn;
export const loginPhone = older('/UserHandler/RegisterPhone');
export const forgetPassWord = older('/UserHandler/RegisterPhone');
export const getSmsCode = older('/UserHandler/GetSmsCode');
export const getVerifyImage = older('/UserHandler/GetVerifyImage');

export const getUserInfo = older('/UserHandler/GetUserInfo');
export const getUserInfoConditional = older('/UserHandler/GetUserInfoConditional');
export const updateUserInfo = older('/UserHandler/UpdateUserInfo');
export const getSearchs = older('/UserHandler/GetSearchs');
export const createFeedback = older('/UserHandler/CreateFeedback');

export const getAttentions = older('/UserHandler/GetAttentions');
export const getUserFans = older('/UserHandler/GetUserFans');
export const attentionUser = older('/UserHandler/AttentionUser');
export const cancelAttentionUser = older('/UserHandler/CancelAttentionUser');
