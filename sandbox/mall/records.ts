import type { MallBanner } from '#/net/contract/mall';
import { gathers } from './gathers';
import { createProducts } from './products';

/** The texts on the banners, by number. */
export const BANNER_TEXTS: [title: string, note: string][] = [
  ['夏日出遊季', '全場滿 HK$300 減 50'],
  ['把家變成咖啡館', '杯具與燈飾 低至六折'],
  ['新人見面禮', '註冊即領 HK$88 紅包'],
];

export const mallRecords = (url: string) => ({
  gathers,
  products: createProducts(url),
  mallBanners: BANNER_TEXTS.map((_, index): MallBanner => ({
    id: index + 1,
    image: `${url}/pictures/banner/${index + 1}.webp`,
    href: `${url}/productlist?id=${index + 1}`,
  })),
});
