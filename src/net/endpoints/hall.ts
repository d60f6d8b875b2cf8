import { main } from './endpoint';

const getBannerAndData = main('/Screen/ScreenHandler/GetBannerAndData');
export const getHallAllBanner = () => getBannerAndData({ body: {} });
