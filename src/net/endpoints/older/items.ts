import { older } from './endpoint';

export const getNews = older('/News/NewsHandler/GetNews');
export const getNewsByID = older('/News/NewsHandler/GetNewsByID');
export const getCollectNews = older('/News/NewsHandler/GetCollectNews');
export const collectNews = older('/News/NewsHandler/CollectNews');

export const getVideo = older('/Video/VideoHandler/GetVideo');
export const getVideoByID = older('/Video/VideoHandler/GetVideoByID');
export const getCollectVideo = older('/Video/VideoHandler/GetCollectVideos');
export const collectVideo = older('/Video/VideoHandler/CollectVideo');
export const getVideoCategory = older('/UserHandler/GetVideoCategory');
export const updateVideoCategory = older('/UserHandler/UpdateVideoCategory');
