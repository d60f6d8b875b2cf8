import { SAMPLE_LOGIN } from '../account/people';
import { DAY, HOUR } from '../durations';
import { random } from '../random';
import { timeText } from '../service';
import { STRANGER } from '../tokens/samples';
import type { User, World } from '../world';
import { createWithdrawal, WITHDRAWAL_STATUS } from './income';
import { book, type Movement } from './ledger';

const CARDS = [
  { id: 1, bankName: '中國銀行', cardId: '6217850000001234567' },
  { id: 2, bankName: '招商銀行', cardId: '6225880145678820' },
];

/** Fills the sample login's top-ups, bank cards and withdrawals in the shop service. */
export function fillShopWallet(user: User, now: number) {
  const dateOf = (days: number) => new Date(now - days * DAY - random(days).int(1, 14 * HOUR)).toISOString();
  user.recharges = [50000, 30000, 100000, 10000, 200000, 50000, 30000, 100000, 10000, 30000, 50000, 100000].map(
    (moneyPay, index) => ({ id: 990012 - index, moneyPay, payAt: dateOf(index * 9) }),
  );
  user.anchorCards = [...CARDS];
  user.anchorWithdrawals = [
    { status: WITHDRAWAL_STATUS.pending, money: 12000 },
    { status: WITHDRAWAL_STATUS.done, money: 20000 },
    { status: WITHDRAWAL_STATUS.failed, money: 20000 },
    { status: WITHDRAWAL_STATUS.done, money: 8850 },
  ].map(({ status, money }, index) => createWithdrawal(CARDS[index % CARDS.length]!, money, status, dateOf(index * 6)));
}

const DEPOSIT = 50000;

/** Fills the sample login's money, gold coins and computing power in the main service. */
export function fillWallet(world: World, user: User) {
  const now = world.now();
  const { wallet } = user;
  const movements: Movement[] = [
    { asset: 'Amount', amount: 300000, kind: 'Admin_Recharge', remark: '管理充值' },
    { asset: 'Amount', amount: 12800, kind: 'RecommendReward', remark: '推薦獎勵' },
    { asset: 'Amount', amount: -3800, kind: 'PAYMENT', remark: 'VIP 月卡' },
    { asset: 'Amount', amount: -DEPOSIT, kind: 'ToYuebao', remark: '轉出到余額寶' },
    { asset: 'Honey', amount: 68000, kind: 'RECHARGE', remark: '充值金幣' },
    { asset: 'Honey', amount: -600, kind: 'PAYMENT', remark: '解鎖劇集' },
    { asset: 'HashRate', amount: 5000, kind: 'BecomeBee', remark: '成為合夥人獎勵算力' },
    { asset: 'HashRate', amount: 300, kind: 'WatchLive', remark: '每日觀看直播3分鐘' },
    { asset: 'Integration', amount: 230000, kind: 'HashRate2CONVERT', remark: '算力轉換積分' },
    { asset: 'Integration', amount: 38000, kind: 'NODE_VIP_REWARD', remark: '節點VIP獎勵' },
  ];
  movements.forEach((movement, index) => {
    book(world, user, movement);
    const at = now - (movements.length - index) * 9 * HOUR;
    Object.assign(wallet.bills[0]!, { at, CreatedAt: timeText(at) });
  });
  wallet.treasure = DEPOSIT;
  wallet.treasureIncome = 1265;
  const income = { Remark: '收益', Amount: 5 };
  wallet.treasureBills = [income, income, income, { Remark: '轉入', Amount: DEPOSIT }].map((bill, days) => {
    const at = now - days * DAY;
    return { ...bill, ID: 4 - days, Type: 1, at, CreatedAt: timeText(at) };
  });
  wallet.payPassword = SAMPLE_LOGIN.payPassword;
  wallet.banks.push(
    { ID: 1, BankCode: '0104', BankName: '中國銀行', Card: '6217850012344567' },
    { ID: 2, BankCode: '0308', BankName: '招商銀行', Card: '6225880145678820' },
  );
  wallet.addresses.push({
    ID: 1,
    Address: STRANGER,
    Chain: 'BNB Smart Chain(BEP20)',
    CreatedAt: timeText(now - 30 * DAY),
  });
  wallet.withdrawals.push(
    {
      ID: 2,
      Address: '',
      Amount: 30000,
      Status: 3,
      RefuseRemark: '持卡人姓名與實名資料不符',
      CreatedAt: timeText(now - 12 * DAY),
    },
    { ID: 1, Address: STRANGER, Amount: 80000, Status: 4, CreatedAt: timeText(now - 25 * DAY) },
  );
}
