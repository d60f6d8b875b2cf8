import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useStackNavigation } from '#/navigation';
import { themeMap } from '#/theme';
import { LOAD_FAILED, StatusView } from '#/components';
import { SplashAD } from './adverts/SplashAD';
import { useLaunchAdvert } from './adverts/useLaunchAdvert';
import { ChannelPager } from './channels/ChannelPager';
import { useChannels } from './channels/useChannels';
import { MainTitle } from './components/MainTitle';
import { NewsLoading } from './components/NewsLoading';
import { PlayerWarmUp } from './components/PlayerWarmUp';

/** The news tab of the home screen, with one page for each channel. */
export default function HomeNewsScreen() {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const { channels, hasFailed, reload } = useChannels();
  const splash = useLaunchAdvert();
  return (
    <View style={styles.page}>
      <MainTitle isFocused={isFocused} goToSearch={() => navigation.push('Search', { selectIndex: 0 })} />
      {channels.length > 0 ? (
        <>
          <ChannelPager channels={channels} onChannelsEdited={reload} />
          <PlayerWarmUp />
        </>
      ) : hasFailed ? (
        <StatusView {...LOAD_FAILED} style={styles.failed} onPress={reload} />
      ) : (
        <NewsLoading />
      )}
      <SplashAD ref={splash} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeMap.$White },
  failed: { minHeight: 0 },
});
