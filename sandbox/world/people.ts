import type { UserInfo } from '#/net/contract/account';
import type { UserMessageStat } from '#/net/contract/messages';
import type { ShopProfile, ShopStats } from '#/net/contract/shop';
import type { WalletTotals } from '#/net/contract/wallet';
import { random } from './random';

/** A person with all that belongs to them alone. */
export interface User {
  info: UserInfo;
  password: string;
  /** The sign-in that counts; an older one has ended. */
  session?: string;
  shop: Pick<ShopProfile, 'level' | 'liveAuthentication' | 'topExpiredAt' | 'isOldUser'>;
  shopStats: ShopStats;
  wallet: WalletTotals;
  messageStats: UserMessageStat[];
  unreadChats: number;
  dailyTasks: { WatchLive: number; WatchLiveTotal: number };
  /** The news categories that the person follows, in their order. */
  categoryIDs?: number[];
}

const PEOPLE: [name: string, introduction: string][] = [
  ['林曉彤', '愛旅行、愛美食，用鏡頭記錄香港的日與夜。'],
  ['陳志遠', '財經記者，十二年市場觀察。'],
  ['阿梅的廚房', '每週三道家常菜，步驟簡單，味道不簡單。'],
  ['黃子軒', '戶外教練 · 行山 · 露營 · 獨木舟'],
  ['星洲影評人', '一年看三百部電影的人。'],
  ['何詠詩', '獨立音樂人，新單曲《潮汐》已上線。'],
  ['科技老周', '手機、相機、智能家居，說人話的評測。'],
  ['小島日常', '搬到離島生活的第三年。'],
  ['李嘉欣律師', '用故事講法律。'],
  ['阿傑跑步中', '目標：全馬三小時內。'],
  ['貓咪郵局', '三隻貓和一個鏟屎官。'],
  ['梁伯講古', '老香港的街巷與人情。'],
  ['蘇菲做手工', '皮革、木工、刺繡，慢慢來。'],
  ['趙雨桐', '新聞主播，凌晨四點起床的人。'],
  ['深夜食堂研究所', '收集城市裡的最後一盞燈。'],
  ['周明軒醫生', '家庭醫生，講清楚身體這件事。'],
  ['綠手指阿清', '陽台也能種出一片森林。'],
  ['吳凱文', '足球評述員，永遠支持主隊。'],
  ['旅途中的Ivy', '走過四十二個國家。'],
  ['張老師的書房', '每天陪你讀十頁書。'],
  ['數碼攝影社', '光影、構圖與故事。'],
  ['謝家豪', '汽車工程師，拆車比開車多。'],
  ['瑜伽與海', '清晨六點，沙灘見。'],
  ['劇本殺偵探社', '真相只有一個，兇手就在群裡。'],
];

export function newUser(url: string, id: number, about: Partial<UserInfo>, password: string): User {
  return {
    info: {
      ID: id,
      NickName: `用戶${id}`,
      Portrait: `${url}/pictures/portrait/${id}.svg`,
      Background: `${url}/pictures/landscape/${id}.svg`,
      Detail: '',
      Sex: 0,
      BornTime: 0,
      Email: '',
      Mobile: '',
      Level: 1,
      VipExpire: '',
      InviteCode: `K${(id * 7919).toString(36).toUpperCase()}`,
      RecommendInviteCode: '',
      ChatUserID: `kestro_${id}`,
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
    shop: { level: 11, liveAuthentication: null, topExpiredAt: null, isOldUser: false },
    shopStats: { money: 0, pollen: 0, honey: 0, fan: 0 },
    wallet: {
      TotalAmount: 0,
      TotalHoney: 0,
      TotalGold: 0,
      TotalIntegration: 0,
      TotalHashRate: 0,
      TotalPaymentAmount: 0,
      TotalMIRELCOIN: 0,
    },
    messageStats: [],
    unreadChats: 0,
    dailyTasks: { WatchLive: 0, WatchLiveTotal: 0 },
  };
}

/** The sample login is the first of them. */
export const SAMPLE_LOGIN = { account: '61234567', password: 'kestro123' };

export function createPeople(url: string): User[] {
  const { int } = random(1);
  const people = PEOPLE.map(([NickName, Detail], at) => {
    const user = newUser(url, 10001 + at, { NickName, Detail }, SAMPLE_LOGIN.password);
    Object.assign(user.info, {
      Mobile: at ? `6${int(1000000, 9999999)}` : SAMPLE_LOGIN.account,
      Email: `user${at + 1}@kestro.example`,
      Sex: int(1, 2),
      BornTime: int(315532800, 1072915200),
      Fans: int(120, 98000),
      Attentions: int(8, 260),
      HeadLineCount: int(3, 420),
      GetlikeCount: int(900, 560000),
    });
    return user;
  });
  const sample = people[0];
  if (sample) {
    Object.assign(sample.info, {
      Level: 2,
      VipExpire: '2031-12-31 23:59:59',
      BeeLevel: 2,
      Integral: 2680,
      Orlvane: 1250,
    });
    sample.shop = { level: 21, liveAuthentication: null, topExpiredAt: null, isOldUser: true };
    sample.shopStats = { money: 128650, pollen: 3520, honey: 880, fan: 16 };
    sample.wallet = {
      TotalAmount: 256800,
      TotalHoney: 98600,
      TotalGold: 43200,
      TotalIntegration: 268000,
      TotalHashRate: 1200,
      TotalPaymentAmount: 128650,
      TotalMIRELCOIN: 36500,
    };
  }
  return people;
}
