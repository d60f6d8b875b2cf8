import type { MallBanner, Sku } from '#/net/contract/mall';
import type { Thing } from '../pictures/product';

export const gathers = ['精選好物', 'Kestro甄選', '直播好貨', '家居生活', '美妝個護', '數碼潮品'].map((name, at) => ({
  id: at + 1,
  name,
}));

/** What the wide pictures say, by number. */
export const bannerTexts: [title: string, note: string][] = [
  ['夏日出遊季', '全場滿 HK$300 減 50'],
  ['把家變成咖啡館', '杯具與燈飾 低至六折'],
  ['新人見面禮', '註冊即領 HK$88 紅包'],
];

export const mallBanners = (url: string): MallBanner[] =>
  bannerTexts.map((_, at) => ({
    id: at + 1,
    image: `${url}/pictures/banner/${at + 1}.svg`,
    href: `${url}/productlist?id=${at + 1}`,
  }));

const GIFTS: [name: string, price: number][] = [
  ['玫瑰', 100],
  ['棒棒糖', 200],
  ['小熊', 500],
  ['香檳', 1000],
  ['煙花', 3000],
  ['跑車', 9900],
  ['遊艇', 52000],
  ['火箭', 88800],
];

export const liveGifts = (url: string) =>
  GIFTS.map(([name, price], at) => ({ id: at + 1, name, price, images: `${url}/pictures/gift/${at + 1}.svg` }));

/** Prices in cents; each choice is a SKU. */
const PRODUCTS: [thing: Thing, name: string, price: number, attribute: string, choices: string[]][] = [
  ['mug', '手作陶瓷咖啡杯 350ml', 12800, '顏色', ['炭灰', '奶白', '海藍']],
  ['headphones', '頭戴式降噪耳機 續航四十小時', 89900, '顏色', ['石墨', '玫瑰']],
  ['sneaker', '輕量緩震跑鞋', 56800, '尺碼', ['39', '40', '41', '42', '43']],
  ['backpack', '防潑水通勤背囊 20L', 39800, '顏色', ['深藍', '橄欖']],
  ['lamp', '暖光布罩枱燈', 26800, '光源', ['三段調光', '無段調光']],
  ['watch', '簡約皮帶腕錶', 68000, '錶帶', ['黑', '啡']],
  ['plant', '龜背竹 連陶盆', 15800, '高度', ['40cm', '60cm']],
  ['bottle', '玫瑰保濕爽膚水 200ml', 18800, '裝數', ['一支', '兩支裝']],
  ['camera', '復古即影即有相機', 78800, '顏色', ['湖綠', '米白']],
  ['teapot', '手拉坯白瓷茶壺', 32800, '容量', ['300ml', '500ml']],
  ['shirt', '重磅純棉短袖 T 恤', 16800, '尺碼', ['S', 'M', 'L', 'XL']],
  ['speaker', '木紋藍牙喇叭', 45800, '顏色', ['胡桃木', '楓木']],
  ['cushion', '海浪提花抱枕', 9800, '顏色', ['墨藍', '沙色']],
  ['phone', '輕薄手機 256GB', 468000, '顏色', ['墨綠', '月白']],
];

export interface Product {
  id: number;
  name: string;
  image: string;
  Skus: Sku[];
}

export const products = (url: string): Product[] =>
  PRODUCTS.map(([thing, name, price, attribute, choices], at) => {
    const id = 501 + at;
    return {
      id,
      name,
      image: `${url}/pictures/product/${thing}-${id}.svg`,
      Skus: choices.map((choice, index) => ({
        id: id * 100 + index + 1,
        sitemId: id,
        name,
        image: `${url}/pictures/product/${thing}-${id + index * 31}.svg`,
        attrText: `${attribute}:${choice}`,
        price,
        stock: index === choices.length - 1 && at % 4 === 0 ? 0 : 120 - index * 13,
      })),
    };
  });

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
  liveGifts: liveGifts(url),
  banks,
  rechargeTiers,
});
