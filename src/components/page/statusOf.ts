import { StateEmpty, StateError, StateLoad, type StatusViewProps } from './StatusView';

export const LOAD_FAILED = { status: StateError, tips: '加載失敗，請檢查網絡', button: '重試' } as const;

interface Loaded {
  value: unknown;
  isLoading: boolean;
  hasFailed: boolean;
  reload: () => unknown;
}

/** What stands in for a record of `useRequest` while there is none; false once it is there. */
export function statusOf({ value, isLoading, hasFailed, reload }: Loaded): StatusViewProps | false {
  if (value !== undefined && value !== null) return false;
  if (hasFailed) return { ...LOAD_FAILED, onPress: reload };
  return isLoading
    ? { status: StateLoad }
    : { status: StateEmpty, tips: '空空如也', style: { justifyContent: 'center' } };
}
