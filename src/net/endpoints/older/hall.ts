import { older } from './endpoint';

export const getClassifysApi = older('/Screen/ScreenHandler/GetClassifys');
export const getCategorysApi = older('/Screen/ScreenHandler/GetCategorys');
export const getAreasApi = older('/Screen/ScreenHandler/GetAreas');
export const getResourcesApi = older('/Screen/ScreenHandler/GetResources');
export const detailResourceApi = older('/Screen/ScreenHandler/DetailResource');
export const likeResource = older('/Screen/ScreenHandler/LikeResource');
export const JudgePlayVedioApi = older('/Util/UtilHandler/JudgePlayVedio');
export const getStarCategory = older('/Screen/ScreenHandler/GetStarCategoryForClient');
export const getStarList = older('/Screen/ScreenHandler/GetStarForClient');

export const getYearsApi = older('/Screen/ScreenHandler/GetYears');
export const getTopicsApi = older('/Screen/ScreenHandler/GetTopics');
export const getCollectResource = older('/Screen/ScreenHandler/GetCollectResource');
export const collectResource = older('/Screen/ScreenHandler/CollectResource');
