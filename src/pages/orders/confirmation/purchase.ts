import { BigNumber } from 'bignumber.js';
import { calcDeduction } from '#/features/products';
import type { SelfProduct, Sku } from '#/net/contract/mall';
import type { Receiver } from '#/net/contract/orders';

interface Purchase {
  sku: Pick<Sku, 'price' | 'freight' | 'freightType'>;
  quantity: number;
  /** What the buyer has in cash red packets, in cents. */
  balance: number;
  /** The share of a price that red packets may cover. */
  deductionScale: number | undefined;
  gather: SelfProduct['Gather'];
  isDeducting: boolean;
}

const ONCE_FOR_AN_ORDER = 1;

/** What an order of one product costs, in cents. Deductions may hold fractions of them. */
export function amountsOf({ sku, quantity, balance, deductionScale = 0, gather, isDeducting }: Purchase) {
  const { price, freight = 0, freightType } = sku;
  const goods = price * quantity;
  const delivery = freightType === ONCE_FOR_AN_ORDER ? freight : freight * quantity;
  const limit = new BigNumber(goods).times(deductionScale).times(gather?.deductionDivisor ?? 0);
  const deductible = BigNumber.min(limit, balance);
  const deduction = isDeducting ? deductible : new BigNumber(0);
  return {
    goods,
    delivery,
    deductible: deductible.toNumber(),
    balanceLeft: deductible.negated().plus(balance).toNumber(),
    deduction: deduction.toNumber(),
    total: deduction.negated().plus(goods).plus(delivery).toNumber(),
  };
}

/** The red packet that comes back with an order, in dollars. Rounded down, so that no buyer is promised too much. */
export const giftOf = ({ award }: Pick<Sku, 'award'>, quantity: number) =>
  award ? new BigNumber(calcDeduction(award)).times(quantity).toFixed(2, BigNumber.ROUND_DOWN) : '0';

/** `receiptRegion` lists the first two digits of the regions that a product is sent to, joined by commas. */
export const canDeliver = (receiptRegion: string | undefined, receiver: Receiver | undefined) =>
  !!receiver && !!receiptRegion && receiptRegion.split(',').includes(String(receiver.regionId).slice(0, 2));
