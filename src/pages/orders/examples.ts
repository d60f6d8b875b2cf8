import type { Examples } from '../route';
import type { OrdersParams } from './routes';

export const examples: Examples<OrdersParams> = {
  selfProductAddress: undefined,
  selfProductAddressEdit: { isEdit: false },
  selfProductOrder: { spuId: '1', skuId: '101', qty: '2' },
  selfProductOrderDetail: { id: 880100 },
  selfProductOrderExpressDetail: { id: 880097 },
  selfProductOrderSuccess: undefined,
  userOrder: { initialPage: 1 },
  cart: undefined,
  selfProductOrderCart: {
    carts: [{ id: 101, name: '凍頂烏龍茶', image: '', price: 6170, attrText: '150克', number: 2 }],
    amount: '123.40',
    pieces: 1,
  },
  vendoraCenter: undefined,
};
