import type { Call, QueryCall, ShopPage, UnusedCall } from './call';

/** A region in the tree of regions, which has three levels. */
export interface RegionNode {
  id: number;
  name: string;
  Children?: RegionNode[];
}

export interface Receiver {
  id: number;
  name: string;
  phonenum: string;
  address: string;
  /** Id of the region on the lowest level. */
  regionId: number;
  isDefault: 0 | 1;
  idCard?: string;
}

export interface SelfOrderSku {
  itemId: number;
  name: string;
  attrText: string;
  image: string;
  num: number;
  price: number;
  /** JSON text; an order that tops up a phone stores its `phone` there. */
  extra?: string;
}

/** An order in the company's own mall; amounts are in cents. */
export interface SelfOrder {
  id: number;
  /** State of the order: from 0 unpaid, from 20 paid, from 30 shipped, from 41 completed, from 60 closed. */
  status: number;
  /** Kind of the order: 3 tops up a phone; 2, 4, 5 and 7 are goods. */
  kind: number;
  /** Shop of the order: 1 the own mall, 2 and 3 outside shops. */
  type: number;
  Skus?: SelfOrderSku[];
  Receiver?: Receiver;
  receiverId?: number;
  createdAt: string;
  payAt?: string;
  /** Way of payment; `dict.payKind` contains the texts. */
  payKind?: number;
  /** Id of the delivery; above 0 once the order has been shipped. */
  deliveryId?: number;
  deliveryAt?: string;
  moneyItems: number;
  moneyDelivery: number;
  deduction: number;
  moneyTotal: number;
  note?: string;
  /** JSON text with further fields. */
  extra?: string;
}

export interface ExpressRecord {
  /** Code of the delivery company. */
  brand: string;
  /** State of the delivery; `dict.expressStatus` contains the texts. */
  status: number;
  no: string;
  /** Steps of the delivery, newest first. */
  data?: { status: string; time: string }[];
}

interface OrderedSku {
  id: number;
  num: number;
  gatherId?: number;
  deduction?: number;
  anchorId?: number;
}

/** Data that starts the payment in another app: an order text for Alipay, signed fields for WeChat. */
export type Charge = string | WechatCharge;

export type WechatCharge = Record<'partnerid' | 'prepayid' | 'noncestr' | 'sign' | 'timestamp', string | number>;

export interface RechargeConfig {
  id: number;
  name: string;
  /** Price in cents. */
  price: number;
}

/** A bank card to which an anchor's income can be withdrawn. */
export interface ShopBankCard {
  id: number;
  bankName: string;
  cardId: string | number;
}

export interface SupportedBank {
  /** The four-digit code of the bank. */
  code: string;
  name: string;
}

/** A withdrawal of an anchor's income; amounts are in cents. */
export interface LiveWithdrawRecord {
  /** State of the withdrawal: 0 pending, 1 paid out, -1 and 2 failed, -2 refunded. */
  status: number;
  bankName: string;
  cardId: string | number;
  deductAmount: number;
  money: number;
  moneyTotal: number;
  /** JSON text with `cardId` and `bankName`. */
  data: string;
  createdAt: string;
}

export interface OrderCalls {
  /** `receiverId` 0 orders without a delivery address. */
  'POST /c/orders/self': Call<{ skus: OrderedSku[]; receiverId: number; note: string }, { ids: number[] }>;
  /** `state` filters the orders: 0 all, 1 unpaid, 2 not shipped yet, 3 on their way, 4 completed. */
  'GET /c/orders/self': QueryCall<ShopPage & { state: number }, SelfOrder[]>;
  'POST /c/orders/self/pay': Call<{ orderIds: number[]; channel: string }, { charge: Charge }>;
  'GET /c/order/:id': QueryCall<undefined, { data: SelfOrder }>;
  'GET /c/order/:id/delivery': QueryCall<undefined, ExpressRecord>;
  'POST /c/orders/self/cancel': Call<{ id: number; reason: string }>;
  'POST /c/orders/self/delete': Call<{ id: number }>;
  'POST /c/orders/self/sign': Call<{ id: number }>;
  'PUT /c/orders/receivers': Call<{ receiverId: number; orderId: number }>;

  'GET /c/receivers': QueryCall<undefined, Receiver[]>;
  'POST /c/receivers': Call<Omit<Receiver, 'id'>>;
  'PUT /c/receivers/:id': Call<Omit<Receiver, 'id'>>;
  'DELETE /c/receivers/:id': Call;
  'GET /c/regions/all': QueryCall<undefined, { Children: RegionNode[] }>;

  'GET /c/recharge/config': QueryCall<undefined, RechargeConfig[]>;
  'POST /c/recharge/balance': Call<{ rechargeConfigId: number }, { orderId: number }>;
  /** The user's recharges; `moneyPay` is in cents. */
  'GET /c/recharge/list': QueryCall<ShopPage, { data: { payAt: string; moneyPay: number }[] }>;
  'POST /c/recharge/pay': Call<{ orderId: number; Channel: string }, { charge: Charge; payId?: number }>;

  'GET /c/bankCard': QueryCall<undefined, ShopBankCard[]>;
  'POST /c/bankCard': Call<{ name: string; phonenum: string; bankCode: string; cardId: string }>;
  'DELETE /c/bankCard/:id': Call;
  'GET /c/banks': QueryCall<undefined, SupportedBank[]>;
  'POST /c/withdraws/liveplayer': Call<{ money: number; bankCardId: number; channel: 'bank' }>;
  'GET /c/withdraw/withdrawalFee': QueryCall<{ channel: string; money: number }, { fee: number; totalAmount: number }>;
  /** `status` filters the withdrawals; -1 means all. */
  'GET /c/withdraws/liveplayer/list': QueryCall<
    (Partial<ShopPage> & { status: number }) | undefined,
    { data: LiveWithdrawRecord[] }
  >;

  'POST /c/ofpay/notify': UnusedCall;
  'POST /c/withdraws': UnusedCall;
  'GET /c/withdraws': UnusedCall;
  'POST /c/withdraws/channel': UnusedCall;
}
