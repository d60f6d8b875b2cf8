import { createAction, type Dispatch } from '@reduxjs/toolkit';
import type { BeeLevel } from '#/net/contract/tasks';
import { getBeeLevelConfigs } from '#/net/endpoints/tasks';
import { isSuccess } from '#/net/returnCodes';
import { set } from '../changes';
import { omuReducer } from '../slices/omuReducer';

export const OMU_BEE_LEVEL_CONFIG = 'OMU_BEE_LEVEL_CONFIG';

export const toSaveBeeLevelConfig = createAction<BeeLevel[]>(OMU_BEE_LEVEL_CONFIG);

export async function getBeeLevelConfig(dispatch: Dispatch) {
  const answer = await getBeeLevelConfigs({ body: {} });
  if (isSuccess(answer)) dispatch(toSaveBeeLevelConfig(answer.Data ?? []));
}

omuReducer.addCases((builder) => builder.addCase(toSaveBeeLevelConfig, set('beeLevelConfig')));
