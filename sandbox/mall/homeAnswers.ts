import type { ActivitySlot, Sitem } from '#/net/contract/mall';
import { DAY, HOUR, MINUTE } from '../durations';
import { random } from '../random';
import { shop } from '../service';
import type { World } from '../world';
import { menuNames, type PosterName, posters } from './posters';
import { buyersOf, isReduced, toSitem } from './products';

/** The start times of the flash sales, in hours relative to the current one. */
const FLASH_SALE_HOURS = [-24, -3, -2, -1, 0, 1, 2, 3, 4, 5];
const OPEN_TYPE = { started: 1, selling: 2, upcoming: 3 };

const activity = ({ url }: World, kind: string, name: PosterName) => ({
  id: Object.keys(posters).indexOf(name) + 1,
  image: `${url}/pictures/${kind}/${name}.webp`,
  href: url + posters[name].path,
});

/** The last full hour, which is on today's date in all time zones that differ from UTC by whole hours. */
const thisHour = (time: number) => Math.floor(time / HOUR) * HOUR;

/** A sale; `offset` is 0 for the current one and negative for earlier ones. */
const slot = (offset: number, start: number, Sitem: Sitem[]) => ({
  autoShow: Number(offset === 0),
  startAt: new Date(start).toISOString(),
  openType: offset === 0 ? OPEN_TYPE.selling : offset < 0 ? OPEN_TYPE.started : OPEN_TYPE.upcoming,
  Sitem,
});

/** Products at reduced prices, the same for the same start time. After a sale, its last product is sold out. */
function offers({ products, users }: World, start: number, count: number, isOver: boolean): Sitem[] {
  const reduced = products.filter(({ id }) => isReduced(id));
  const first = random(start / MINUTE).int(0, reduced.length);
  return Array.from({ length: count }, (_, index) => {
    // Steps of 31 lead to products of different types.
    const product = toSitem(reduced[(first + index * 31) % reduced.length]!);
    const { int } = random(product.id);
    const limit = int(2, 10) * 50;
    const showNumSales = isOver && index === count - 1 ? limit : int(5, limit - 5);
    return { ...product, showNumSales, allStock: limit - showNumSales, avatars: buyersOf(users, product.id) };
  });
}

const flashSale = (world: World): ActivitySlot[] =>
  FLASH_SALE_HOURS.map((offset) => {
    const start = thisHour(world.now()) + offset * HOUR;
    return slot(offset, start, offers(world, start, 3, offset < 0));
  });

const groupBuy = (world: World): ActivitySlot<Sitem>[] =>
  [-1, 0, 1].map((offset) => {
    const start = thisHour(world.now()) + offset * DAY;
    // The products stay the same for a day in UTC, although the start time moves with the hours.
    return slot(offset, start, offers(world, Math.floor(start / DAY) * DAY, 2, offset < 0));
  });

shop('GET /c/home/activities', ({ world }) => ({
  homeIcon: menuNames.map((name) => {
    const { image, href } = activity(world, 'menuIcon', name);
    return { name: posters[name].title, image, href };
  }),
  activityNewPeople: activity(world, 'activityStrip', 'welcome'),
  activityCapsule: [activity(world, 'activityStrip', 'travel')],
  activityTile: [
    activity(world, 'activityTall', 'cafe'),
    activity(world, 'activityTile', 'sound'),
    activity(world, 'activityTile', 'skin'),
  ],
  activitySeckill: flashSale(world),
  activityGroupBuy: groupBuy(world),
}));
