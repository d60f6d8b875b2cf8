import type { ShopCalls } from '#/net/contract/shop';

export const gathers = ['精選好物', 'Kestro甄選', '直播好貨', '家居生活', '美妝個護', '數碼潮品'].map((name, at) => ({
  id: at + 1,
  name,
}));

export const mallBanners = (url: string): ShopCalls['GET /c/banners']['answer'] =>
  [1, 2, 3].map((id) => ({ id, image: `${url}/pictures/banner/${id}.svg`, href: `${url}/gather/${id}` }));

const GIFTS = [
  ['玫瑰', 100],
  ['棒棒糖', 200],
  ['小熊', 500],
  ['香檳', 1000],
  ['煙花', 3000],
  ['跑車', 9900],
  ['遊艇', 52000],
  ['火箭', 88800],
] as const;

export const liveGifts = (url: string) =>
  GIFTS.map(([name, price], at) => ({ id: at + 1, name, price, images: `${url}/pictures/gift/${at + 1}.svg` }));
