import { BigNumber } from 'bignumber.js';
import { calcDeduction } from '#/features/products';
import type { SelfProduct, Sku } from '#/net/contract/mall';
import type { Receiver } from '#/net/contract/orders';

interface Purchase {
  sku: Pick<Sku, 'price' | 'freight' | 'freightType'>;
  quantity: number;
  /** The buyer's balance of cash red packets, in cents. */
  balance: number;
  /** The maximum share of the price that can be paid with cash red packets. */
  deductionScale: number | undefined;
  gather: SelfProduct['Gather'];
  isDeducting: boolean;
}

const ONCE_FOR_AN_ORDER = 1;

/** The amounts of an order for one product, in cents. Deductions can contain fractions of a cent. */
export function amountsOf({ sku, quantity, balance, deductionScale = 0, gather, isDeducting }: Purchase) {
  const { price, freight = 0, freightType } = sku;
  const goods = price * quantity;
  // The shop may send figures as texts.
  const delivery = freight * (Number(freightType) === ONCE_FOR_AN_ORDER ? 1 : quantity);
  // Despite its name, `deductionDivisor` is a factor.
  const limit = new BigNumber(goods).times(deductionScale).times(gather?.deductionDivisor ?? 0);
  const deductible = BigNumber.min(limit, goods, balance);
  const deduction = isDeducting ? deductible : new BigNumber(0);
  return {
    goods,
    delivery,
    deductible: deductible.toNumber(),
    balanceLeft: new BigNumber(balance).minus(deductible).toNumber(),
    deduction: deduction.toNumber(),
    total: new BigNumber(goods).plus(delivery).minus(deduction).toNumber(),
  };
}

/** The cash red packet that the buyer receives for an order, in dollars. */
export const giftOf = ({ award }: Pick<Sku, 'award'>, quantity: number) =>
  award ? new BigNumber(calcDeduction(award)).times(quantity).toFixed(2) : '0';

/** Whether a product is delivered to an address. `receiptRegion` lists the first two digits of region codes. */
export const canDeliver = (receiptRegion: string | undefined, receiver: Receiver | undefined) =>
  !!receiver && !!receiptRegion && receiptRegion.split(',').includes(String(receiver.regionId).slice(0, 2));
