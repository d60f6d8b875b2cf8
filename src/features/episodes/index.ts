export { judgePlay } from './judgePlay';
export {
  getMicroVideoPlayUri,
  getVideoPlayUri,
  handleChargePayment,
  handleGoldCoinConsumption,
  handleGoldCoinPayment,
  handleVipPayment,
} from './payToWatch';
