import type { MallBanner } from '#/net/contract/mall';
import { openReducer } from '../openReducer';

const initialState = { mallBanner: [] as MallBanner[] };

export const mallReducer = openReducer(initialState);
