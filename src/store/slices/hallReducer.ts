import { openReducer } from '../openReducer';
import { reduxLogout } from './authReducer';

/** An uploaded subtitle, by the ids of its programme and episode joined with a hyphen. */
export type SubtitleItems = Record<string, { videoId: number; subtitleUri: string }>;

const initialState = { likeCollects: {} as Record<string, unknown>, subtitleItems: {} as SubtitleItems };

export const hallReducer = openReducer(initialState, (builder) => builder.addCase(reduxLogout, () => initialState));
