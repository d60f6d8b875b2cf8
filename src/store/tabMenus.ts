import { sharePending } from '#/loading';
import { getHallAllBanner } from '#/net/endpoints/hall';
import { getVideoCategory } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { rowsWith } from '#/utils/lists';
import { setHallMenuTabListPro } from './slices/mainReducer';
import { setMicroVideoTabs } from './slices/microReducer';
import type { AppDispatch } from './store';

const share = sharePending<void>();

/** Categories of short videos, each with a page in the second tab. */
export const loadVideoTabs = () => (dispatch: AppDispatch) =>
  share('videos', async () => {
    const body = { Conditions: { CategoryModel: [1, 3] }, Offset: 1, Limit: 10 };
    const { List = [] } = expectSuccess(await getVideoCategory({ body }));
    dispatch(setMicroVideoTabs(List.map(({ ID, Name }) => ({ categoryKind: ID, name: Name }))));
  });

/** Categories of the screening hall, each with a page in the third tab. */
export const loadHallMenu = () => (dispatch: AppDispatch) =>
  share('hall', async () => {
    const { Data } = expectSuccess(await getHallAllBanner());
    dispatch(setHallMenuTabListPro(rowsWith(Data, 'Classify').sort((a, b) => a.Classify.ID - b.Classify.ID)));
  });
