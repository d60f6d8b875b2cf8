import { createAction, type Dispatch } from '@reduxjs/toolkit';
import type { BeeLevel } from '#/net/contract/tasks';
import { getBeeLevelConfigs } from '#/net/endpoints/tasks';
import { set } from '../changes';
import { omuReducer } from '../slices/omuReducer';

export const OMU_BEE_LEVEL_CONFIG = 'OMU_BEE_LEVEL_CONFIG';

export const toSaveBeeLevelConfig = createAction<BeeLevel[]>(OMU_BEE_LEVEL_CONFIG);

export async function getBeeLevelConfig(dispatch: Dispatch) {
  const { Code, Data } = await getBeeLevelConfigs({ body: {} });
  if (Code === 1000) dispatch(toSaveBeeLevelConfig(Data ?? []));
}

omuReducer.addCases((builder) => builder.addCase(toSaveBeeLevelConfig, set('beeLevelConfig')));
