import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TabView } from 'react-native-tab-view';
import type { NewsCategory } from '#/net/contract/items';
import { useStackNavigation } from '#/navigation';
import { moderateScale, windowWidth } from '#/theme';
import { Icon, PressView, TabBarSpace } from '#/components';
import { handleHideVideo } from '../adverts/playingAdvert';
import { NewsLoading } from '../components/NewsLoading';
import { type ChannelPageHandle, kindOf } from './channel';
import { ChannelPage } from './ChannelPage';
import { useRefreshToast } from './useRefreshToast';
import { useRequestedChannel } from './useRequestedChannel';
import { useTabDoublePress } from './useTabDoublePress';

/** The default channel is the second one, with recommended news. */
const START_PAGE = 1;
const INK = '#231815';

interface ChannelPagerProps {
  channels: NewsCategory[];
  onChannelsEdited: () => void;
}

/** The channel tabs with their pages. */
export function ChannelPager({ channels, onChannelsEdited }: ChannelPagerProps) {
  const navigation = useStackNavigation();
  const onRequestFinish = useRefreshToast();
  const [pages] = useState(() => new Map<number | undefined, ChannelPageHandle | null>());
  // The selected channel is stored by ID, so that it stays selected when channels are added or sorted.
  const [chosenID, setChosenID] = useState<number>();
  const chosen = channels.findIndex(({ ID }) => ID === chosenID);
  const index = chosen < 0 ? Math.min(START_PAGE, channels.length - 1) : chosen;

  const refreshList = (at: number) => pages.get(channels[at]?.ID)?.handleRefresh();
  function showChannel(ID: number | undefined) {
    handleHideVideo();
    setChosenID(ID);
  }
  const goToPage = (at: number) => at === index || showChannel(channels[at]?.ID);
  function callbackUpdateCategory() {
    setChosenID(undefined);
    onChannelsEdited();
  }
  useTabDoublePress(() => refreshList(index));
  useRequestedChannel(channels, { show: setChosenID, pageOf: (ID) => pages.get(ID) });

  const routes = channels.map((channel) => ({ key: `${channel.ID}-${kindOf(channel)}`, channel }));
  return (
    <TabView
      lazy
      // The neighbouring channels are preloaded once the user has switched channels.
      lazyPreloadDistance={chosenID === undefined ? 0 : 1}
      initialLayout={{ width: windowWidth }}
      navigationState={{ index, routes }}
      onIndexChange={goToPage}
      renderLazyPlaceholder={({ route }) => Math.abs(routes.indexOf(route) - index) === 1 && <NewsLoading />}
      renderScene={({ route: { channel } }) => (
        <ChannelPage
          ref={(page) => void pages.set(channel.ID, page)}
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
