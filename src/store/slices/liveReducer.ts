import type { LiveGiftRecord } from '#/net/contract/liveRooms';
import { openReducer } from '../openReducer';

interface LiveState {
  /** The empty text until it is loaded. */
  giftList: LiveGiftRecord[] | '';
}

const initialState: LiveState = { giftList: '' };

export const liveReducer = openReducer(initialState);
