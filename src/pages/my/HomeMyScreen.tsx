import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { PageView, RControl } from '#/components';
import { loadUserInfo, useAuthRouter } from '#/features/account';
import { useHasSysConfig } from '#/features/sysConfig';
import { setUserUnreadMessageCount } from '#/features/chat';
import { getUserBankList, getUserWalletAddressList, getUserWalletBalance } from '#/features/payment';
import { useNetworkType } from '#/platform/connections/network';
import { settleAll } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { getBeeLevelConfig } from '#/store/slices/omuReducer';
import { type AppDispatch, useAppDispatch } from '#/store/store';
import { useHaveArrived } from '#/loading';
import { Counts } from './components/Counts';
import { MyHeader } from './components/MyHeader';
import { MoreServices } from './components/MoreServices';
import { RecentPlays, useRecentPlays } from './components/RecentPlays';
import { VipCard } from './components/VipCard';

/** Reloads all data of the user. Resolves when every request has ended, successful or not. */
const requestUserData = (dispatch: AppDispatch) =>
  settleAll([
    dispatch(loadUserInfo()),
    getBeeLevelConfig(dispatch),
    getUserBankList({ dispatch }),
    getUserWalletAddressList({ dispatch }),
    getUserWalletBalance({ isAction: true, dispatch }),
  ]);

export default function HomeMyScreen() {
  const open = useAuthRouter();
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const isFocused = useIsFocused();
  const networkType = useNetworkType();
  const isConnected = networkType !== 'unknown' && networkType !== 'none';
  const [isRefreshing, setIsRefreshing] = useState(false);

  useEffect(() => {
    if (isFocused && isLogin && isConnected) requestUserData(dispatch);
  }, [isFocused, isLogin, isConnected, dispatch]);

  useEffect(() => {
    if (isFocused && isLogin) setUserUnreadMessageCount(dispatch);
  }, [isFocused, isLogin, dispatch]);

  async function refresh() {
    setIsRefreshing(true);
    if (isLogin) await requestUserData(dispatch);
    setIsRefreshing(false);
  }

  return (
    <PageView headerHide>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<RControl refreshing={isRefreshing} onRefresh={refresh} />}
      >
        <MyHeader />
        {isLogin && <VipCard onPress={() => open('vip')} />}
        <Counts />
        {/* The key hides the blocks again after a login, until the user's plays are known. */}
        <LateBlocks key={String(isLogin)} onOpenPlays={() => open('videoHistory')} />
      </ScrollView>
    </PageView>
  );
}

function LateBlocks({ onOpenPlays }: { onOpenPlays: () => void }) {
  const plays = useRecentPlays();
  // Not `isLoading`, as the plays are not even requested while the login screen is in front.
  const awaitsPlays = useIsLogin() && !plays.value && !plays.hasFailed;
  const hasArrived = useHaveArrived([{ isLoading: awaitsPlays }, { isLoading: !useHasSysConfig() }]);
  return (
    hasArrived && (
      <>
        <RecentPlays plays={plays.value ?? []} onOpenAll={onOpenPlays} />
        <MoreServices />
      </>
    )
  );
}
