import { older } from './endpoint';

export const getClassifysApi = older('/Screen/ScreenHandler/GetClassifys');
export const getCategorysApi = older('/Screen/ScreenHandler/GetCategorys');
export const getAreasApi = older('/Screen/ScreenHandler/GetAreas');
export const getYearsApi = older('/Screen/ScreenHandler/GetYears');
export const getTopicsApi = older('/Screen/ScreenHandler/GetTopics');
export const getStarCategory = older('/Screen/ScreenHandler/GetStarCategoryForClient');
export const getStarList = older('/Screen/ScreenHandler/GetStarForClient');

export const getResourcesApi = older('/Screen/ScreenHandler/GetResources');
export const detailResourceApi = older('/Screen/ScreenHandler/DetailResource');
export const JudgePlayVedioApi = older('/Util/UtilHandler/JudgePlayVedio');
export const likeResource = older('/Screen/ScreenHandler/LikeResource');
export const collectResource = older('/Screen/ScreenHandler/CollectResource');
export const getCollectResource = older('/Screen/ScreenHandler/GetCollectResource');
