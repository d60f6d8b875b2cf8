import type { PaymentRequest } from '#/net/contract/wallet';
import { inviteCodeOf } from '../account/people';
import { DAY } from '../durations';
import { main, refuse, timeText } from '../service';
import { countTask } from '../tasks/count';
import type { User, World } from '../world';
import { book } from './ledger';
import { pay } from './payments';
import { COIN_HUNDREDTHS_PER_CENT } from './records';

const KIND = { vip: 1, video: 2, blindBox: 3, buyCoins: 11, spendCoins: 12, partner: 21 };

main('/UserHandler/GetBecomeVipConfig', ({ world }) => ({ Data: world.vipPlans }));
main('/Honey/GetHoneyRechargeConfig', ({ world }) => ({ List: world.honeyRecharges }));

/** Unlocks an episode with gold coins, or all the episodes of a programme that are not bought yet. */
function spendCoins(world: World, user: User, { VideoID, ResourceID }: PaymentRequest) {
  const videos = ResourceID
    ? world.resources.find(({ ID }) => ID === ResourceID)?.Videos.filter(({ ID }) => !user.bought.has(`video:${ID}`))
    : world.resources.flatMap(({ Videos }) => Videos).filter(({ ID }) => ID === VideoID);
  if (!videos?.length) refuse(1001, '沒有可購買的內容');
  const price = videos.reduce((sum, { Price }) => sum + Price, 0);
  book(world, user, { asset: 'Honey', amount: -price, kind: 'PAYMENT', remark: '解鎖劇集' });
  videos.forEach(({ ID }) => user.bought.add(`video:${ID}`));
}

function upgradePartner(world: World, user: User) {
  const next = world.beeLevels[user.info.BeeLevel + 1] ?? refuse(1001, '已是最高等級');
  if (!user.info.RecommendInviteCode) refuse(1001, '請先綁定邀請碼');
  book(world, user, { asset: 'Honey', amount: -next.UpgradeFee, kind: 'PAYMENT_BeeLevel', remark: '升級合夥人' });
  user.info.BeeLevel += 1;
  user.info.InviteCode ||= inviteCodeOf(user.info.ID);
  countTask(world, user, 'BecomeBee');
}

function purchaseOf(world: World, user: User, asked: PaymentRequest) {
  switch (asked.Kind) {
    case KIND.vip: {
      const plan = world.vipPlans.find(({ ID }) => ID === asked.VipConfigID) ?? refuse(1001, '套餐不存在');
      const extend = () => {
        const from = Math.max(world.now(), Date.parse(user.info.VipExpire) || 0);
        Object.assign(user.info, { Level: 2, VipExpire: timeText(from + plan.days * DAY) });
      };
      return { title: plan.Name, amount: plan.Price, deliver: extend };
    }
    case KIND.video:
      return { title: '付費視頻', amount: 600, deliver: () => user.bought.add(`video:${asked.VideoID}`) };
    case KIND.blindBox:
      return { title: '盲盒', amount: 990, deliver: () => user.bought.add(`box:${asked.BoxesId}`) };
    case KIND.buyCoins: {
      const config = world.honeyRecharges.find(({ ID }) => ID === asked.HoneyRechargeConfigID);
      const amount = config?.Amount ?? asked.HoneyPrice ?? refuse(1001, '請選擇充值金額');
      const hundredths = config?.HoneyAmount ?? amount * COIN_HUNDREDTHS_PER_CENT;
      const deliver = () => {
        book(world, user, { asset: 'Honey', amount: hundredths, kind: 'RECHARGE', remark: '充值金幣' });
        countTask(world, user, 'Recharge');
      };
      return { title: '充值金幣', amount, deliver };
    }
    default:
      return refuse(1001, '不支援的購買類型');
  }
}

function buy(world: World, user: User, asked: PaymentRequest) {
  if (asked.Kind === KIND.spendCoins) return spendCoins(world, user, asked);
  if (asked.Kind === KIND.partner) return upgradePartner(world, user);
  return pay(world, user, { channel: asked.Channel ?? '', ...purchaseOf(world, user, asked) });
}

main('/UserHandler/Payment', ({ body, user, world }) => ({
  Data: JSON.stringify({ credentials: buy(world, user, body) }),
}));
