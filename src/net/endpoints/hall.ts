import { main } from './endpoint';

// The next two take no options: their body is always `{}`.
export const getHallAllBanner = () => main('/Screen/ScreenHandler/GetBannerAndData')({ body: {} });
export const getRecommendClassifyAndData = () =>
  main('/Screen/ScreenHandler/GetRecommendClassifyAndData')({ body: {} });
export const getTopicsAndData = main('/Screen/ScreenHandler/GetTopicsAndData');
export const postKestroRecommend = main('/Screen/ScreenHandler/KestroRecommend');
export const postHallResource = main('/Screen/ScreenHandler/GetResources');
export const postHallDetailResource = main('/Screen/ScreenHandler/DetailResource');
export const postHallJudgePlay = main('/Util/UtilHandler/JudgePlayVedio');
export const postHallUrl = main('/Screen/ScreenHandler/GetVideoPlayURL');
export const getMicroVideoPlayURL = main('/Item/ItemHandler/GetVideoPlayURL');
export const getVideoPlayURLByResourceID = main('/Screen/ScreenHandler/GetVideoPlayURLByResourceID');

export const getShortPlayData = main('/Screen/ScreenHandler/GetShortPlay');
export const getShortPlayVideos = main('/Screen/ScreenHandler/GetShortPlayVideos');

export const setHallPlayLike = main('/Screen/ScreenHandler/LikeResource');
export const setHallPlayCollect = main('/Screen/ScreenHandler/CollectResource');
export const postCollectResource = main('/Screen/ScreenHandler/GetCollectResource');
export const setUploadSubtitles = main('/Screen/ScreenHandler/UploadSubtitle');

export const postSaveVideoHistory = main('/Screen/ScreenHandler/SaveVideoHistory');
export const postVideoHistorys = main('/Screen/ScreenHandler/GetVideoHistory');
export const postDeleteVideoHistory = main('/Screen/ScreenHandler/DeleteVideoHistory');

export const postHallStat = main('/Screen/ScreenHandler/ScreenStat');
export const postRecommendStat = main('/Util/UtilHandler/RecommendStat');

export const postHallClassify = main('/Screen/ScreenHandler/GetClassifys');
export const postHallCategory = main('/Screen/ScreenHandler/GetCategorys');
export const postHallYears = main('/Screen/ScreenHandler/GetYears');
export const postHallAreas = main('/Screen/ScreenHandler/GetAreas');
export const postHallTopics = main('/Screen/ScreenHandler/GetTopics');
