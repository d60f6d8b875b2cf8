import { spendAtMain, type SpendOptions } from '#/features/payment';
import { getFirstVideoUri, getVideoDefinition } from '#/features/player';
import { getMicroVideoPlayURL, postHallUrl } from '#/net/endpoints/hall';
import { postPayment } from '#/net/endpoints/wallet';
import { expectSuccess } from '#/net/returnCodes';
import { confirm } from '#/utils/notices';

// The `handle…Payment` functions only ask the user, and resolve with whether they agree.
export const handleVipPayment = () => confirm('當前視頻需要購買VIP才能觀看', '購買VIP');
export const handleChargePayment = () => confirm('當前視頻需要付費後才能觀看', '立即支付');

interface CoinQuestion {
  /** Whether the user has too few gold coins. */
  under?: boolean;
  price?: number | string;
  description?: string;
}

export function handleGoldCoinPayment({ under, price, description }: CoinQuestion) {
  const message = under ? '妳的金幣余額不足，無法觀看' : `解锁本集需消耗${price}金币`;
  return confirm(description || message, under ? '充值金幣' : '確認消耗');
}

/** Spends gold coins on an episode, a whole short play or both; the service determines the price. */
export const handleGoldCoinConsumption = (order: { VideoID?: number; ResourceID?: number }, options: SpendOptions) =>
  spendAtMain(postPayment, { Kind: 12, Channel: 'balance', ...order }, options);

export async function getVideoPlayUri({ VideoID }: { VideoID: number }) {
  return getFirstVideoUri(expectSuccess(await postHallUrl({ body: { VideoID, Aes: 1 } })).Data ?? {});
}

/** The stream address of a short video that is an item: its `VideoID` is the item's ID. */
export async function getMicroVideoPlayUri({ VideoID }: { VideoID: number }) {
  return getVideoDefinition(expectSuccess(await getMicroVideoPlayURL({ body: { ItemId: VideoID } })).Data ?? {});
}
