import { older } from './endpoint';

export const getLive = older('/LiveHandler/GetLive');
export const getLiveByID = older('/LiveHandler/GetLiveByID');
export const getTV = older('/TVHandler/GetTV');
export const getTVTurns = older('/TVHandler/GetTVTurns');
export const TVStat = older('/TVHandler/TVStat');
