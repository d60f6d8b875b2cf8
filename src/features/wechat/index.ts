export { getWXPayParams, registerWeChat } from './wechat';
