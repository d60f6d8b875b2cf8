import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { LOAD_FAILED, StatusView } from '#/components';
import { SplashAD } from './adverts/SplashAD';
import { useLaunchAdvert } from './adverts/useLaunchAdvert';
import { ChannelPager } from './channels/ChannelPager';
import { useChannels } from './channels/useChannels';
import { MainTitle } from './components/MainTitle';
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
        <Text style={styles.name}>Kestrovia</Text>
      )}
      <SplashAD ref={splash} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeMap.$White },
  failed: { minHeight: 0 },
  name: { margin: 'auto', fontSize: moderateScale(20), fontWeight: '600', color: 'rgba(0, 0, 0, 0.1)' },
});
