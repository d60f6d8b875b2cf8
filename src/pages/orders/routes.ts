import type { Routes } from '../route';

export type OrdersParams = {
  selfProductAddress: object | undefined;
  selfProductAddressEdit: object | undefined;
  selfProductOrder: object | undefined;
  selfProductOrderDetail: object | undefined;
  selfProductOrderExpressDetail: object | undefined;
  selfProductOrderSuccess: object | undefined;
  userOrder: object | undefined;
  cart: object | undefined;
  selfProductOrderCart: object | undefined;
  vendoraCenter: object | undefined;
};

export const ordersRoutes: Routes<OrdersParams> = {
  selfProductAddress: { title: '收貨地址' },
  selfProductAddressEdit: { title: '編輯地址' },
  selfProductOrder: { title: '確認訂單' },
  selfProductOrderDetail: { title: '訂單詳情' },
  selfProductOrderExpressDetail: { title: '物流詳情' },
  selfProductOrderSuccess: { title: '下單成功' },
  userOrder: { title: '我的訂單' },
  cart: { title: '購物車' },
  selfProductOrderCart: { title: '確認訂單' },
  vendoraCenter: { title: 'VENDORA管理', isPublic: true },
};
