import { getAddress, getRegions } from '#/net/endpoints/addresses';
import { getBankCardsList, getBanksList } from '#/net/endpoints/bankCards';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { orderReducer } from '../slices/orderReducer';
import { persistReducer } from '../slices/persistReducer';

export const getAddressList = asyncAction(getAddress.path, () => getAddress());
export const getBankCardList = asyncAction(getBanksList.path, () => getBanksList());
/** Of the same type as `getBankCardList`, so either fills both lists. */
export const reduxSupportBanks = asyncAction(getBanksList.path, getBanksList);
export const getBankCard = asyncAction(getBankCardsList.path, () => getBankCardsList());

/** The app lists the regions in the reverse of the server's order. */
export const listAllRegions = asyncAction(getRegions.path, async () => {
  const answer = await getRegions({ showError: false });
  return { ...answer, Children: [...(answer.Children ?? [])].reverse() };
});

orderReducer.addCases((builder) =>
  builder
    .addCase(getAddressList.fulfilled, set('addressList'))
    .addCase(getBankCardList.fulfilled, set('bankList'))
    .addCase(getBankCard.fulfilled, set('myBank'))
    .addCase(listAllRegions.fulfilled, set('regions')),
);

persistReducer.addCases((builder) => builder.addCase(reduxSupportBanks.fulfilled, set('supportBanks')));
