import type { MallBanner } from '#/net/contract/mall';
import { gathers } from './gathers';
import { products } from './products';

/** The texts on the banners, by number. */
const bannerTexts: [title: string, note: string][] = [
  ['夏日出遊季', '全場滿 HK$300 減 50'],
  ['把家變成咖啡館', '杯具與燈飾 低至六折'],
  ['新人見面禮', '註冊即領 HK$88 紅包'],
];

const mallBanners = (url: string): MallBanner[] =>
  bannerTexts.map((_, index) => ({
    id: index + 1,
    image: `${url}/pictures/banner/${index + 1}.webp`,
    href: `${url}/productlist?id=${index + 1}`,
  }));

export const mallRecords = (url: string) => ({
  gathers,
  products: products(url),
  mallBanners: mallBanners(url),
  bannerTexts,
});
