import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { cardStyles, GuideItem, PageView, RControl, StateLoad, StatusView, TitledCard } from '#/components';
import { awaitUser, loadUserInfo, useAuthRouter, useStatusUntilUser } from '#/features/account';
import { setUserUnreadMessageCount } from '#/features/chat';
import { getUserBankList, getUserWalletAddressList, getUserWalletBalance } from '#/features/payment';
import { useHasSysConfig } from '#/features/sysConfig';
import { useHaveArrived, useRefreshing, useRequest } from '#/loading';
import { postVideoHistorys } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { useNetworkType } from '#/platform/connections/network';
import { settleAll } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { getBeeLevelConfig } from '#/store/slices/omuReducer';
import { type AppDispatch, store, useAppDispatch } from '#/store/store';
import { scaleStyle } from '#/theme';
import { onEvent } from '#/utils/appEvents';
import { rowsWith } from '#/utils/lists';
import { quietly } from '#/utils/notices';
import { MoreServices } from './components/MoreServices';
import { MyHeader } from './components/MyHeader';
import { VideoHistory } from './components/VideoHistory';
import { VipCard } from './components/VipCard';

function Counts() {
  const open = useAuthRouter();
  const isLogin = useIsLogin();
  const { HeadLineCount, GetlikeCount, Attentions, Fans } = useUserInfo();
  async function openOwnPage() {
    // Read only now, because the record may have loaded during the wait.
    if (await awaitUser()) open('SelfMedia', { ID: store.getState().omuReducer.userInfo.ID });
  }

  const tile = (content: string, count: number | string | undefined, onPress: () => unknown) => (
    <GuideItem
      content={content}
      count={isLogin ? count : 0}
      style={[cardStyles.tile, styles.count]}
      onPress={onPress}
    />
  );
  return (
    <View style={[cardStyles.card, cardStyles.tiles, isLogin && styles.belowVip]}>
      {tile('頭條', HeadLineCount, openOwnPage)}
      {tile('獲贊', GetlikeCount, openOwnPage)}
      {tile('關註', Attentions, () => open('MySubscription', { type: 1 }))}
      {tile('粉絲', Fans, () => open('liveAnchorFans', { type: 1 }))}
    </View>
  );
}

/** The VIP card, or the failure while the user's record is missing. */
function Membership({ onRetry }: { onRetry: () => Promise<unknown> }) {
  const status = useStatusUntilUser();
  if (!status || status.status === StateLoad) return <VipCard />;
  return <StatusView {...status} style={styles.failed} onPress={onRetry} />;
}

async function getVideoHistory() {
  const { Data } = expectSuccess(await postVideoHistorys({ body: { limit: 3, offset: 0 } }));
  return rowsWith(Data, 'Video', 'Resource');
}

/** The user's recently watched programmes, reloaded on every focus. */
function useRecentPlays() {
  const isLogin = useIsLogin();
  // The key drops the plays of the user before.
  const request = useRequest(getVideoHistory, { key: isLogin, enabled: useIsFocused() && isLogin });
  const { reload } = request;
  useEffect(() => onEvent('PLAY_HISTORY_SAVED', () => void quietly(reload)), [reload]);
  return request;
}

/** Reloads the user's record, level and wallets. Resolves when every request has ended, successful or not. */
const requestUserData = (dispatch: AppDispatch) =>
  settleAll([
    dispatch(loadUserInfo()),
    getBeeLevelConfig(dispatch),
    getUserBankList({ dispatch }),
    getUserWalletAddressList({ dispatch }),
    getUserWalletBalance({ isAction: true, dispatch }),
  ]);

export default function HomeMyScreen() {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const isFocused = useIsFocused();
  const networkType = useNetworkType();
  const isConnected = networkType !== 'unknown' && networkType !== 'none';
  const plays = useRecentPlays();

  useEffect(() => {
    if (isFocused && isLogin && isConnected) quietly(() => requestUserData(dispatch));
  }, [isFocused, isLogin, isConnected, dispatch]);

  useEffect(() => {
    if (isFocused && isLogin) setUserUnreadMessageCount(dispatch);
  }, [isFocused, isLogin, dispatch]);

  const { refreshing, refresh } = useRefreshing(() => requestUserData(dispatch));

  return (
    <PageView headerHide>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<RControl refreshing={refreshing} onRefresh={isLogin ? refresh : undefined} />}
      >
        <MyHeader />
        {isLogin && <Membership onRetry={() => Promise.all([refresh(), plays.reload()])} />}
        <Counts />
        {/* The key hides the blocks again after a login, until the user's plays are known. */}
        <LateBlocks key={String(isLogin)} plays={plays} />
      </ScrollView>
    </PageView>
  );
}

function LateBlocks({ plays }: { plays: ReturnType<typeof useRecentPlays> }) {
  const open = useAuthRouter();
  const hasConfig = useHasSysConfig();
  // Not `isLoading`, as the plays are not even requested while the login screen is in front.
  const awaitsPlays = useIsLogin() && !plays.value && !plays.hasFailed;
  const hasArrived = useHaveArrived([{ isLoading: awaitsPlays }, { isLoading: !hasConfig }]);
  if (!hasArrived) return null;
  return (
    <>
      {!!plays.value?.length && (
        <TitledCard title="放映廳" link={{ text: '播放記錄', onPress: () => open('videoHistory') }}>
          <View style={styles.plays}>
            <VideoHistory list={plays.value} />
          </View>
        </TitledCard>
      )}
      <MoreServices />
    </>
  );
}

const styles = scaleStyle({
  // Like the VIP card in its place, it adjoins the counts.
  failed: {
    minHeight: 0,
    marginHorizontal: 24,
    paddingTop: 30,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '$White',
  },
  plays: { paddingBottom: 24 },
  // The height is fixed, so that the labels do not move when the counts have loaded.
  count: { height: 136, justifyContent: 'flex-end', paddingBottom: 28 },
  belowVip: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
