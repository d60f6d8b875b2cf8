import type { ProductAward, SelfProduct, Sitem, Sku } from '#/net/contract/mall';
import type { User } from '../account/people';
import { type PaintName, paintNames, paintOf } from '../pictures/product';
import { SHOT_COUNT } from '../pictures/productStory';
import { type Random, random } from '../random';
import { BRANDS, type Line, LINES } from './range';
import { REASONS } from './reasons';

type Product = SelfProduct & { Skus: Sku[] };

export const FIRST_PRODUCT = 501;
const PRODUCTS_PER_LINE = 22;

export const COLOURS: Record<PaintName, string> = {
  red: '珊瑚紅',
  blue: '海藍',
  green: '湖綠',
  yellow: '薑黃',
  grey: '炭灰',
  pink: '霧粉',
  white: '奶白',
};

/** The names of attributes begin with their position. */
export const COLOUR_ATTRIBUTE = '1_顏色';

/** The type of a product, which follows from its ID. */
export const lineOf = (id: number) => LINES[(id - FIRST_PRODUCT) % LINES.length]!;

/** The words of a product's name. With 4 models, 4 merits and 5 brands, a type's first 80 products differ. */
export function wordsOf(id: number) {
  const { department, models, merits } = lineOf(id);
  const index = id - FIRST_PRODUCT;
  // The number of earlier products of the same type.
  const turn = Math.floor(index / LINES.length);
  const brands = BRANDS[department];
  const firstMerit = Math.floor(turn / models.length);
  return {
    brand: brands[(turn + (index % LINES.length)) % brands.length]!,
    model: models[turn % models.length]!,
    merits: merits.map((_, place) => merits[(firstMerit + place) % merits.length]!),
  };
}

export const isReduced = (id: number) => id % 5 === 0;

export function awardOf(price: number): ProductAward {
  const share = (percent: number) => Math.floor((price * percent) / 100);
  const rewards = (percent: number) => ({ returnMoney: share(percent), returnPollen: Math.floor(share(percent) / 50) });
  return [
    { returnDeduction: share(3), ...rewards(2) },
    { 11: rewards(0), 22: rewards(6), 31: rewards(9), 32: rewards(12) },
  ];
}

const WAREHOUSES = ['香港 葵涌', '廣東 深圳', '廣東 東莞', '台灣 新北'];
// The delivery fee, and the price from which a small product or a whole sample order is delivered free, in cents.
export const FREIGHT = 3000;
export const FREE_FREIGHT_FROM = 50000;

const shippingOf = ({ isBulky }: Line, price: number): Pick<Sku, 'freight' | 'freightType'> =>
  isBulky ? { freight: 4000, freightType: 2 } : { freight: price < FREE_FREIGHT_FROM ? FREIGHT : 0, freightType: 1 };

function choicesOf(id: number, { option, hasOneColour }: Line, { int }: Random) {
  const first = paintNames.indexOf(paintOf(id));
  const paints = Array.from(
    { length: hasOneColour ? 1 : int(2, 4) },
    (_, index) => paintNames[(first + index) % paintNames.length]!,
  );
  const colour = { name: COLOUR_ATTRIBUTE, values: paints.map((paint) => COLOURS[paint]) };
  const other = option && { name: `2_${option.name}`, values: option.values };
  const attrs = [!hasOneColour && colour, other].filter((attr) => !!attr);
  return { paints, attrs: attrs.length ? attrs : [{ name: '規格', values: ['默認'] }] };
}

/** All combinations of attribute values, as arrays of indexes. */
const combinations = (attrs: { values: string[] }[]) =>
  attrs.reduce<number[][]>(
    (all, { values }) => all.flatMap((some) => values.map((_, index) => [...some, index])),
    [[]],
  );

