import type { CorissaEntry } from '#/net/contract/items';
import type { AdvertRecord } from '#/net/contract/system';
import type { BeeLevel } from '#/net/contract/tasks';
import type { HoneyRecharge, VipPlan } from '#/net/contract/wallet';

const plan = (
  ID: number,
  Name: string,
  days: number,
  Price: number,
  ShowPrice: number,
): VipPlan & { days: number } => ({
  ...{ ID, Name, days, Price, ShowPrice },
  LocalCurrency: 'CNY',
  LocalCurrencyPrice: Math.round(Price * 0.92),
});

export const vipPlans = [
  plan(1, 'VIP 月卡', 31, 3800, 4800),
  plan(2, 'VIP 季卡', 93, 9800, 14400),
  plan(3, 'VIP 年卡', 366, 33800, 57600),
];

export const honeyRecharges: HoneyRecharge[] = [600, 3000, 6800, 12800, 32800, 64800].map((Amount, at) => ({
  ID: at + 1,
  Amount,
  HoneyAmount: Amount * 10,
}));

/** The yearly rate of the balance treasure. */
export const treasureRate = 0.0365;

const TITLES = ['普通用戶', '青銅合夥人', '白銀合夥人', '黃金合夥人', '鉑金合夥人', '鑽石合夥人'];

export const beeLevels: BeeLevel[] = TITLES.map((AdminReward, level) => ({
  UpgradeFee: level * level * 100000,
  UpgradeCondition: level * level * 50000,
  AdminReward,
  EnjoymentLevel: level,
  HashRateRatio: level * 5,
  IntegralExchangeRatio: 100 - level * 2,
  NodeReward: level * 2,
  P2PEstimatedIncome: level * 1200,
}));

export const reportTypes = Object.entries({
  色情低俗: ['露骨內容', '性暗示', '低俗表演'],
  違法違規: ['賭博詐騙', '違禁物品', '危險行為'],
  不實信息: ['虛假新聞', '標題黨', '斷章取義'],
  侵犯權益: ['抄襲搬運', '洩露隱私', '惡意誹謗'],
})
  .flatMap(([Kind, reasons]) => reasons.map((Describe) => ({ Kind, Describe })))
  .map((type, at) => ({ ID: at + 1, ...type }));

/** Adverts by the place that they were sold for. None opens with the app. */
export const adverts = (url: string): { place: 'LaunchOpen' | 'HomeOpen' | 'ScreenOpen'; advert: AdvertRecord }[] =>
  (['HomeOpen', 'ScreenOpen'] as const).map((place, at) => ({
    place,
    advert: {
      ID: at + 1,
      Image: `${url}/pictures/banner/${at + 1}.svg`,
      Goto: `${url}/productlist?id=${at + 1}`,
      Duration: 5,
      LaunchInterval: 0,
    },
  }));

export const contestants = (url: string): CorissaEntry[] =>
  ['葉芷晴', '方樂瑤', '蘇婉婷', '程思敏', '鍾雅文', '戴欣妍'].map((Name, at) => ({
    ID: at + 1,
    Name,
    Image: `${url}/pictures/portrait/${400 + at * 2}.svg`,
  }));
