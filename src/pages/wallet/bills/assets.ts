import type { SelectOption } from '#/components';
import type { DayTotals, WalletTotals } from '#/net/contract/wallet';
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
import { expectSuccess } from '#/net/returnCodes';

/** Any operation like `getBills`, whatever its path. */
type GetBills = (...request: Parameters<typeof getBills>) => ReturnType<typeof getBills>;

/** One type of asset in the wallet. All amounts are in hundredths. */
interface Asset {
  loadTotals: () => Promise<Record<'today' | 'yesterday' | 'total', number>>;
  /** The name of the asset's balance in the store. */
  field: keyof WalletTotals;
  getBills: GetBills;
  rewards: SelectOption<string>[];
}

/** Throws if the response contains no figures, because a missing balance must not be shown as zero. */
function totalsOf<Name extends string>(name: Name, answer: { Code?: number; Data?: DayTotals<Name> }) {
  const figures: Partial<Record<string, number>> = expectSuccess(answer).Data ?? {};
  if (Object.keys(figures).length === 0) throw new Error(`No totals of ${name}`);
  return {
    today: figures[`Today${name}`] ?? 0,
    yesterday: figures[`Yesterday${name}`] ?? 0,
    total: figures[`Total${name}`] ?? 0,
  };
}

/** For points and computing power, the service supports no other filters than `Kind` and `Type`. */
const withBareFilter =
  (send: GetBills): GetBills =>
  ({ body }) =>
    send({ body: { ...body, Condition: { Kind: body.Condition.Kind, Type: body.Condition.Type } } });

const options = (labels: Record<string, string>) => Object.entries(labels).map(([value, label]) => ({ value, label }));

export const BALANCE = 1;
export const GOLD_COINS = 2;
export const HASH_RATE = 3;
export const POINTS = 4;

export const assets: Record<number, Asset> = {
  [BALANCE]: {
    loadTotals: async () => totalsOf('Balance', await getBalanceStat({ body: {} })),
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
    loadTotals: async () => totalsOf('Honey', await getHoneyStat({ body: {} })),
    field: 'TotalHoney',
    getBills: getHoneyBills,
    rewards: options({ RECHARGE: '充值', PAYMENT_BeeLevel: '支付視頻' }),
  },
  [HASH_RATE]: {
    loadTotals: async () => totalsOf('HashRate', await getHashRateStat({ body: {} })),
    field: 'TotalHashRate',
    getBills: withBareFilter(getHashRateBills),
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
    loadTotals: async () => totalsOf('Integration', await getIntegrationStatTotal({ body: {} })),
    field: 'TotalIntegration',
    getBills: withBareFilter(getIntegrationBills),
    rewards: options({
      NODE_VIP_REWARD: '節點VIP獎勵',
      SUPER_NODE_VIP_REWARD: '超級節點VIP獎勵',
      HashRate2CONVERT: '算力轉換積分',
      ToMIRELCOIN: '積分兌換MIRELCOIN幣',
    }),
  },
};

/** The `Type` of transactions that add to the balance. */
export const INCOME = 1;

export const transactionList: SelectOption<1 | -1>[] = [
  { label: '收入', value: INCOME },
  { label: '支出', value: -1 },
];
