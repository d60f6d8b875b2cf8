import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FlatList, Icon, type ListHandle, PressView, Sheet } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { ADDRESS_FAILURE, getOfferedEpisodes, loadBought, loadEpisodeAddresses } from '#/features/episodes';
import { useRefreshing } from '#/loading';
import { attempt } from '#/net/attempt';
import type { EpisodeUpdate, VideoEpisode } from '#/net/contract/hall';
import { isRefusal, tellFailure } from '#/net/RequestError';
import { reportError } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import { useAppDispatch } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import type { ShortPlay } from '../feedItem';
import { forgetAskedEpisode, handleToUnlockPlay } from '../item/episodeActions';
import { useReport } from '../item/useReport';
import { useSheetHeight } from '../item/VideoBox';
import { BulkOffer } from './BulkOffer';
import { EpisodeRow, ROW_HEIGHT } from './EpisodeRow';

/** Loads the episodes' stream addresses and newer data when the list opens, after a login and at each refresh. */
function useEpisodeAddresses({ id }: ShortPlay, onEpisodes: ListProps['onEpisodes']) {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();

  async function load() {
    const updates = await dispatch(loadEpisodeAddresses(id));
    onEpisodes?.(updates);
    return updates;
  }
  const begin = useEffectEvent(() =>
    load().catch((failure) => {
      if (isRefusal(failure)) tellFailure(failure);
      reportError(failure);
    }),
  );
  useEffect(() => {
    if (isLogin) void begin();
  }, [isLogin, id]);

  const pulled = useRefreshing(() => attempt(load, ADDRESS_FAILURE));
  const bought = useRefreshing(() => loadBought(load));
  return { refreshing: pulled.refreshing || bought.refreshing, refresh: pulled.refresh, showBought: bought.refresh };
}

interface ListProps {
  /** The play with the data of the current episode. */
  play: ShortPlay;
  onQuickClose: () => void;
  /** Called when newer data about the episodes has loaded. */
  onEpisodes?: (updates: EpisodeUpdate[]) => void;
  /** Called when the user has chosen an episode, and when it plays or the choice has failed. */
  onChoosing: (isChoosing: boolean) => void;
}

export function ShortVideoSelectedEpisodes({ visible, ...list }: ListProps & { visible: boolean }) {
  const height = useSheetHeight();
  return (
    <Sheet
      coverScreen
      leavesTouches
      isVisible={visible}
      backdropOpacity={0}
      accessibilityLabel="選集"
      style={{ height }}
      onClose={list.onQuickClose}
    >
      <PressView accessibilityLabel="關閉" bounce={false} style={styles.header} onPress={list.onQuickClose}>
        <Text numberOfLines={1} style={styles.title}>
          {list.play.title}
        </Text>
        <Icon name="close" size={moderateScale(18)} color={themeMap.$BlackL} />
      </PressView>
      <EpisodeList {...list} />
    </Sheet>
  );
}

function EpisodeList({ play, onQuickClose, onEpisodes, onChoosing }: ListProps) {
  const list = useRef<ListHandle>(null);
  const { refreshing, refresh, showBought } = useEpisodeAddresses(play, onEpisodes);
  const episodes = [...getOfferedEpisodes(play.videos)].sort((a, b) => a.SerialNO - b.SerialNO);
  const current = episodes.findIndex(({ ID }) => ID === play.videoId);
  const [asked, setAsked] = useState<VideoEpisode>();
  useEffect(() => forgetAskedEpisode, []);
  useReport(!!asked, onChoosing);

  async function pick(episode: VideoEpisode) {
    const isPlaying = episode.ID === play.videoId && !!play.uri;
    setAsked(episode);
    const plays = isPlaying || (await handleToUnlockPlay(play, episode, onQuickClose));
    if (plays) onQuickClose();
    setAsked((last) => (last === episode ? undefined : last));
  }

  return (
    <View style={styles.list}>
      <FlatList
        data={episodes}
        extraData={[play, asked]}
        keyExtractor={({ ID }) => String(ID)}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        ref={list}
        onLayout={() => list.current?.scrollToOffset({ offset: ROW_HEIGHT * Math.max(current, 0), animated: false })}
        refreshing={refreshing}
        onRefresh={refresh}
        renderItem={({ item }) => (
          <EpisodeRow
            play={play}
            episode={item}
            isLoading={item.ID === asked?.ID}
            // `void`, as a returned promise would block further presses on the row until the episode has loaded.
            onPress={() => void pick(item)}
          />
        )}
      />
      {buildConfig.isContains && <BulkOffer play={play} onBought={showBought} onQuickClose={onQuickClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    height: moderateScale(46),
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(8),
    paddingHorizontal: moderateScale(15),
  },
  title: { flex: 1, fontSize: moderateScale(15), fontWeight: '500', color: '#333' },
  list: { flex: 1 },
});
