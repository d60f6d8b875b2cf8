import type { PinSlot } from '#/net/contract/liveRooms';
import { buyersOf } from '../mall/products';
import { refuse, shop, shopPage, type Visit } from '../service';
import { liveOf, ownLive, pin, shelfProducts, showPins } from './lives';

function pageOfShelf(ids: number[], { world, query }: Pick<Visit, 'world' | 'query'>) {
  const entries = shelfProducts(world, ids).map((product) => ({
    Sitem: { ...product, avatars: buyersOf(world.users, product.id) },
  }));
  return { data: shopPage(entries, query), count: entries.length };
}

shop('GET /c/user/Live/sitems', (visit) => {
  const live = liveOf(visit.world, visit.query.liveId);
  return { ...pageOfShelf(live.sitemIds, visit), ...showPins(live) };
});

const pinnedIn = (slot: PinSlot) => (slot.cancel ? undefined : slot.sitemId);

shop('POST /c/user/Live/sitems', ({ body, user, world }) => {
  // This call takes numbers only, while a room opened by a link has its ID as text.
  if (typeof body.liveId !== 'number') refuse(400, '參數錯誤');
  pin(world, ownLive(world, user, body.liveId), { current: pinnedIn(body.current), next: pinnedIn(body.next) });
  return {};
});

shop('GET /c/user/shop/sitems', (visit) => {
  const { userId, isSale } = visit.query;
  const ids = (visit.world.anchorShops.get(Number(userId) || visit.user.info.ID) ?? [])
    .filter((entry) => !isSale || entry.isSale === (isSale === '1'))
    .map(({ sitemId }) => sitemId);
  return pageOfShelf(ids, visit);
});

shop('POST /c/user/shop/sitems', ({ body, user, world }) => {
  const { addSitems = [], updateSitems = [], removeSitemIds = [] } = body;
  const changed = [...addSitems, ...updateSitems].map(({ sitemId, isSale }) => ({ sitemId, isSale: !!isSale }));
  const replaced = [...removeSitemIds, ...changed.map(({ sitemId }) => sitemId)];
  const kept = world.anchorShops.get(user.info.ID)?.filter(({ sitemId }) => !replaced.includes(sitemId)) ?? [];
  world.anchorShops.set(user.info.ID, [...changed, ...kept]);
  return {};
});
