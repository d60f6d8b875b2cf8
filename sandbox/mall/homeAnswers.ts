import type { Activity, ActivitySlot, Sitem } from '#/net/contract/mall';
import { DAY, dateTimeText } from '../dates';
import { random } from '../random';
import { shop } from '../service';
import type { World } from '../world';
import { type PosterName, posters } from './posters';
import { buyersOf, toSitem } from './products';

const MENU: PosterName[] = [
  'home',
  'digital',
  'wear',
  'beauty',
  'food',
  'kitchen',
  'picks',
  'market',
  'compare',
  'all',
];
const FLASH_SALE_HOURS = [0, 8, 10, 12, 14, 16, 18, 20, 22];
const [STARTED, SELLING, UPCOMING] = [1, 2, 3];

const activity = ({ url }: World, kind: string, name: PosterName): Activity => ({
  id: Object.keys(posters).indexOf(name) + 1,
  image: `${url}/pictures/${kind}/${name}.webp`,
  href: url + posters[name].path,
});

const atHour = (time: number, hour: number) => new Date(time).setHours(hour, 0, 0, 0);

/** A few products, the same for the same start. The last one of a slot that is over has sold out. */
function offers({ products, users }: World, start: number, count: number, isOver: boolean): Sitem[] {
  const first = random(start / 60_000).int(0, products.length);
  return Array.from({ length: count }, (_, at) => {
    const product = toSitem(products[(first + at * 31) % products.length]!);
    const { int } = random(product.id);
    const limit = int(2, 10) * 50;
    const showNumSales = isOver && at === count - 1 ? limit : int(5, limit - 5);
    return { ...product, showNumSales, allStock: limit - showNumSales, avatars: buyersOf(users, product.id) };
  });
}

function flashSale(world: World): ActivitySlot[] {
  const now = world.now();
  const starts = [atHour(now - DAY, 20), ...FLASH_SALE_HOURS.map((hour) => atHour(now, hour))];
  const current = starts.findLast((start) => start <= now);
  return starts.map((start) => {
    const openType = start === current ? SELLING : start < now ? STARTED : UPCOMING;
    const Sitem = offers(world, start, 3, openType === STARTED);
    return { autoShow: Number(openType === SELLING), startAt: dateTimeText(start), openType, Sitem };
  });
}

const groupBuy = (world: World): ActivitySlot<Sitem>[] =>
  [STARTED, SELLING, UPCOMING].map((openType) => {
    const start = atHour(world.now() + (openType - SELLING) * DAY, 9);
    const Sitem = offers(world, start, 2, openType === STARTED);
    return { autoShow: Number(openType === SELLING), startAt: dateTimeText(start), openType, Sitem };
  });

shop('GET /c/home/activities', ({ world }) => ({
  homeIcon: MENU.map((name) => {
    const { image, href = '' } = activity(world, 'menuIcon', name);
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
