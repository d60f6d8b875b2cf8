import type { Sitem, TaobaoItem } from '#/net/contract/mall';
import { random } from '../random';
import { mentions } from '../search';
import { acknowledge, shop, shopPage, type Visit } from '../service';
import { ALL_PRODUCTS, isInGather } from './gathers';
import { lineOf, toSitem } from './products';
import { DEPARTMENTS, type Line, LINES } from './range';

const departmentId = (department: Line['department']) => DEPARTMENTS.indexOf(department) + 1;
const categoryId = (line: Line) => 101 + LINES.indexOf(line);

shop('GET /c/categories', ({ world }) =>
  DEPARTMENTS.map((name) => ({
    id: departmentId(name),
    name,
    category2: LINES.filter(({ department }) => department === name).map((line) => ({
      id: categoryId(line),
      name: line.category,
      extra: JSON.stringify({ image: [`${world.url}/pictures/product/${line.thing}-${categoryId(line)}.webp`] }),
    })),
  })),
);

function pageOfGather({ world, query, visitor }: Pick<Visit, 'world' | 'query' | 'visitor'>): Sitem[] {
  const gatherId = Number(query.gatherId) || ALL_PRODUCTS;
  const fits = (asked: string | undefined, id: number) => !asked || Number(asked) === id;
  const found = world.products.filter(
    ({ id }) =>
      isInGather(gatherId, id) &&
      fits(query.categoryId1, departmentId(lineOf(id).department)) &&
      fits(query.categoryId2, categoryId(lineOf(id))),
  );
  const shelf = visitor && query.needFile?.includes('shopSitem') ? world.anchorShops.get(visitor.info.ID) : undefined;
  return shopPage(found, query).map((product) => ({
    ...toSitem(product),
    GatherSitem: { gatherId, sitemId: product.id },
    shopSitem: shelf?.find(({ sitemId }) => sitemId === product.id),
  }));
}

shop('GET /c/items/gather', pageOfGather);

function asOutsideItem({ id, name, thumbnail, price }: Sitem): TaobaoItem {
  const { pick } = random(id);
  const dollars = (price / 100) * 0.85;
  return {
    item_basic_info: { pict_url: thumbnail, title: name },
    publish_info: {
      coupon_share_url: `//outside-shop.example/coupons/${id}`,
      click_url: `//outside-shop.example/items/${id}`,
    },
    price_promotion_info: {
      final_promotion_price: (Math.round(dollars * 10) / 10).toFixed(2),
      final_promotion_path_list: {
        final_promotion_path_map_data: [{ promotion_title: pick(['商品券', '官方立減', '跨店滿減']) }],
      },
      promotion_tag_list: {
        promotion_tag_map_data: ['包郵', pick(['七天無理由', '退貨包運費'])].map((tag_name) => ({ tag_name })),
      },
    },
  };
}

/** One product out of this many in the list of best sellers is from the outside shop. */
const OUTSIDE_EVERY = 11;

shop('GET /c/items/gatherMix', (visit) => {
  const isMixed = Number(visit.query.gatherId) === visit.world.shopConfig.gather?.xcxHome;
  return pageOfGather(visit).map((item) => (isMixed && item.id % OUTSIDE_EVERY === 0 ? asOutsideItem(item) : item));
});

/** Further search terms by type of product. */
const ALSO_KNOWN_AS: Partial<Record<Line['thing'], string>> = {
  bottle: '潔面露',
  jar: '面膜 眼霜 肌底精華液',
  lipstick: '口紅',
};

shop('GET /c/items/search', ({ query, world }) => {
  const found = world.products.filter(({ id, name }) => {
    const { thing, category, department } = lineOf(id);
    return mentions(query.keyword, name, category, department, ALSO_KNOWN_AS[thing]);
  });
  return shopPage(found, query).map((product) => ({
    ...toSitem(product),
    GatherSitem: { gatherId: ALL_PRODUCTS, sitemId: product.id },
  }));
});

shop('GET /c/items/top', ({ query, world }) => {
  const found = world.products
    .filter(({ id }) => id > Number(query.minId) && categoryId(lineOf(id)) === Number(query.cId))
    .slice(0, Number(query.pageSize));
  return { data: found.map((product) => asOutsideItem(toSitem(product))), minId: found.at(-1)?.id };
});

acknowledge('GET /c/comparison/brands');
