import { StateEmpty, StateError, StateLoad, type StatusViewProps } from './StatusView';

export const LOAD_FAILED = { status: StateError, tips: '加載失敗，請檢查網絡', button: '重試' } as const;

interface RequestState {
  value: unknown;
  isLoading: boolean;
  hasFailed: boolean;
  reason?: string;
  reload: () => unknown;
}

/** The status to show while a record of `useRequest` is missing; false once it has loaded. */
export function statusOf({ value, isLoading, hasFailed, reason, reload }: RequestState): StatusViewProps | false {
  if (value !== undefined && value !== null) return false;
  if (hasFailed) return { ...LOAD_FAILED, tips: reason || LOAD_FAILED.tips, onPress: reload };
  return isLoading
    ? { status: StateLoad }
    : { status: StateEmpty, tips: '空空如也', style: { justifyContent: 'center' } };
}

/** Shows a page of several requests as loading until all of them have arrived, see `useHaveArrived`. */
export const statusUntil = (haveArrived: boolean) => !haveArrived && ({ status: StateLoad } as const);
