import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, lazyPart, PressView, TabBarSpace } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { NewsCategory } from '#/net/contract/items';
import { clipped } from '#/platform/views/offscreenStyles';
import { TabView } from '#/platform/views/TabView';
import { moderateScale, windowWidth } from '#/theme';
import { notices } from '#/utils/notices';
import { toastShow } from '#/utils/toasts';
import { handleHideVideo } from '../adverts/playingAdvert';
import { NewsLoading } from '../components/NewsLoading';
import { NewsFeed } from '../feed/NewsFeed';
import { type ChannelPageHandle, type ChannelPageProps, kindOf } from './channel';
import { useRequestedChannel } from './useRequestedChannel';

const DOUBLE_PRESS_TIME = 500;

/** Calls `onDoublePress` when the current screen's tab in the bottom bar is pressed twice. */
function useTabDoublePress(onDoublePress: () => void) {
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  // The first render counts as a press, because a press on the tab may have opened the screen.
  const [openedAt] = useState(Date.now);
  const lastPress = useRef(openedAt);
  const press = useEffectEvent(() => {
    if (Date.now() - lastPress.current <= DOUBLE_PRESS_TIME) onDoublePress();
    lastPress.current = Date.now();
  });
  useEffect(() => navigation.addListener('tabPress', () => press()), [navigation]);
}

/** Milliseconds for which the result of a refresh can still be shown when the user returns to the screen. */
const FRESH_TIME = 2000;

const TOAST_OFFSETS = { ios: moderateScale(46), android: moderateScale(68) };

/** Returns a function that shows a toast with the number of entries after a refresh. */
function useRefreshToast() {
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [refresh, setRefresh] = useState<{ count: number; at: number }>();

  useEffect(() => {
    if (!refresh || !isFocused || Date.now() - refresh.at > FRESH_TIME) return;
    const message = refresh.count > 0 ? `有${refresh.count}条数据更新` : '暫無數據推薦，休息會兒吧';
    toastShow({ message, top, diff: TOAST_OFFSETS, animationType: 'slide-in' });
    return () => notices.hideAllTop();
  }, [refresh, isFocused, top]);

  return (count: number) => setRefresh({ count, at: Date.now() });
}

const TinyList = lazyPart(() => import('../components/TinyList'), NewsLoading);
const ActivityLive = lazyPart(() => import('../components/ActivityLive'));
const LiveSquare = lazyPart(() => import('./LiveSquarePage'));
const EntertainmentLive = lazyPart(() => import('../components/EntertainmentLive'));

function ChannelPage({ ref, ...props }: ChannelPageProps) {
  switch (kindOf(props.newsCategoryItem)) {
    case 'microHeadlines':
    case 'microVideos':
      return <TinyList ref={ref} {...props} />;
    case 'activityLives':
      return <ActivityLive ref={ref} />;
    case 'liveSquare':
      return <LiveSquare ref={ref} />;
    case 'tv':
      return <EntertainmentLive ref={ref} />;
    default:
      return <NewsFeed ref={ref} {...props} />;
  }
}

/** The default channel is the second one, with recommended news. */
const START_PAGE = 1;
const INK = '#231815';

interface ChannelPagerProps {
  channels: NewsCategory[];
  onChannelsEdited: (saved: NewsCategory[]) => void;
}

export function ChannelPager({ channels, onChannelsEdited }: ChannelPagerProps) {
  const navigation = useStackNavigation();
  const onRequestFinish = useRefreshToast();
  /** The pages' methods by channel ID. */
  const [handles] = useState(() => new Map<number | undefined, ChannelPageHandle | null>());
  // Stored by ID, so that it stays selected when channels are added or sorted. Undefined is the default channel.
  const [chosenID, setChosenID] = useState<number>();
  const chosen = channels.findIndex(({ ID }) => ID === chosenID);
  const index = chosen < 0 ? Math.min(START_PAGE, channels.length - 1) : chosen;

  const refreshList = (tab: number) => handles.get(channels[tab]?.ID)?.handleRefresh();
  function showChannel(ID: number | undefined) {
    handleHideVideo();
    setChosenID(ID);
  }
  function goToPage(tab: number) {
    if (tab !== index) showChannel(channels[tab]?.ID);
  }
  function callbackUpdateCategory(saved: NewsCategory[]) {
    showChannel(undefined);
    onChannelsEdited(saved);
  }
  useTabDoublePress(() => refreshList(index));
  useRequestedChannel(channels, { show: showChannel, pageOf: (ID) => handles.get(ID) });

  // A channel whose kind has changed gets a new page.
  const routes = channels.map((channel) => ({ key: `${channel.ID}-${kindOf(channel)}`, channel }));
  return (
    <TabView
      lazy
      // The neighbouring channels are preloaded once the user has switched channels.
      lazyPreloadDistance={chosenID === undefined ? 0 : 1}
      style={clipped}
      initialLayout={{ width: windowWidth }}
      navigationState={{ index, routes }}
      onIndexChange={goToPage}
      renderLazyPlaceholder={({ route }) => Math.abs(routes.indexOf(route) - index) === 1 && <NewsLoading />}
      renderScene={({ route: { channel } }) => (
        <ChannelPage
          ref={(handle) => void handles.set(channel.ID, handle)}
          newsCategoryItem={channel}
          onRequestFinish={onRequestFinish}
        />
      )}
      renderTabBar={({ position }) => (
        <TabBarSpace
          // The new key remounts the tabs after sorting, because browsers fire no layout event when elements only move.
          key={routes.map(({ key }) => key).join()}
          scrollValue={position}
          tabs={channels.map(({ Name }) => Name)}
          activeTab={index}
          inactiveColor={INK}
          textActiveStyle={styles.active}
          goToPage={goToPage}
          doubleClickRefresh={refreshList}
          renderLabel={() => (
            <PressView
              accessibilityLabel="頻道管理"
              style={styles.manage}
              onPress={() => navigation.push('MyChannel', { callbackUpdateCategory, showChannel })}
            >
              <Icon name="menu" size={moderateScale(17)} color={INK} />
            </PressView>
          )}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  active: { fontWeight: '600' },
  manage: {
    flex: 1,
    justifyContent: 'center',
    paddingLeft: moderateScale(8),
    paddingRight: moderateScale(12),
    boxShadow: '-8px 0 8px -4px #ffffff',
  },
});
