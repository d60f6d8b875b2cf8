export { getWXPayParams, WXLogin, WXShare } from './wechat';
