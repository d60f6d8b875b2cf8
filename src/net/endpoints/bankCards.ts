import { shop, shopList } from './endpoint';

export const getBankCardsList = shopList('GET /c/bankCard');
export const postCreateBankCard = shop('POST /c/bankCard');
export const newBankCard = shop('POST /c/bankCard');
export const deleteBankCard = shop('DELETE /c/bankCard/:id');
export const getBanksList = shopList('GET /c/banks');
