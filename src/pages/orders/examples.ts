import type { Examples } from '../route';
import type { OrdersParams } from './routes';

export const examples: Examples<OrdersParams> = {
  selfProductAddress: undefined,
  selfProductAddressEdit: { isEdit: false },
  selfProductOrder: { spuId: '501', skuId: '50101', qty: '2', receiptRegion: '81,82' },
  selfProductOrderDetail: { id: 880100 },
  selfProductOrderExpressDetail: { id: 880097 },
  selfProductOrderSuccess: undefined,
  userOrder: { initialPage: 1 },
  cart: undefined,
  selfProductOrderCart: {
    carts: [
      {
        id: 51901,
        sitemId: 519,
        name: '禾日 高山烏龍茶',
        image: '',
        price: 17900,
        attrText: '規格:默認',
        stock: 20,
        number: 2,
        checked: true,
      },
    ],
    amount: '358.00',
    pieces: 2,
  },
  vendoraCenter: undefined,
};
