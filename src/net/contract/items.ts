import type { Call, MainPage } from './call';

/** A channel of the news tab. */
export interface NewsCategory {
  ID: number;
  Name: string;
  /** 1 content lists, 2 activity lives, 3 live square, 4 TV channels, else the news feed. */
  CategoryType?: number;
  CategoryKind?: number;
  /** 1: the user neither removes nor moves it. */
  AlwaysShow?: number;
}

export interface Category {
  ID: number;
  Name: string;
}

export interface ItemCalls {
  '/Item/ItemHandler/GetCategory': Call<
    MainPage & { Conditions: { CategoryModel: number[]; SupportClient?: 1 } },
    { List: Category[] }
  >;
  '/UserHandler/GetItemsCategory': Call<object, { SelectedList?: NewsCategory[]; UnSelectedList?: NewsCategory[] }>;
}
