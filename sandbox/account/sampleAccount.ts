import type { MessageType } from '#/net/contract/messages';
import type { World } from '../world';
import { fillCloudDrive } from '../cloud/records';
import { DAY, dateTimeText } from '../dates';
import { book } from '../wallet/ledger';
import { fillOrlvane } from '../tokens/orlvaneSamples';
import { fillTokenWallet } from '../tokens/samples';
import { fillShopWallet } from '../wallet/samples';
import { fillOrders } from '../orders/samples';
import { fillLedgers } from '../growth/ledgersSamples';
import { fillTeam } from '../growth/teamSamples';
import { fillSampleChats } from '../messages/samples';
import { SAMPLE_LOGIN } from './people';
import { publicUser } from './users';

const HOUR = 60 * 60 * 1000;

/** What the sample login owns: money, follows, favourites, history, messages, files. */
export function fillSampleAccount(world: World) {
  const [user, ...others] = world.users;
  if (!user) return;
  const now = world.now();
  const seconds = (ago: number) => Math.floor((now - ago) / 1000);

  Object.assign(user.info, {
    ...{ Level: 2, VipExpire: dateTimeText(now + 200 * DAY), BeeLevel: 2, Integral: 2680, Credit: 90 },
    ...{
      Orlvane: 12.5 * 10 ** 12,
      OrlvaneAddress: '0x8f3a5d3f9a7c21e84b60c1a2f7d9e3b8a41c77d2',
      Attentions: 0,
      Fans: 0,
      SetPayPassword: true,
    },
  });
  user.info.RecommendInviteCode = others[0]?.info.InviteCode ?? '';
  user.tasks.first = { BecomeBee: 1, Recharge: 1 };
  user.following = others.slice(0, 9).map(({ info }) => info.ID);
  user.info.Attentions = user.following.length;
  const fans = others.filter(({ following }) => following.includes(user.info.ID));
  user.info.Fans = fans.length;

  user.shop = {
    ...{ level: 21, isOldUser: true },
    liveAuthentication: {
      ...{ status: 2, sex: 2, name: '曉彤', identity: 'A123456(7)' },
      info: JSON.stringify({ born: user.info.BornTime * 1000, actualName: '林曉彤' }),
    },
  };
  user.shopStats = { money: 128650, pollen: 3520, honey: 880, fan: fans.length };
  user.deduction = 30000;

  fillLedgers(user, now);
  fillTeam(world);
  user.receivers = [
    {
      id: 1,
      name: '林曉彤',
      phonenum: '61234567',
      address: '銅鑼灣道 88 號 12 樓 B 室',
      regionId: 810102,
      isDefault: 1,
    },
    { id: 2, name: '林先生', phonenum: '67654321', address: '沙田正街 3 號', regionId: 810307, isDefault: 0 },
    {
      id: 3,
      name: '林曉彤',
      phonenum: '13812345678',
      address: '科苑南路 2666 號 18 樓前台',
      regionId: 440203,
      isDefault: 0,
    },
  ];
  fillShopWallet(user, now);
  fillOrders(world, user);
  user.cart = Object.fromEntries([0, 4, 12].map((at) => [world.products[at]!.Skus[0]!.id, 1 + (at % 3)]));

  const { wallet } = user;
  const movements: Parameters<typeof book>[2][] = [
    { asset: 'Amount', amount: 300000, kind: 'Admin_Recharge', remark: '管理充值' },
    { asset: 'Amount', amount: 12800, kind: 'RecommendReward', remark: '推薦獎勵' },
    { asset: 'Amount', amount: -3800, kind: 'PAYMENT', remark: 'VIP 月卡' },
    { asset: 'Amount', amount: -50000, kind: 'ToYuebao', remark: '轉出到余額寶' },
    { asset: 'Honey', amount: 68000, kind: 'RECHARGE', remark: '充值金幣' },
    { asset: 'Honey', amount: -600, kind: 'PAYMENT', remark: '解鎖劇集' },
    { asset: 'HashRate', amount: 5000, kind: 'BecomeBee', remark: '成為合夥人獎勵算力' },
    { asset: 'HashRate', amount: 300, kind: 'WatchLive', remark: '每日觀看直播3分鐘' },
    { asset: 'Integration', amount: 230000, kind: 'HashRate2CONVERT', remark: '算力轉換積分' },
    { asset: 'Integration', amount: 38000, kind: 'NODE_VIP_REWARD', remark: '節點VIP獎勵' },
  ];
  movements.forEach((movement, at) => {
    book(world, user, movement);
    const bill = wallet.bills[0]!;
    bill.at = now - (movements.length - at) * 9 * HOUR;
    bill.CreatedAt = dateTimeText(bill.at);
  });
  wallet.treasure = 50000;
  wallet.treasureIncome = 1265;
  wallet.treasureBills = [0, 1, 2, 3].map((days) => {
    const at = now - days * DAY;
    const isDeposit = days === 3;
    return {
      ...{ ID: 4 - days, Type: 1, at, CreatedAt: dateTimeText(at) },
      ...(isDeposit ? { Remark: '轉入', Amount: 50000 } : { Remark: '收益', Amount: 5 }),
    };
  });
  fillTokenWallet(user, now);
  wallet.payPassword = SAMPLE_LOGIN.payPassword;
  wallet.banks.push({ ID: 1, BankCode: '0104', BankName: '中國銀行', Card: '6217850000001234567' });
  wallet.addresses.push({
    ID: 1,
    Address: '0x71c7656ec7ab88b098defb751b7401b5f6d8976f',
    Chain: 'BNB Smart Chain(BEP20)',
    CreatedAt: dateTimeText(now - 30 * DAY),
  });
  wallet.withdrawals.push(
    ...[
      { ID: 2, Address: '', Amount: 30000, Status: 3 as const, RefuseRemark: '持卡人姓名與實名資料不符', days: 12 },
      { ID: 1, Address: wallet.addresses[0]!.Address, Amount: 80000, Status: 4 as const, days: 25 },
    ].map(({ days, ...withdrawal }) => ({ ...withdrawal, CreatedAt: dateTimeText(now - days * DAY) })),
  );
  fillOrlvane(user, now);
  user.credits.push(
    { Describe: '連續10天無違規', Type: 1, Amount: 10, CreateAt: seconds(2 * DAY) },
    { Describe: '圖文違規聲明原創', Type: -1, Amount: 20, CreateAt: seconds(12 * DAY) },
  );

  const items = world.items.filter(({ CategoryKind }) => CategoryKind !== 1);
  user.favourites = [
    ...items.slice(0, 12).map(({ ID }) => `item:${ID}`),
    ...[1, 2, 7, 9, 17, 501, 502].map((id) => `resource:${id}`),
  ];
  items.slice(2, 8).forEach(({ ID }) => user.likes.add(`item:${ID}`));

  user.history = [7, 1, 501, 9, 16, 3].flatMap((id, at) => {
    const resource = world.resources.find(({ ID }) => ID === id);
    const video = resource?.Videos[at % 3] ?? resource?.Videos[0];
    if (!resource || !video) return [];
    return {
      ID: id,
      PlayTime: Math.round((video.Duration * (at + 2)) / 10),
      Video: { ID: video.ID, SerialNO: video.SerialNO, Duration: video.Duration, ResourceID: id },
      Resource: { Name: resource.Name, Preview: resource.Preview, ClassifyID: resource.Classify.ID },
    };
  });

  user.feedbacks = [
    {
      ID: 3,
      Content: '短視頻切換到下一條時，偶爾聽到上一條的聲音。',
      Phone: 'hilary@kestro.example',
      ReadStatus: 1,
      Extra: JSON.stringify({ reply: '感謝反饋！問題已在新版本修復，請更新後再試。' }),
      CreatedAt: new Date(now - 6 * DAY).toISOString(),
      ReplyAt: new Date(now - 5 * DAY).toISOString(),
    },
    {
      ID: 2,
      Content: '希望雲盤可以按檔案大小排序。',
      Phone: '61234567',
      ReadStatus: 2,
      Extra: '',
      CreatedAt: new Date(now - 20 * DAY).toISOString(),
      ReplyAt: '',
    },
  ];

  const own = world.items.filter(({ CategoryKind, UserID }) => CategoryKind === 2 && UserID === user.info.ID);
  const notices: [Type: MessageType, Title: string, Content: string][] = [
    [1, '評論了你的作品', '這個方法試過了，真的有效。'],
    [1, '評論了你的作品', '求背景音樂！'],
    [2, '贊了你的作品', ''],
    [2, '贊了你的作品', ''],
    [2, '贊了你的作品', ''],
    [3, '關註了你', ''],
    [3, '關註了你', ''],
    [4, '系統通知', `您的作品《${own[0]!.Title}》已通過審核。`],
    [4, '系統通知', 'VIP 會員權益升級：新增四部獨家影片。'],
  ];
  user.notices = notices.map(([Type, Title, Content], at) => {
    const from = others[at * 2]!;
    const about = own[at % own.length]!;
    return {
      ...{ ID: at + 1, Type, Content },
      Title: Type === 4 ? Title : `${from.info.NickName} ${Title}`,
      Status: at % 3 ? 2 : 1,
      Name: about.Title,
      Images: about.CoverURL,
      SourceID: about.ID,
      Source: 'video',
      UserID: user.info.ID,
      RelationUserID: from.info.ID,
      RelationUser: publicUser(from, user),
      CreatedAt: seconds((at + 1) * 5 * HOUR),
    };
  });

  fillCloudDrive(world, user);
  fillSampleChats(world);
}
