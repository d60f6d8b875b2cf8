import dayjs from 'dayjs';
import type { Asset } from '../account/people';
import { DAY } from '../durations';
import { acknowledge, listed, main } from '../service';
import type { User, World } from '../world';

/** The income on one day, given as the number of days ago. */
const earned = (world: World, { wallet }: User, asset: Asset, daysAgo: number) =>
  wallet.bills
    .filter((bill) => bill.asset === asset && bill.Type === 1)
    .filter(({ at }) => dayjs(at).isSame(world.now() - daysAgo * DAY, 'day'))
    .reduce((sum, { Amount }) => sum + Amount, 0);

/** The accounts as the service names them; "Honey" and "Gold" are the same gold coins. */
const BOOKS = [
  { asset: 'Amount', field: 'Balance', list: 'Bills' },
  { asset: 'Honey', field: 'Honey', list: 'HoneyBills' },
  { asset: 'Honey', field: 'Gold', list: 'GoldBills' },
  { asset: 'HashRate', field: 'HashRate', list: 'HashRateBills' },
  { asset: 'Integration', field: 'Integration', list: 'IntegrationBills' },
] as const;

for (const { asset, field, list } of BOOKS) {
  main(`/UserHandler/${field}Stat`, ({ user, world }) => {
    const totals = {
      [`Today${field}`]: earned(world, user, asset, 0),
      [`Yesterday${field}`]: earned(world, user, asset, 1),
      [`Total${field}`]: user.wallet.totals[`Total${asset}`],
    };
    // The compiler does not know which of the five accounts this is.
    return { Data: totals as never };
  });

  main(`/UserHandler/${list}`, ({ body, user }) => {
    // The app asks for a 'recharge', which the bills call 'RECHARGE'.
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

acknowledge(
  '/UserHandler/DccCreateTransaction',
  '/UserHandler/DccQueryAddressInfo',
  '/UserHandler/DccQueryAddressMnemonicAndJson',
  '/UserHandler/PaymentCallback',
  '/UserHandler/PaymentRecord',
  '/Util/UtilHandler/GetBank',
);
