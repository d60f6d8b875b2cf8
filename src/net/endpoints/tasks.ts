import { main } from './endpoint';

export const getTaskReward = main('/UserHandler/TaskReward');
export const postBHVStat = main('/Item/ItemHandler/BhvStat');
export const handleUserBehavior = main('/UserHandler/Behavior');
export const postBoxInfo = main('/UserHandler/SetBoxesInfo');

export const getBeeLevelConfigs = main('/Bee/LevelConfigs');
export const getBeeStat = main('/UserHandler/GetBeeStat');
export const getBeeFans = main('/UserHandler/GetBeeFans');
export const handleApplyNodeVIP = main('/UserHandler/ApplyNodeVIP');
