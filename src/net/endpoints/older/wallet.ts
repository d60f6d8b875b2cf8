import { older } from './endpoint';

export const getDccInfo = older('/UserHandler/DccQueryAddressInfo');
export const getDccMnemonicAndJson = older('/UserHandler/DccQueryAddressMnemonicAndJson');
export const dccTransaction = older('/UserHandler/DccCreateTransaction');
