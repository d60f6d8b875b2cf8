import type { SelectOption } from '#/components';
import type { WalletTotals } from '#/net/contract/wallet';
import {
  getBalanceStat,
  getBills,
  getHashRateBills,
  getHashRateStat,
  getHoneyBills,
  getHoneyStat,
  getIntegrationBills,
  getIntegrationStatTotal,
} from '#/net/endpoints/wallet';

export interface DayTotals {
  today: number;
  yesterday: number;
  total: number;
}

/** One kind of what a wallet holds. Amounts are hundredths. */
export interface Asset {
  loadTotals: () => Promise<DayTotals>;
  /** Where the store keeps its total. */
  field: keyof WalletTotals;
  getBills: (...request: Parameters<typeof getBills>) => ReturnType<typeof getBills>;
  rewards: SelectOption<string>[];
}

const options = (labels: Record<string, string>) => Object.entries(labels).map(([value, label]) => ({ value, label }));

export const BALANCE = 1;
export const GOLD_COINS = 2;
export const HASH_RATE = 3;
export const POINTS = 4;

export const assets: Record<number, Asset> = {
  [BALANCE]: {
    async loadTotals() {
      const { Data } = await getBalanceStat({ body: {} });
      return { today: Data?.TodayBalance ?? 0, yesterday: Data?.YesterdayBalance ?? 0, total: Data?.TotalBalance ?? 0 };
    },
    field: 'TotalAmount',
    getBills,
    rewards: options({
      ToYue: '轉出到余額',
      ToYuebao: '轉出到余額寶',
      RecommendReward: '推薦獎勵',
      P2PReward: '點對點獎勵',
      ADMINReward: '管理獎勵',
      Admin_Recharge: '管理充值',
      REWARD: '直播打賞',
      PAYMENT: '支付',
      Withdraw: '提現',
      Test: '測試',
    }),
  },
  [GOLD_COINS]: {
    async loadTotals() {
      const { Data } = await getHoneyStat({ body: {} });
      return { today: Data?.TodayHoney ?? 0, yesterday: Data?.YesterdayHoney ?? 0, total: Data?.TotalHoney ?? 0 };
    },
    field: 'TotalHoney',
    getBills: getHoneyBills,
    rewards: options({ RECHARGE: '充值', PAYMENT_BeeLevel: '支付視頻' }),
  },
  [HASH_RATE]: {
    async loadTotals() {
      const { Data } = await getHashRateStat({ body: {} });
      return {
        today: Data?.TodayHashRate ?? 0,
        yesterday: Data?.YesterdayHashRate ?? 0,
        total: Data?.TotalHashRate ?? 0,
      };
    },
    field: 'TotalHashRate',
    getBills: getHashRateBills,
    rewards: options({
      BecomeBee: '成為合夥人獎勵算力',
      Comment: '首次評論視頻',
      Like: '首次點贊視頻',
      UploadVideo: '首次上傳視頻',
      GiveVideo: '首次打賞視頻',
      Recharge: '首次充值',
      WatchLive: '每日觀看直播3分鐘',
      Attention: '每日關註2個用戶',
      Daily_Comment: '每日評論2次視頻',
      Daily_Like: '每日點贊2次視頻',
      HashRate2CONVERT: '算力轉換積分',
    }),
  },
  [POINTS]: {
    async loadTotals() {
      const { Data } = await getIntegrationStatTotal({ body: {} });
      return {
        today: Data?.TodayIntegration ?? 0,
        yesterday: Data?.YesterdayIntegration ?? 0,
        total: Data?.TotalIntegration ?? 0,
      };
    },
    field: 'TotalIntegration',
    getBills: getIntegrationBills,
    rewards: options({
      NODE_VIP_REWARD: '節點VIP獎勵',
      SUPER_NODE_VIP_REWARD: '超級節點VIP獎勵',
      HashRate2CONVERT: '算力轉換積分',
      ToMIRELCOIN: '積分兌換MIRELCOIN幣',
    }),
  },
};

export const transactions: SelectOption<1 | -1>[] = [
  { label: '收入', value: 1 },
  { label: '支出', value: -1 },
];
