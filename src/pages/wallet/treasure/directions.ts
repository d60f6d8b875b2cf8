import { canAfford, getYueBaoData } from '#/features/payment';
import { type RootState, store } from '#/store/store';

interface Direction {
  /** Name of the transfer on buttons and in messages. */
  name: string;
  target: string;
  source: string;
  /** Error message when the source is empty. */
  empty: string;
  /** Error message for an amount above the source's total. */
  tooMuch: string;
  ConvertType: 1 | 2;
  /** Kind of the entry that the transfer adds to the balance's transactions. */
  billKind: string;
  /** The source's total in cents; undefined until loaded. */
  total: (state: RootState) => number | undefined;
  /** Reloads the total; by default all balances are reloaded. */
  load?: () => Promise<unknown>;
}

/** The directions of a transfer, as the balance treasure sees them. */
export const TAKE_OUT = 0;
export const PUT_IN = 1;

export const directions: Record<0 | 1, Direction> = {
  [TAKE_OUT]: {
    name: '轉出',
    target: '余額',
    source: '我的余額寶',
    empty: '妳的余額寶資金不足，暫不支持轉出',
    tooMuch: '轉入金額不能大於余額寶總額',
    ConvertType: 2,
    billKind: 'ToYue',
    total: ({ walletReducer }) => walletReducer.yuebao.YuebaoTotal,
    load: () => getYueBaoData(store.dispatch),
  },
  [PUT_IN]: {
    name: '轉入',
    target: '余額寶',
    source: '我的余額',
    empty: '妳的余額資金不足，暫不支持轉入',
    tooMuch: '轉入金額不能大於總余額',
    ConvertType: 1,
    billKind: 'ToYuebao',
    total: ({ microReducer }) => microReducer.walletBalance.TotalAmount,
  },
};

/** Whether a transfer's source, rounded as on the screen, holds at least `cents`; otherwise `refuse` is called. */
export const canTransfer = ({ total, load }: Direction, cents: number, refuse: () => void) =>
  canAfford(() => Math.round(total(store.getState()) ?? 0) >= cents, refuse, load);
