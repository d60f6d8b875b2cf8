import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StatusBar, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Image, lazyPart, LOAD_FAILED, PressView, StateEmpty, StatusView } from '#/components';
import { useRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import { postSearchs } from '#/net/endpoints/account';
import { useNetworkType } from '#/platform/connections/network';
import { device } from '#/platform/device/device';
import { useAppState } from '#/platform/lifecycle/appState';
import { useIsLogin } from '#/store/logins';
import { moderateScale, scalePx, scaleStyle, themeMap } from '#/theme';
import { useInterval } from '#/utils/hooks/hooks';
import { noteLaunchDecision } from './adverts/launchDecision';
import { SplashAD, type SplashADHandle } from './adverts/SplashAD';
import wordmark from './assets/wordmark.svg';
import { ChannelPager } from './channels/ChannelPager';
import { useChannels } from './channels/useChannels';
import { NewsLoading } from './components/NewsLoading';
import { PlayerWarmUp } from './components/PlayerWarmUp';

const WORD_TIME = 3000;
const BAR_HEIGHT = moderateScale(device.isPad ? 44 : { android: 35, ios: 40 }[device.os]);

const CreationSheet = lazyPart(() => import('./components/CreationSheet'));

function MainTitle({ goToSearch }: { goToSearch: () => void }) {
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  /** Counts the presses on the button, since each opens a new sheet. */
  const [openings, setOpenings] = useState(0);
  return (
    <View style={[styles.bar, { paddingTop: top, height: top + BAR_HEIGHT }]}>
      {isFocused && <StatusBar animated translucent backgroundColor="transparent" barStyle="light-content" />}
      <Image src={wordmark} accessibilityLabel="Kestro" resizeMode="contain" style={styles.logo} />
      <PressView bounce={false} style={styles.search} onPress={goToSearch}>
        <View accessibilityLabel="搜索">
          <Icon name="search" size={scalePx(30)} color={themeMap.$BlackL} />
        </View>
        <HotWord isTurning={isFocused} />
      </PressView>
      <PressView accessibilityLabel="創作" hitSlop={10} style={styles.create} onPress={() => setOpenings(openings + 1)}>
        <Icon name="plus" size={scalePx(34)} color={themeMap.$Primary} />
      </PressView>
      {openings > 0 && <CreationSheet key={openings} />}
    </View>
  );
}

function HotWord({ isTurning }: { isTurning: boolean }) {
  const { value } = useRequest(() => postSearchs({ body: { Limit: 20, Offset: 1 }, showError: false }));
  const words = value?.Searchs ?? [];
  const [turns, setTurns] = useState(0);
  useInterval(() => setTurns(turns + 1), isTurning && words.length > 1 ? WORD_TIME : null);
  return (
    <Text numberOfLines={1} style={styles.word}>
      {words[turns % words.length]?.Content}
    </Text>
  );
}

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
  const { channels, isLoading, hasFailed, reload, showSaved } = useChannels();
  const splash = useLaunchAdvert();
  return (
    <View style={styles.page}>
      <MainTitle goToSearch={() => navigation.push('Search', { selectIndex: 0 })} />
      {channels.length > 0 ? (
        <>
          <ChannelPager channels={channels} onChannelsEdited={showSaved} />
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

const styles = scaleStyle({
  page: { flex: 1, backgroundColor: '$White' },
  status: { minHeight: 0, justifyContent: 'center' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 22, paddingHorizontal: 26, backgroundColor: '$Primary' },
  logo: { width: 156, height: 38 },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 58,
    paddingHorizontal: 20,
    borderRadius: 29,
    backgroundColor: '#F5F6F7',
  },
  word: { flex: 1, fontSize: 26, color: '$BlackL' },
  create: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '$White',
  },
});
