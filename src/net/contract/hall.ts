import type { Call } from './call';

export interface HallClassify {
  ID: number;
  Name: string;
}

export interface HallCalls {
  '/Screen/ScreenHandler/GetBannerAndData': Call<object, { Data: { Classify: HallClassify }[] }>;
}
