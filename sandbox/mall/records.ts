import type { MallBanner } from '#/net/contract/mall';
import { gathers } from './gathers';
import { products } from './products';

/** What the wide pictures say, by number. */
export const bannerTexts: [title: string, note: string][] = [
  ['夏日出遊季', '全場滿 HK$300 減 50'],
  ['把家變成咖啡館', '杯具與燈飾 低至六折'],
  ['新人見面禮', '註冊即領 HK$88 紅包'],
];

export const mallBanners = (url: string): MallBanner[] =>
  bannerTexts.map((_, at) => ({
    id: at + 1,
    image: `${url}/pictures/banner/${at + 1}.webp`,
    href: `${url}/productlist?id=${at + 1}`,
  }));

export const banks = [
  { code: '0103', name: '中國農業銀行' },
  { code: '0102', name: '中國工商銀行' },
  { code: '0105', name: '中國建設銀行' },
  { code: '0104', name: '中國銀行' },
  { code: '0308', name: '招商銀行' },
];

export const rechargeTiers = [100, 300, 500, 1000, 2000, 5000].map((dollars, at) => ({
  id: at + 1,
  name: `HK$${dollars}`,
  price: dollars * 100,
}));

export const mallRecords = (url: string) => ({
  gathers,
  products: products(url),
  mallBanners: mallBanners(url),
  bannerTexts,
  banks,
  rechargeTiers,
});
