import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { RControl } from '#/components';
import { loadUserInfo } from '#/features/account';
import { ignoreErrors } from '#/platform/ignoreError';
import { getAccountStats, getUser } from '#/store/actions/user';
import { useIsLogin } from '#/store/logins';
import { type AppDispatch, useAppDispatch } from '#/store/store';
import { scaleStyle } from '#/utils/theme';
import { Entries } from './center/Entries';
import { LiveCenterHeader } from './center/LiveCenterHeader';

const requestUserData = (dispatch: AppDispatch) =>
  ignoreErrors([dispatch(loadUserInfo()), dispatch(getUser()), dispatch(getAccountStats())]);

export default function LiveCenterScreen() {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (isFocused && isLogin) requestUserData(dispatch);
  }, [isFocused, isLogin, dispatch]);

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={<RControl refreshing={false} onRefresh={() => isLogin && requestUserData(dispatch)} />}
      style={styles.page}
    >
      <LiveCenterHeader />
      <Entries />
    </ScrollView>
  );
}

const styles = scaleStyle({ page: { flex: 1, backgroundColor: '$White' } });
