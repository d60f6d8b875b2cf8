import type { UserInfo } from '#/net/contract/account';
import type { CloudShare, NetworkDiskFile } from '#/net/contract/cloud';
import type { CreditRecord } from '#/net/contract/creator';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import type { MessageType, Notice } from '#/net/contract/messages';
import type { LiveWithdrawRecord, Receiver, ShopBankCard } from '#/net/contract/orders';
import type { DeductionRecord, PollenRecord, ShopProfile, ShopStats } from '#/net/contract/shop';
import type { FeedbackEntry } from '#/net/contract/support';
import type {
  Bill,
  CoinBill,
  CoinRecord,
  OrlvaneWithdrawal,
  WalletAddress,
  WalletBankCard,
  WalletTotals,
  WithdrawalRecord,
} from '#/net/contract/wallet';
import type { StoredOrder } from '../orders/records';
import { random } from '../random';

/** The wallet's balances: money, gold coins, computing power and points. */
export type Asset = 'Amount' | 'Honey' | 'HashRate' | 'Integration';

interface StoredBill extends Bill {
  asset: Asset;
  /** The type of reward by which transactions are filtered. */
  kind: string;
  /** The time in ms. */
  at: number;
}

const emptyWallet = {
  totals: {
    TotalAmount: 0,
    TotalHoney: 0,
    TotalGold: 0,
    TotalIntegration: 0,
    TotalHashRate: 0,
    TotalPaymentAmount: 0,
    TotalMIRELCOIN: 0,
  } satisfies WalletTotals,
  bills: [] as StoredBill[],
  banks: [] as WalletBankCard[],
  addresses: [] as WalletAddress[],
  withdrawals: [] as WithdrawalRecord[],
  /** The balance of the balance treasure, a savings account, in cents. */
  treasure: 0,
  treasureIncome: 0,
  treasureBills: [] as (Bill & { at: number })[],
  /** Token balances as decimal strings. */
  coins: { BNB: '0', MIRELCOIN: '0', USDT: '0' },
  coinBills: [] as CoinBill[],
  integrals: [] as CoinRecord[],
  orlvanes: [] as CoinRecord[],
  orlvaneWithdrawals: [] as OrlvaneWithdrawal[],
  payPassword: '',
};

const emptyRecord = {
  /** The IDs of followed people, newest first. */
  following: [] as number[],
  /** The keys of liked records, such as "item:1001", "comment:3", "resource:2" or "video:2001". */
  likes: new Set<string>(),
  /** The keys of favourites, newest first, in the same format as `likes`. */
  favourites: [] as string[],
  /** The keys of purchased videos and programmes, such as "video:2004" or "resource:2". */
  bought: new Set<string>(),
  history: [] as VideoHistoryEntry[],
  feedbacks: [] as FeedbackEntry[],
  notices: [] as (Notice & { Type: MessageType })[],
  credits: [] as CreditRecord[],
  tasks: {
    /** The date that the counters in `daily` belong to. */
    day: '',
    daily: {} as Record<string, number>,
    /** The counters of the tasks that are rewarded only once. */
    first: {} as Record<string, number>,
  },
  files: [] as NetworkDiskFile[],
  shares: [] as CloudShare[],
  /** The IDs of the selected news channels, in the user's order. */
  categoryIDs: undefined as number[] | undefined,

  /** Quantities by SKU ID. */
  cart: {} as Record<string, number>,
  orders: [] as StoredOrder[],
  /** The times of a parcel's tracking steps, by order ID. */
  parcels: {} as Record<number, number[]>,
  receivers: [] as Receiver[],
  anchorCards: [] as ShopBankCard[],
  anchorWithdrawals: [] as LiveWithdrawRecord[],
  /** Top-ups of the balance, newest first. Those without `payAt` are not paid yet. */
  recharges: [] as { id: number; moneyPay: number; payAt?: string }[],
  deductions: [] as DeductionRecord[],
  pollens: [] as PollenRecord[],
  shopStats: { money: 0, pollen: 0, honey: 0, fan: 0 } satisfies ShopStats,
  /** The balance of cash red packets in cents. */
  deduction: 0,
  /** Rewards that are still locked: red packets in cents, and reward coins. */
  lockedDeduction: 0,
  lockedPollen: 0,
  isSelfMedia: false,
  wallet: emptyWallet,
};

/** A user of the sandbox with all their private data. */
export type User = typeof emptyRecord & {
  info: UserInfo;
  password: string;
  /** The current session; a new login ends it. */
  session?: string;
  /** The type and ID of a linked Google or Apple account. */
  outsideAccount?: string;
  isClosed?: boolean;
  /** The cloud drive's encryption keys, with 16 characters each. */
  cloudKeys: { private: string; share: string };
  shop: Pick<ShopProfile, 'level' | 'liveAuthentication' | 'topExpiredAt' | 'isOldUser'>;
};

