/*
 * Ties each order screen's route name to the parameters it accepts, its title and a loader for its
 * component. Other code opens a screen by one of these names and passes the matching parameters.
 * The loaders are functions around a dynamic `import()`, so reading this table does not load any
 * screen; a module is requested when its loader is called.
 */
import type { Receiver } from '#/net/contract/orders';
import type { Routes } from '../route';
import type { CartLine } from './cart/cartLine';

/**
 * A route whose type includes `undefined` can be opened without parameters; the others need an
 * object with at least their required fields.
 */
export type OrdersParams = {
  selfProductAddress: { selectCallback?: (receiver: Receiver) => void; shouldSelect?: boolean } | undefined;
  /**
   * `Partial` makes the receiver's own fields optional, so the form can be opened without an
   * address, but `isEdit` has to be stated either way.
   */
  selfProductAddressEdit: Partial<Receiver> & {
    isEdit: boolean;
    isInit?: boolean;
    getAddressListCallback?: (isChanged: boolean) => void;
  };
  /**
   * Ids and quantity are strings here, so a numeric id has to be converted before navigating.
   */
  selfProductOrder: {
    spuId: string;
    skuId: string;
    qty?: string;
    gatherId?: string;
    anchorId?: string;
    receiptRegion?: string;
  };
  selfProductOrderDetail: { id: number; refreshCallback?: () => void };
  selfProductOrderExpressDetail: {
    id: number;
    image?: string;
    address?: string;
    regionId?: number | string;
    deliveryAt?: string;
  };
  selfProductOrderSuccess: undefined;
  /** `isCheckedOut`: a checkout has opened the screen. Errors of the list would cover its success message. */
  userOrder: { initialPage?: number; isCheckedOut?: boolean } | undefined;
  cart: undefined;
  selfProductOrderCart: { carts: CartLine[]; amount: string; pieces: number };
  vendoraCenter: undefined;
};

/**
 * `vendoraCenter` is the one entry here that sets `isPublic`.
 */
export const ordersRoutes: Routes<OrdersParams> = {
  selfProductAddress: {
    title: '我的地址',
    screen: () => import('./addresses/SelfProductAddressScreen'),
  },
  selfProductAddressEdit: { title: '編輯地址', screen: () => import('./addresses/SelfProductAddressEditScreen') },
  selfProductOrder: { title: '確認訂單', screen: () => import('./confirmation/SelfProductOrderScreen') },
  selfProductOrderDetail: {
    title: '訂單詳情',
    screen: () => import('./detail/SelfProductOrderDetailScreen'),
  },
  selfProductOrderExpressDetail: {
    title: '物流詳情',
    screen: () => import('./express/SelfProductOrderExpressDetailScreen'),
  },
  selfProductOrderSuccess: {
    title: '支付成功',
    screen: () => import('./success/SelfProductOrderSuccessScreen'),
  },
  userOrder: { title: '我的訂單', screen: () => import('./list/UserOrderScreen') },
  cart: { title: '我的購物車', screen: () => import('./cart/CartScreen') },
  selfProductOrderCart: {
    title: '確認訂單',
    screen: () => import('./confirmation/SelfProductOrderCartScreen'),
  },
  vendoraCenter: {
    title: 'VENDORA管理',
    isPublic: true,
    screen: () => import('./center/VendoraCenterScreen'),
  },
};
