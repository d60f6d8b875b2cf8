export { getWXPayParams, registerWeChat, WXLogin, WXShare } from './wechat';
