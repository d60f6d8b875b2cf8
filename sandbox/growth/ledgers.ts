import type { PollenRecord } from '#/net/contract/shop';
import { fansOf } from '../account/users';
import { shop, type Visit } from '../service';
import { recommendedBy } from './team';

type Movement = Pick<PollenRecord, 'id' | 'change'>;

/** One page of records. `minId` is the last ID of the previous page; for the first page it is 1, empty or missing. */
const pageOf = <Item extends Movement>(records: Item[], { minId = '', pageSize = '10' }: Visit['query'] = {}) =>
  records.filter(({ id }) => Number(minId) <= 1 || id < Number(minId)).slice(0, Number(pageSize));

const isIncome = ({ change }: Movement) => change > 0;
const isSpending = (record: Movement) => !isIncome(record);
const earnedIn = (records: Movement[]) => records.filter(isIncome).reduce((sum, { change }) => sum + change, 0);

shop('GET /c/deduction', ({ user }) => ({ consumableDeduction: user.deduction }));
shop('GET /c/deduction/details', ({ user: { deduction, lockedDeduction, deductions } }) => ({
  consumableDeduction: deduction,
  lockedDeduction,
  totalDeduction: earnedIn(deductions),
  earnList: pageOf(deductions.filter(isIncome)),
  payList: pageOf(deductions.filter(isSpending)),
}));
shop('GET /c/deduction/list', ({ query, user }) =>
  pageOf(user.deductions.filter(query.type === '0' ? isSpending : isIncome), query),
);

shop('GET /c/home/pollen', ({ user: { shopStats, lockedPollen, pollens } }) => ({
  consumable: shopStats.pollen,
  locked: lockedPollen,
  total: earnedIn(pollens),
  list: pageOf(pollens),
}));
shop('GET /c/pollens', ({ query, user }) => pageOf(user.pollens, query));

/** How many fans are marked as new. */
const NEW_FANS = 2;

shop('GET /c/home/fan', ({ user, world }) => {
  const fans = fansOf(world, user.info.ID);
  return {
    direct: fans.length,
    newFans: Math.min(NEW_FANS, fans.length),
    list: fans.map((fan, index) => ({
      name: fan.info.NickName,
      avatarUrl: fan.info.Portrait,
      numInvited: recommendedBy(world, fan).length,
      new: index < NEW_FANS,
    })),
  };
});
