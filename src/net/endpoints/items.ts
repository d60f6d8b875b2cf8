import { main } from './endpoint';

export const getItems = main('/Item/ItemHandler/GetItems');
export const getItemsLockOrder = main('/Item/ItemHandler/List');
export const getItemByID = main('/Item/ItemHandler/GetItemByID');
export const deleteItems = main('/Item/ItemHandler/DeleteItems');
export const likeItem = main('/Item/ItemHandler/LikeItem');
export const collectItem = main('/Item/ItemHandler/CollectItem');
export const getCollectItems = main('/Item/ItemHandler/GetCollectItems');
export const itemStat = main('/Item/ItemHandler/ItemStat');
export const getAwardConfig = main('/Item/ItemHandler/GetItemAwardConfig');

export const getVideoCategory = main('/Item/ItemHandler/GetCategory');
export const getCategory = getVideoCategory;
export const getPersonCategory = main('/Item/ItemHandler/GetPersonCategory');
export const getItemsCategory = main('/UserHandler/GetItemsCategory');
export const updateItemsCategory = main('/UserHandler/UpdateItemsCategory');
export const postNewsCategory = main('/UserHandler/GetNewsCategory');
export const postVideoCategory = main('/UserHandler/GetVideoCategory');

export const getRecommendItems = main('/Recommend/GetItems');
export const getBlendedVideo = main('/Recommend/GetBlendedVideo');
export const setMicroVideoFeedback = main('/Recommend/Feedback');
export const getCorissa = main('/Corissa/Get');
export const postLive = main('/LiveHandler/GetLive');

export const postNews = main('/News/NewsHandler/GetNews');
export const postGetNewsList = main('/News/NewsHandler/GetNewsList');
export const postGetNewsByID = main('/News/NewsHandler/GetNewsByID');
export const postCreateNewses = main('/News/NewsHandler/CreateNewses');
export const postUpdateNewses = main('/News/NewsHandler/UpdateNewses');
export const postDeleteNewses = main('/News/NewsHandler/DeleteNewses');
export const postLikeNews = main('/News/NewsHandler/LikeNews');
export const postCollectNews = main('/News/NewsHandler/GetCollectNews');

export const postVideo = main('/Video/VideoHandler/GetVideo');
export const postCollectVideo = main('/Video/VideoHandler/GetCollectVideos');
export const postVideoStat = main('/Video/VideoHandler/VideoStat');
