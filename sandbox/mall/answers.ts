import { refuse, shop } from '../service';
import { freightOf, plainAttributes, skuOf } from './stock';

shop('GET /c/gathers', ({ world }) => world.gathers);
shop('GET /c/banners', ({ world }) => world.mallBanners);

shop(
  'GET /c/items/self/one/:id',
  ({ params, world }) => world.products.find(({ id }) => id === Number(params.id)) ?? refuse(404, '商品已下架'),
);

shop('GET /c/shopCar/query', ({ user }) => ({ skus: user.cart }));

shop('PUT /c/shopCar/update', ({ body: { skuId, num }, user: { cart }, world }) => {
  // The app removes a SKU with the change -9999, which is more than a cart can hold.
  const count = (cart[skuId] ?? 0) + num;
  if (num > 0 && count > skuOf(world, skuId).stock) refuse(400, '庫存不足');
  if (count > 0) cart[skuId] = count;
  else delete cart[skuId];
  return { skus: cart };
});

shop('POST /c/skus/self', ({ body: { skuIds }, world }) => {
  const sitem = world.products
    .filter(({ Skus }) => Skus.some(({ id }) => skuIds.includes(id)))
    .map(({ id, name, Skus }) => ({
      id,
      name,
      Skus: Skus.map((sku) => ({ ...sku, attrText: plainAttributes(sku.attrText) })),
    }));
  const available = sitem.flatMap(({ Skus }) => Skus).filter(({ id, stock }) => stock > 0 && skuIds.includes(id));
  return { sitem, skuObj: Object.fromEntries(available.map((sku) => [sku.id, sku])) };
});

shop('GET /c/freight/query', ({ query, world }) => {
  const lines: { id: number; num: number }[] = JSON.parse(query.skus ?? '[]');
  return { totoalMoneyDelivery: freightOf(lines.map(({ id, num }) => ({ sku: skuOf(world, id), num }))) };
});

shop('GET /c/items/top/tpwd', ({ query, user, world }) => {
  if (!user.shop.topExpiredAt) refuse(400, '請先完成淘寶授權');
  return { clickUrl: `${world.url}/outside/items/${query.itemId}`, model: `￥${query.itemId}￥` };
});

shop('GET /c/auth/top/url', ({ user, world }) => ({ url: `${world.url}/outside/permissions/${user.info.ID}` }));
