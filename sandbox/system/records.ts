import type { RegionNode } from '#/net/contract/orders';
import type { ShopConfig } from '#/net/contract/shop';
import type { AdvertRecord, AppVersion, SysConfigEntry } from '#/net/contract/system';
import { feedAdverts } from '../content/adverts';
import { DAILY, FIRST } from '../tasks/records';
import { UNITS } from '../tokens/orlvane';
import { transferLimits } from '../tokens/records';
import { treasureRate } from '../wallet/records';

const sysConfig = (url: string): SysConfigEntry[] => [
  { Key: 'emqxUrl', Value: `${url.replace('http', 'ws')}/mqtt` },
  { Key: 'cloudFileSize', Value: '2' },
  { Key: 'watchLiveDuration', Value: '5' },
  { Key: 'withdrawMin', Value: '10000' },
  { Key: 'withdrawFeeRatio', Value: '1' },
  { Key: 'withdrawTime', Value: '00:00-24:00' },
  { Key: 'coinRecommendRewardRatio', Value: '10' },
  { Key: 'walletConfig', Value: JSON.stringify(transferLimits) },
  // In percent per day.
  { Key: 'yuebaoIncomeRate', Value: String((treasureRate * 100) / 365) },
  { Key: 'orlvaneWithdrawNetwork', Value: '["Orlvane Mainnet"]' },
  { Key: 'orlvaneWithdrawFee', Value: String(UNITS / 2) },
  { Key: 'orlvaneLeastWithdraw', Value: String(10 * UNITS) },
  { Key: 'jianti', Value: '国语东车马门问见长风飞鱼鸟龙万与丰个为书买乱争亚产亲从仓价众优会传伤伦体' },
  { Key: 'fanti', Value: '國語東車馬門問見長風飛魚鳥龍萬與豐個為書買亂爭亞產親從倉價眾優會傳傷倫體' },
  { Key: 'tn', Value: `${url}/tarnel` },
  { Key: 'serviceContact', Value: JSON.stringify({ Whatsapp: '+852 3000 1234', Telegram: 'kestro_service' }) },
  {
    Key: 'firstTaskRewardConfig',
    Value: JSON.stringify(
      Object.fromEntries(Object.entries(FIRST).map(([task, { reward }]) => [`${task}HashRate`, reward])),
    ),
  },
  {
    Key: 'dailyTaskRewardConfig',
    Value: String(Object.values(DAILY).reduce((sum, { reward }) => sum + reward, 0)),
  },
];

const appVersions = (url: string): AppVersion[] => [
  {
    AndroidCurrentVersion: '1.0.0',
    AndroidMinVersion: '1.0.0',
    AndroidDes: '首個正式版本,修復已知問題',
    AndroidDownloadURL: `${url}/download/kestro.apk`,
    DownloadPage: `${url}/download`,
    IosCurrentVersion: '1.0.0',
    IosMinVersion: '1.0.0',
    IosDes: '首個正式版本,修復已知問題',
  },
];

const shopConfig: ShopConfig = {
  deductionScale: 0.2,
  gather: { xcxHome: 1, recommend: 2 },
  homePage: { live: 3 },
  liveGift: { aCon: 60 },
  pickGatherId: 2,
  pollen: {},
  pollenDict: { sign: '每日簽到', share: '分享商品', order: '購物獎勵', invite: '邀請好友', exchange: '兌換禮品' },
};

/** The parts of a region. Their IDs begin with the region's: 81, 8101, 810101. */
const partsOf = (region: number, names: string[]) =>
  names.map((name, index): RegionNode => ({ id: region * 100 + index + 1, name, Children: [] }));

function province(id: number, name: string, districts: Record<string, string[]>): RegionNode {
  const cities = partsOf(id, Object.keys(districts));
  return { id, name, Children: cities.map((city) => ({ ...city, Children: partsOf(city.id, districts[city.name]!) })) };
}

/** Provinces with their cities and districts. */
const regions = [
  province(81, '香港特別行政區', {
    香港島: ['中西區', '灣仔區', '東區', '南區'],
    九龍: ['油尖旺區', '深水埗區', '九龍城區', '黃大仙區', '觀塘區'],
    新界: ['葵青區', '荃灣區', '屯門區', '元朗區', '北區', '大埔區', '沙田區', '西貢區', '離島區'],
  }),
  province(82, '澳門特別行政區', {
    澳門半島: ['花地瑪堂區', '聖安多尼堂區', '大堂區', '望德堂區', '風順堂區'],
    離島: ['嘉模堂區', '聖方濟各堂區'],
  }),
  province(71, '臺灣省', {
    臺北市: ['中正區', '大同區', '中山區', '松山區', '大安區', '信義區'],
    臺中市: ['中區', '西區', '北區', '西屯區'],
    高雄市: ['新興區', '鹽埕區', '左營區', '鳳山區'],
  }),
  province(44, '廣東省', {
    廣州市: ['越秀區', '海珠區', '荔灣區', '天河區', '白雲區', '番禺區'],
    深圳市: ['羅湖區', '福田區', '南山區', '寶安區', '龍崗區'],
    珠海市: ['香洲區', '斗門區', '金灣區'],
  }),
];

interface PlacedAdvert {
  place: 'LaunchOpen' | 'HomeOpen' | 'ScreenOpen';
  advert: AdvertRecord;
}

const hallAdvert = (url: string): PlacedAdvert => ({
  place: 'ScreenOpen',
  advert: {
    ID: 1,
    Image: `${url}/pictures/banner/1.webp`,
    Goto: `${url}/productlist?id=1`,
    Duration: 5,
    LaunchInterval: 0,
  },
});

export const systemRecords = (url: string) => ({
  sysConfig: sysConfig(url),
  appVersions: appVersions(url),
  shopConfig,
  regions,
  adverts: [...feedAdverts(url), hallAdvert(url)],
});
