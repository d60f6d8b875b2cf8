import type { Bill, PaymentRequest } from '#/net/contract/wallet';
import { acknowledge, listed, main, nextID, refuse } from '../service';
import type { User, World } from '../world';
import { DAY, dateTimeText, dayOf } from '../dates';
import { book } from './ledger';
import { type Asset, inviteCodeOf } from '../account/people';
import { pay } from './payments';
import { countTask } from '../tasks/count';

/** What came in on the day that lies so many days back. */
const earned = (world: World, { wallet }: User, asset: Asset, daysAgo: number) =>
  wallet.bills
    .filter((bill) => bill.asset === asset && bill.Type === 1 && dayOf(bill.at) === dayOf(world.now() - daysAgo * DAY))
    .reduce((sum, { Amount }) => sum + Amount, 0);

const BOOKS = [
  { asset: 'Amount', field: 'Balance', stat: 'BalanceStat', list: 'Bills' },
  { asset: 'Honey', field: 'Honey', stat: 'HoneyStat', list: 'HoneyBills' },
  { asset: 'Honey', field: 'Gold', stat: 'GoldStat', list: 'GoldBills' },
  { asset: 'HashRate', field: 'HashRate', stat: 'HashRateStat', list: 'HashRateBills' },
  { asset: 'Integration', field: 'Integration', stat: 'IntegrationStat', list: 'IntegrationBills' },
] as const;

for (const { asset, field, stat, list } of BOOKS) {
  main(`/UserHandler/${stat}`, ({ user, world }) => {
    const totals = {
      [`Today${field}`]: earned(world, user, asset, 0),
      [`Yesterday${field}`]: earned(world, user, asset, 1),
      [`Total${field}`]: user.wallet.totals[`Total${asset}`],
    };
    return { Data: totals as never };
  });

  main(`/UserHandler/${list}`, ({ body, user }) => {
    const { Kind, Type } = body.Condition;
    const found = user.wallet.bills.filter(
      (bill) =>
        bill.asset === asset &&
        (!Kind || bill.kind.toLowerCase() === Kind.toLowerCase()) &&
        (!Type || bill.Type === Type),
    );
    return listed(found, body);
  });
}

main('/UserHandler/AmountStat', ({ user }) => ({ Data: user.wallet.totals }));

main('/Integration/Stat', ({ user: { wallet } }) => {
  const rewards = wallet.bills.filter(({ asset, kind }) => asset === 'Integration' && kind.endsWith('REWARD'));
  return {
    Data: {
      TotalIntegration: wallet.totals.TotalIntegration,
      RewardTotalIntegration: rewards.reduce((sum, { Amount }) => sum + Amount, 0),
    },
  };
});

// The balance treasure.

main('/UserHandler/YuebaoStat', ({ user: { wallet }, world }) => ({
  Data: {
    YuebaoTotal: wallet.treasure,
    YuebaoTotalIncome: wallet.treasureIncome,
    YuebaoYesterdayIncome: Math.round((wallet.treasure * world.treasureRate) / 365),
  },
}));

main('/UserHandler/YuebaoBills', ({ body, user }) => {
  const { Day, Type } = body.Condition;
  const isIncome = (bill: Bill) => bill.Remark === '收益';
  const found = user.wallet.treasureBills.filter((bill) => dayOf(bill.at) === Day && isIncome(bill) === (Type === 1));
  return listed(found, body);
});

main('/Wallet/YuebaoConvert', ({ body, user, world }) => {
  const { wallet } = user;
  const isIn = body.ConvertType === 1;
  if (!isIn && wallet.treasure < body.ToAmount) refuse(3001, '餘額寶餘額不足');
  const [kind, remark] = isIn ? ['ToYuebao', '轉出到余額寶'] : ['ToYue', '余額寶轉入'];
  book(world, user, { asset: 'Amount', amount: isIn ? -body.ToAmount : body.ToAmount, kind, remark });
  wallet.treasure += isIn ? body.ToAmount : -body.ToAmount;
  const at = world.now();
  wallet.treasureBills.unshift({
    ID: wallet.treasureBills.length + 1,
    Remark: isIn ? '轉入' : '轉出',
    Type: isIn ? 1 : -1,
    Amount: body.ToAmount,
    CreatedAt: dateTimeText(at),
    at,
  });
  return {};
});

// Cards, addresses and withdrawals.

main('/UserHandler/GetBank', ({ body, user }) => listed(user.wallet.banks, body));
main('/UserHandler/CreateBank', ({ body: { BankCode, BankName, Card }, user: { wallet } }) => {
  if (wallet.banks.some((bank) => bank.Card === Card)) refuse(1001, '此銀行卡已綁定');
  wallet.banks.push({ ID: nextID(wallet.banks), BankCode, BankName, Card });
  return {};
});
main('/UserHandler/DeleteBank', ({ body, user: { wallet } }) => {
  wallet.banks = wallet.banks.filter(({ ID }) => ID !== body.ID);
  return {};
});