function createProduct(url: string, id: number): Product {
  const dice = random(id);
  const { real, int, pick, chance } = dice;
  const line = lineOf(id);
  const { brand, model, merits } = wordsOf(id);
  const name = [brand, model, ...merits.slice(0, 2)].join(' ');
  // In cents, just below a multiple of ten dollars.
  const price = Math.round((line.price * real(0.7, 1.35)) / 10) * 1000 - pick([100, 200, 200, 10]);
  const shipping = shippingOf(line, price);
  const { paints, attrs } = choicesOf(id, line, dice);
  const picture = (kind: string, paint = '') =>
    `${url}/pictures/${kind}/${line.thing}-${id}${paint && `-${paint}`}.webp`;

  const Skus = combinations(attrs).map((places, index): Sku => {
    // A choice of colours is always the first attribute, an option the last.
    const ownPrice = price + (line.option?.step ?? 0) * places.at(-1)! * 100;
    return {
      id: id * 100 + index + 1,
      sitemId: id,
      name,
      image: picture('product', paints[line.hasOneColour ? 0 : places[0]!]),
      attrText: attrs.map((attr, at) => `${attr.name}:${attr.values[places[at]!]}`).join(','),
      price: ownPrice,
      stock: index > 0 && chance(0.2) ? 0 : int(20, 160),
      award: awardOf(ownPrice),
      ...shipping,
    };
  });
  return {
    id,
    name,
    thumbnail: picture('product'),
    thumbnailExtra: picture('productRow'),
    price,
    extraPrice: JSON.stringify({
      bazaar: Math.ceil((price * (real(1.04, 1.2) + (isReduced(id) ? 0.35 : 0))) / 1000) * 1000,
      jd: id % 3 ? price + 2000 : 0,
      tb: id % 2 ? price + 1500 : 0,
    }),
    award: awardOf(price),
    rewardGold: pick([0, 0, 100, 500]),
    showNumSales: int(30, 1800),
    extra: JSON.stringify({ followNum: int(200, 36000) }),
    attrs: JSON.stringify(attrs),
    // Food is delivered to Hong Kong and Macau only, everything else also to Taiwan and Guangdong.
    receiptRegion: line.department === '食品茶飲' ? '81,82' : '81,82,71,44',
    sendAddress: line.isBulky ? WAREHOUSES[0] : pick(WAREHOUSES),
    type: 1,
    describe: REASONS[line.thing],
    medias: JSON.stringify(
      Array.from({ length: SHOT_COUNT }, (_, index) => ({ u: `${url}/pictures/productShot/${id}-${index + 1}.jpg` })),
    ),
    persentation: ['productHero', 'productDetails', 'productFacts']
      .map((part) => `${url}/pictures/${part}/${id}.jpg`)
      .join(),
    // Only the first product of each type has a video, because the video shows that product's colours.
    video: line.hasVideo && id < FIRST_PRODUCT + LINES.length ? `${url}/media/products/${line.thing}.mp4` : '',
    Gather: { id: 1, deductionDivisor: 1 },
    Skus,
  };
}

export const createProducts = (url: string) =>
  Array.from({ length: PRODUCTS_PER_LINE * LINES.length }, (_, index) => createProduct(url, FIRST_PRODUCT + index));

/** A product as in lists: without the details of its page, but with its total stock. */
export function toSitem(product: Product): Sitem {
  const { id, name, thumbnail, thumbnailExtra, price, extraPrice, award, rewardGold, showNumSales, extra } = product;
  return {
    id,
    name,
    thumbnail,
    thumbnailExtra,
    price,
    extraPrice,
    award,
    rewardGold,
    showNumSales,
    extra,
    allStock: product.Skus.reduce((sum, { stock }) => sum + stock, 0),
  };
}

/** A product's recent buyers: six users in a row, or the last five, but never the sample login, which is the first. */
export function buyersOf(users: User[], productId: number) {
  const first = random(productId).int(1, users.length - 5);
  return users.slice(first, first + 6).map(({ info }) => ({ avatarUrl: info.Portrait }));
}