/** The sample users; `sex` is 1 for men, 2 for women. */
const PEOPLE: [name: string, sex: 1 | 2, born: number, introduction: string][] = [
  ['林曉彤', 2, 1996, '愛旅行、愛美食，用鏡頭記錄香港的日與夜。'],
  ['陳志遠', 1, 1983, '財經記者，看市場十二年，假日行山。'],
  ['阿梅的廚房', 2, 1978, '每週三道家常菜，步驟簡單，味道不簡單。'],
  ['黃子軒', 1, 1990, '戶外教練 · 行山 · 露營 · 獨木舟'],
  ['星洲影評人', 1, 1985, '一年看三百部電影的人。'],
  ['何詠詩', 2, 1992, '獨立音樂人，新單曲《潮汐》已上線。'],
  ['科技老周', 1, 1981, '手機、相機、智能家居，說人話的評測。'],
  ['小島日常', 2, 1994, '搬到離島生活的第三年。'],
  ['李嘉欣律師', 2, 1986, '用故事講法律，家有兩貓。'],
  ['阿傑跑步中', 1, 1989, '目標：全馬三小時內。'],
  ['貓咪郵局', 2, 1995, '三隻貓和一個鏟屎官。'],
  ['梁伯講古', 1, 1952, '老香港的街巷與人情。'],
  ['蘇菲做手工', 2, 1988, '皮革、木工、刺繡，慢慢來。'],
  ['趙雨桐', 2, 1990, '新聞主播，凌晨四點起床的人。'],
  ['深夜食堂研究所', 1, 1987, '收集香港最後還亮著的燈。'],
  ['周明軒醫生', 1, 1976, '家庭醫生，講清楚身體這件事。'],
  ['綠手指阿清', 2, 1991, '陽台也能種出一片森林。'],
  ['吳凱文', 1, 1980, '足球評述員，永遠支持主隊。'],
  ['旅途中的Ivy', 2, 1993, '旅行十年，走過四十二個國家。'],
  ['張老師的書房', 1, 1966, '泡一壺茶，每天陪你讀十頁書。'],
  ['數碼攝影社', 1, 1984, '光影、構圖與旅行的故事。'],
  ['謝家豪', 1, 1982, '人稱汽車醫生，拆車比開車多。'],
  ['瑜伽與海', 2, 1992, '清晨六點，沙灘見。'],
  ['劇本殺偵探社', 1, 1995, '真相只有一個，兇手就在群裡。'],
  ['好戲連場', 2, 1990, '每日更新短劇，一集兩分鐘，追完記得睡覺。'],
];

/** The index of the account that publishes the short plays. */
export const DRAMA_ACCOUNT = PEOPLE.findIndex(([name]) => name === '好戲連場');

/** The sample users who have a private account; all others are professional authors. */
const HOBBYISTS = [
  '林曉彤',
  '黃子軒',
  '何詠詩',
  '小島日常',
  '貓咪郵局',
  '梁伯講古',
  '蘇菲做手工',
  '周明軒醫生',
  '綠手指阿清',
  '瑜伽與海',
];

/** The sample users who follow the sample login. */
const FANS = ['陳志遠', '阿梅的廚房', '科技老周', '小島日常', '阿傑跑步中', '趙雨桐', '謝家豪', '瑜伽與海'];

export const SAMPLE_LOGIN = { account: '61234567', password: 'kestro123', payPassword: '123456' };
const FIRST_ID = 10001;

/** A user's invite code. The sample users have it from the start, others from the first partner level. */
export const inviteCodeOf = (id: number) => `K${(id * 7919).toString(36).toUpperCase()}`;

export function newUser(id: number, about: Partial<UserInfo>, password: string): User {
  return {
    ...structuredClone(emptyRecord),
    info: {
      ID: id,
      NickName: `用戶${id}`,
      Portrait: '',
      Background: '',
      Detail: '',
      Sex: 0,
      BornTime: 0,
      Email: '',
      Mobile: '',
      Level: 1,
      VipExpire: '',
      InviteCode: '',
      RecommendInviteCode: '',
      ChatUserID: `kestro-${id}`,
      Fans: 0,
      Attentions: 0,
      HeadLineCount: 0,
      GetlikeCount: 0,
      BeeLevel: 0,
      Credit: 100,
      Integral: 0,
      Orlvane: 0,
      SetPayPassword: false,
      ...about,
    },
    password,
    cloudKeys: { private: `private-${id}`.padEnd(16, '0'), share: `share-${id}`.padEnd(16, '0') },
    shop: { level: 11, isOldUser: false },
  };
}

/** The number of a person's portrait: even for women, odd for men. */
export const faceOf = (id: number, sex: number) => id * 2 + (sex % 2);

/** Creates the sample users. The first one is the sample login, whose private data is added in `samples.ts`. */
export function createPeople(url: string): User[] {
  return PEOPLE.map(([NickName, Sex, born, Detail], index) => {
    const id = FIRST_ID + index;
    const { int } = random(id);
    const about: Partial<UserInfo> = {
      NickName,
      InviteCode: inviteCodeOf(id),
      Detail,
      Mobile: index ? `6${int(1000000, 9999999)}` : SAMPLE_LOGIN.account,
      Email: `User${index + 1}@kestro.example`,
      Sex,
      Portrait: `${url}/pictures/portrait/${faceOf(id, Sex)}.webp`,
      Background: `${url}/pictures/landscape/${id}.webp`,
      BornTime: Date.UTC(born, 0, int(1, 365)) / 1000,
      Fans: int(120, 98000),
      Attentions: int(8, 260),
    };
    const user = newUser(id, about, SAMPLE_LOGIN.password);
    user.isSelfMedia = !HOBBYISTS.includes(NickName);
    if (FANS.includes(NickName)) user.following.push(FIRST_ID);
    return user;
  });
}
