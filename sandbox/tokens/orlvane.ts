import dayjs from 'dayjs';
import type { CoinRecord } from '#/net/contract/wallet';
import { main, page, refuse } from '../service';
import type { World } from '../world';

/** The number of units per Orlvane coin. Transactions and withdrawals are counted in units. */
export const UNITS = 10 ** 12;

const earnedToday = (records: CoinRecord[], world: World) =>
  records
    .filter(({ Type, CreateAt }) => Type === 1 && dayjs(CreateAt * 1000).isSame(world.now(), 'day'))
    .reduce((sum, { Amount }) => sum + Amount, 0);

main('/UserHandler/GetUserIntegral', ({ body, user: { wallet }, world }) => ({
  List: page(wallet.integrals, body).items,
  TodayIntegral: earnedToday(wallet.integrals, world),
}));
main('/UserHandler/GetUserOrlvane', ({ body, user: { wallet }, world }) => ({
  List: page(wallet.orlvanes, body).items,
  TodayOrlvane: earnedToday(wallet.orlvanes, world) / UNITS,
}));
main('/UserHandler/GetOrlvaneWithdraw', ({ body, user }) => ({
  List: page(user.wallet.orlvaneWithdrawals, body).items,
}));
main('/UserHandler/OrlvaneWithdraw', () => refuse(3001, '該功能正在內測中，敬請期待'));
