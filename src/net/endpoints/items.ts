import { main } from './endpoint';

export const getVideoCategory = main('/Item/ItemHandler/GetCategory');
export const getCategory = main('/Item/ItemHandler/GetCategory');
export const getItemsCategory = main('/UserHandler/GetItemsCategory');
