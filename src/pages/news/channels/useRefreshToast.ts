import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { notices } from '#/utils/notices';
import { moderateScale } from '#/theme';
import { toastShow } from '#/utils/toasts';

/** Milliseconds for which the result of a refresh can still be shown when the user returns to the screen. */
const FRESH_TIME = 2000;
const OFFSETS = { ios: moderateScale(46), android: moderateScale(68) };

/** Returns a function that shows a toast with the number of new entries. */
export function useRefreshToast() {
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [refresh, setRefresh] = useState<{ count: number; at: number }>();

  useEffect(() => {
    if (!refresh || !isFocused || Date.now() - refresh.at > FRESH_TIME) return;
    const message = refresh.count > 0 ? `有${refresh.count}条数据更新` : '暫無數據推薦，休息會兒吧';
    toastShow({ message, top, diff: OFFSETS, animationType: 'slide-in' });
    return () => notices.hideAllTop();
  }, [refresh, isFocused, top]);

  return (count: number) => setRefresh({ count, at: Date.now() });
}
