import { openReducer } from '../openReducer';

const initialState = { demo: [] as object[], color: '' };

export const demoReducer = openReducer(initialState);
