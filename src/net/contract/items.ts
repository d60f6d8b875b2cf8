import type { Call, MainPage } from './call';

export interface ItemCategory {
  ID: number;
  Name: string;
}

export interface ItemCalls {
  '/Item/ItemHandler/GetCategory': Call<
    MainPage & { Conditions: { CategoryModel: number[] } },
    { List: ItemCategory[] }
  >;
  '/UserHandler/GetItemsCategory': Call<object, { SelectedList: ItemCategory[]; UnSelectedList: ItemCategory[] }>;
}
