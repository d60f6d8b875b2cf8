import { BigNumber } from 'bignumber.js';
import { listed, main, refuse } from '../service';
import { book } from '../wallet/ledger';
import { addressOf, moveTokens } from './ledger';
import { type Token, transferLimits } from './records';

/** The tokens' prices in CNY. */
const PRICES = { BNB: 4320.5, MIRELCOIN: 0.86, USDT: 7.12 };

main('/Wallet/CoinStat', ({ user }) => {
  const { coins } = user.wallet;
  const inCny = (token: Token) => new BigNumber(coins[token]).times(PRICES[token]).toFixed(2);
  return {
    Data: {
      BalanceBNB: coins.BNB,
      BalanceBNBCny: inCny('BNB'),
      BalanceMIRELCOIN: coins.MIRELCOIN,
      BalanceMIRELCOINCny: inCny('MIRELCOIN'),
      BalanceUSDT: coins.USDT,
      BalanceUSDTCny: inCny('USDT'),
    },
  };
});

main('/Wallet/GetRechargeInfo', ({ user }) => ({
  Data: { BscAddress: addressOf(user), Chain: 'BNB Smart Chain (BEP20)' },
}));

main('/Wallet/CoinBills', ({ body, user }) => {
  const found = user.wallet.coinBills.filter(({ CoinType }) => CoinType === body.CoinType);
  return listed(found, body);
});

const ADDRESS = /^0x[0-9a-f]{40}$/i;
const AMOUNT = /^(\d+\.?\d{0,18}|\.\d{1,18})$/;

main('/Wallet/BSCTransfer', ({ body, user, world }) => {
  const { CoinType: token, PayPassword, ToAddress = '', ToAmount = '' } = body;
  const { payPassword } = user.wallet;
  if (!token || !(token in transferLimits.WithdrawMin)) refuse(1001, '參數錯誤');
  if (!payPassword || payPassword !== PayPassword) refuse(1203, '安全密碼錯誤');

  const own = addressOf(user);
  const isOwn = ToAddress.toLowerCase() === own;
  if (!ADDRESS.test(ToAddress) || isOwn) refuse(1001, '無效的轉賬地址');
  if (!AMOUNT.test(ToAmount)) refuse(1001, '轉賬數量錯誤');
  const amount = new BigNumber(ToAmount);
  const fee = transferLimits.WithdrawFee[token];
  if (amount.lt(transferLimits.WithdrawMin[token])) refuse(1001, '不能小於最低數量');

  const at = world.now();
  const facts = { token, at, From: own, To: ToAddress, NetworkFee: fee, Gas: '0.000105' };
  moveTokens(user, { ...facts, amount: amount.negated(), Remark: '轉賬' });
  const payee = world.users.find((one) => addressOf(one) === ToAddress.toLowerCase());
  if (payee) moveTokens(payee, { ...facts, amount: amount.minus(fee), Remark: '收款' });
  return {};
});

/** The minimum exchange in points. */
const LEAST_EXCHANGE = 200;

main('/Wallet/IntegrationToMIRELCOIN', ({ body: { ToAmount }, user, world }) => {
  if (!Number.isInteger(ToAmount) || ToAmount < LEAST_EXCHANGE * 100)
    refuse(1001, `最低兌換不能低於${LEAST_EXCHANGE}積分`);
  book(world, user, { asset: 'Integration', amount: -ToAmount, kind: 'ToMIRELCOIN', remark: '積分兌換MIRELCOIN幣' });
  const { IntegralExchangeRatio: keptPercent = 0 } = world.beeLevels[user.info.BeeLevel] ?? {};
  const points = ToAmount / 100;
  const amount = new BigNumber(points).times(100 - keptPercent).div(100);
  moveTokens(user, { token: 'MIRELCOIN', amount, at: world.now(), To: addressOf(user), Remark: '積分兌換' });
  return {};
});
