export const WECHAT = 'wechat';
export const ALIPAY = 'alipay';
export const BALANCE = 'balance';
export const PAYPAL = 'paypal';
export type PaymentWay = typeof WECHAT | typeof ALIPAY | typeof BALANCE | typeof PAYPAL;

/** Payment methods besides the balance, in the order in which pickers offer them. The page for coins has its own. */
export const PAYMENT_WAY_LIST = [
  { id: WECHAT, value: 1, label: '微信支付', icon: { type: 'antdesign', name: 'wechat', color: '#61BB46' } },
  { id: ALIPAY, value: 2, label: '支付寶', icon: { type: 'antdesign', name: 'alipay-square', color: '#60CCF5' } },
  { id: PAYPAL, value: 3, label: 'PayPal支付', icon: { type: 'font-awesome', name: 'paypal', color: '#60CCF5' } },
] as const;
