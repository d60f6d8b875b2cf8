import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { notices } from '#/utils/notices';
import { moderateScale } from '#/theme';
import { toastShow } from '#/utils/toasts';

/** So long a refresh that ended behind another screen is still worth telling. */
const FRESH_TIME = 2000;
const OFFSETS = { ios: moderateScale(46), android: moderateScale(68) };

/** Returns the function that shows how many entries a refresh has brought. */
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
