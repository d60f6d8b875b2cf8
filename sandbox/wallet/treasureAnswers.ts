import dayjs from 'dayjs';
import { listed, main, nextID, refuse, timeText } from '../service';
import { book } from './ledger';

main('/UserHandler/YuebaoStat', ({ user: { wallet }, world }) => ({
  Data: {
    YuebaoTotal: wallet.treasure,
    YuebaoTotalIncome: wallet.treasureIncome,
    YuebaoYesterdayIncome: Math.round((wallet.treasure * world.treasureRate) / 365),
  },
}));

main('/UserHandler/YuebaoBills', ({ body, user }) => {
  const { Day, Type } = body.Condition;
  const asksForIncome = Type === 1;
  const found = user.wallet.treasureBills
    .filter(({ at }) => dayjs(at).format('YYYYMMDD') === Day)
    // The bills' own `Type` is 1 for deposits, too.
    .filter(({ Remark }) => (Remark === '收益') === asksForIncome);
  return listed(found, body);
});

main('/Wallet/YuebaoConvert', ({ body, user, world }) => {
  const { wallet } = user;
  const isDeposit = body.ConvertType === 1;
  if (!isDeposit && wallet.treasure < body.ToAmount) refuse(3001, '餘額寶餘額不足');
  const change = isDeposit ? body.ToAmount : -body.ToAmount;
  const booking = isDeposit ? { kind: 'ToYuebao', remark: '轉出到余額寶' } : { kind: 'ToYue', remark: '余額寶轉入' };
  book(world, user, { asset: 'Amount', amount: -change, ...booking });
  wallet.treasure += change;
  const at = world.now();
  wallet.treasureBills.unshift({
    ID: nextID(wallet.treasureBills),
    Remark: isDeposit ? '轉入' : '轉出',
    Type: isDeposit ? 1 : -1,
    Amount: body.ToAmount,
    CreatedAt: timeText(at),
    at,
  });
  return {};
});
