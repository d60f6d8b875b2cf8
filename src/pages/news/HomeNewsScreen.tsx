import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useEffect, useRef } from 'react';
import { LOAD_FAILED, StateEmpty, StatusView } from '#/components';
import { useNetworkType } from '#/platform/connections/network';
import { useAppState } from '#/platform/lifecycle/appState';
import { useIsLogin } from '#/store/logins';
import { useStackNavigation } from '#/navigation';
import { themeMap } from '#/theme';
import { SplashAD, type SplashADHandle } from './adverts/SplashAD';
import { ChannelPager } from './channels/ChannelPager';
import { useChannels } from './channels/useChannels';
import { MainTitle } from './components/MainTitle';
import { NewsLoading } from './components/NewsLoading';
import { PlayerWarmUp } from './components/PlayerWarmUp';
import { noteLaunchDecision } from './adverts/launchDecision';

/** Checks for a full-screen advert when the app starts, and when its state, the network or the login changes. */
function useLaunchAdvert() {
  const splash = useRef<SplashADHandle>(null);
  const isActive = useAppState() === 'active';
  const networkType = useNetworkType();
  const isLogin = useIsLogin();
  useEffect(() => {
    if (networkType === 'none') noteLaunchDecision();
    else if (isActive && networkType !== 'unknown') splash.current?.setInfo();
  }, [isActive, networkType, isLogin]);
  return splash;
}

const NO_CHANNELS = { status: StateEmpty, tips: '暫無頻道', button: '重新加載' } as const;

/** The news tab of the home screen, with one page for each channel. */
export default function HomeNewsScreen() {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const { channels, isLoading, hasFailed, reload } = useChannels();
  const splash = useLaunchAdvert();
  return (
    <View style={styles.page}>
      <MainTitle isFocused={isFocused} goToSearch={() => navigation.push('Search', { selectIndex: 0 })} />
      {channels.length > 0 ? (
        <>
          <ChannelPager channels={channels} onChannelsEdited={reload} />
          <PlayerWarmUp />
        </>
      ) : isLoading ? (
        <NewsLoading />
      ) : (
        <StatusView {...(hasFailed ? LOAD_FAILED : NO_CHANNELS)} style={styles.status} onPress={reload} />
      )}
      <SplashAD ref={splash} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeMap.$White },
  status: { minHeight: 0, justifyContent: 'center' },
});
