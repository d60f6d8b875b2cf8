import { main } from './endpoint';

export const getDataCenter = main('/UserHandler/DataCenter');
export const getUserCredit = main('/UserHandler/GetUserCredit');
export const getAuthVideoURL = main('/UserHandler/GetAuthURL');
export const createItems = main('/Item/ItemHandler/CreateItems');
export const CreateItemNft = main('/Item/ItemHandler/CreateItemNft');
