import { older } from './endpoint';

export const getLive = older('/LiveHandler/GetLive');
export const getLiveByID = older('/LiveHandler/GetLiveByID');
export const getLiveCategory = older('/UserHandler/GetLiveCategory');
export const updateLiveCategory = older('/UserHandler/UpdateLiveCategory');

export const getTV = older('/TVHandler/GetTV');
export const getTVTurns = older('/TVHandler/GetTVTurns');
export const TVStat = older('/TVHandler/TVStat');
export const getTVClassify = older('/TVHandler/GetTVClassify');
export const getTVCategory = older('/UserHandler/GetTVCategory');
export const updateTVCategory = older('/UserHandler/UpdateTVCategory');
