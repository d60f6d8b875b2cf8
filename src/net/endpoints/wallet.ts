import { main } from './endpoint';

export const getAmountTotal = main('/UserHandler/AmountStat');
export const getBeeLevelConfigs = main('/Bee/LevelConfigs');
