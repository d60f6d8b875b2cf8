import type { AnchorBankCard, Bank, Receiver, Region } from '#/net/contract/orders';
import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

/** The user's lists are the empty text until they are loaded. */
interface OrderState {
  addressList: Receiver[] | '';
  regions: { Children: Region[] } | undefined;
  bankList: Bank[] | '';
  myBank: AnchorBankCard[] | '';
  withdrawList: unknown[] | '';
}

const initialState: OrderState = {
  addressList: '',
  regions: undefined,
  bankList: '',
  myBank: '',
  withdrawList: '',
};

export const orderReducer = openReducer(initialState, (builder) =>
  builder.addCase(reduxLogout, (state) => ({ ...state, addressList: '', myBank: '', withdrawList: '' })),
);