main('/UserHandler/GetAddress', ({ body, user }) => listed(user.wallet.addresses, body));
main('/UserHandler/CreateAddress', ({ body: { Address, Chain }, user: { wallet }, world }) => {
  wallet.addresses.push({ ID: nextID(wallet.addresses), Address, Chain, CreatedAt: dateTimeText(world.now()) });
  return {};
});
main('/UserHandler/DeleteAddress', ({ body, user: { wallet } }) => {
  wallet.addresses = wallet.addresses.filter(({ ID }) => ID !== body.ID);
  return {};
});

main('/UserHandler/Withdraw', ({ body, user, world }) => {
  const { wallet } = user;
  const target =
    body.Kind === 1
      ? wallet.addresses.find(({ ID }) => ID === body.UserAddressID)
      : wallet.banks.find(({ ID }) => ID === body.UserBankID);
  if (!target) refuse(1001, '請選擇提現賬戶');
  book(world, user, { asset: 'Amount', amount: -body.Amount, kind: 'Withdraw', remark: '提現' });
  wallet.withdrawals.unshift({
    ID: nextID(wallet.withdrawals),
    Address: target && 'Address' in target ? target.Address : '',
    Amount: body.Amount,
    Status: 1,
    CreatedAt: dateTimeText(world.now()),
  });
  return {};
});
main('/UserHandler/GetWithdraw', ({ body, user }) => listed(user.wallet.withdrawals, body));

// What is bought through the payment service.

main('/UserHandler/GetBecomeVipConfig', ({ world }) => ({ Data: world.vipPlans }));
main('/Honey/GetHoneyRechargeConfig', ({ world }) => ({ List: world.honeyRecharges }));

/** Gold coins for a cent. */
const COINS_PER_CENT = 10;

/** Gold coins buy at once; everything else asks for money. */
function spendCoins(world: World, user: User, { VideoID, ResourceID }: PaymentRequest) {
  const videos = world.resources
    .filter(({ ID, Videos }) => ID === ResourceID || (!ResourceID && Videos.some((video) => video.ID === VideoID)))
    .flatMap(({ Videos }) => Videos)
    .filter(({ ID }) => (ResourceID ? !user.bought.has(`video:${ID}`) : ID === VideoID));
  if (!videos.length) refuse(1001, '沒有可購買的內容');
  const price = videos.reduce((sum, { Price }) => sum + Price, 0);
  book(world, user, { asset: 'Honey', amount: -price, kind: 'PAYMENT', remark: '解鎖劇集' });
  videos.forEach(({ ID }) => user.bought.add(`video:${ID}`));
}

function upgradePartner(world: World, user: User) {
  const next = world.beeLevels[user.info.BeeLevel + 1] ?? refuse(1001, '已是最高等級');
  if (!user.info.RecommendInviteCode) refuse(1001, '請先綁定邀請碼');
  book(world, user, { asset: 'Honey', amount: -next.UpgradeFee, kind: 'PAYMENT_BeeLevel', remark: '升級合夥人' });
  user.info.BeeLevel += 1;
  user.info.InviteCode ||= inviteCodeOf(user.info.ID);
  countTask(world, user, 'BecomeBee');
}

function order(world: World, user: User, asked: PaymentRequest) {
  switch (asked.Kind) {
    case 1: {
      const plan = world.vipPlans.find(({ ID }) => ID === asked.VipConfigID) ?? refuse(1001, '套餐不存在');
      const extend = () => {
        const from = Math.max(world.now(), Date.parse(user.info.VipExpire) || 0);
        Object.assign(user.info, { Level: 2, VipExpire: dateTimeText(from + plan.days * DAY) });
      };
      return { title: plan.Name, amount: plan.Price, deliver: extend };
    }
    case 2:
      return { title: '付費視頻', amount: 600, deliver: () => user.bought.add(`video:${asked.VideoID}`) };
    case 3:
      return { title: '盲盒', amount: 990, deliver: () => user.bought.add(`box:${asked.BoxesId}`) };
    case 11: {
      const config = world.honeyRecharges.find(({ ID }) => ID === asked.HoneyRechargeConfigID);
      const amount = config?.Amount ?? asked.HoneyPrice ?? refuse(1001, '請選擇充值金額');
      const coins = config?.HoneyAmount ?? amount * COINS_PER_CENT;
      const deliver = () => {
        book(world, user, { asset: 'Honey', amount: coins, kind: 'RECHARGE', remark: '充值金幣' });
        countTask(world, user, 'Recharge');
      };
      return { title: '充值金幣', amount, deliver };
    }
    default:
      return refuse(1001, '不支援的購買類型');
  }
}

main('/UserHandler/Payment', ({ body, user, world }) => {
  if (body.Kind === 12) spendCoins(world, user, body);
  else if (body.Kind === 21) upgradePartner(world, user);
  else
    return {
      Data: JSON.stringify({
        credentials: pay(world, user, { channel: body.Channel ?? '', ...order(world, user, body) }),
      }),
    };
  return { Data: '{}' };
});

acknowledge(
  '/UserHandler/DccCreateTransaction',
  '/UserHandler/DccQueryAddressInfo',
  '/UserHandler/DccQueryAddressMnemonicAndJson',
  '/UserHandler/PaymentCallback',
  '/UserHandler/PaymentRecord',
  '/Util/UtilHandler/GetBank',
);
