export { getWXPayParams, registerWeChat, WXLogin } from './wechat';
