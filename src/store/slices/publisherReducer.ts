import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

/** What the user has just published, by kind, so that the lists of it reload. */
export const initialState = {
  publishMicroVideoStatus: false,
  publishNewsStatus: false,
  publishMicroHeadlinesStatus: false,
};

export const publishReducer = openReducer(initialState, (builder) => builder.addCase(reduxLogout, () => initialState));
