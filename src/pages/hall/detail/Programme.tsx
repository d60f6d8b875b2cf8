import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { TabPagerHandle } from '#/components';
import { PERMISSION } from '#/features/episodes';
import { LoadingVeil } from '#/features/hall';
import type { VodPlayerHandle } from '#/features/player';
import type { Resource } from '#/net/contract/hall';
import { postHallStat } from '#/net/endpoints/hall';
import { ignoreError } from '#/platform/ignoreError';
import { useIsLogin } from '#/store/logins';
import { needsVip } from './detailRules';
import { DetailTabs, DISCUSSION } from './DetailTabs';
import { EpisodePlayer } from './EpisodePlayer';
import { HallEpisodeList } from './HallEpisodeList';
import { EpisodesHeading, Headline } from './headings';
import { Information } from './Information';
import { Operations } from './Operations';
import { PlayArea, PlayOverlay } from './PlayArea';
import { onVipAlert } from './prompts';
import { Recommend } from './Recommend';
import { UpPanel } from './UpPanel';
import { useCurrentEpisode } from './useCurrentEpisode';
import { useEpisodeSource } from './useEpisodeSource';
import type { Recommendations } from './useRecommendations';

interface ProgrammeProps {
  resource: Resource;
  recommendations: Recommendations;
  /** True while another programme is loading that will replace this one. */
  isLeaving: boolean;
}

/** The page's content once the programme has loaded. */
export function Programme({ resource, recommendations, isLeaving }: ProgrammeProps) {
  const { Videos = [] } = resource;
  const player = useRef<VodPlayerHandle>(null);
  const tabs = useRef<TabPagerHandle>(null);
  const { index, episode, choose } = useCurrentEpisode(resource);
  const [isPlayerRunning, setPlayerRunning] = useState(false);
  const [panel, setPanel] = useState<'information' | 'episodes'>();

  const source = useEpisodeSource(episode);
  const isPlaying = isPlayerRunning && source.url !== undefined;
  useViewCount(resource.ID, episode?.ID, isPlaying && !isLeaving);

  function handleSelectSerialNoChange(at: number) {
    const act = () => (at === index ? player.current?.play(!isPlaying) : choose(at));
    if (needsVip(Videos[at])) onVipAlert(act);
    else if (at === index || Videos[at]?.Permission === PERMISSION.free) act();
  }
  const episodes = {
    data: Videos,
    playIndex: index,
    isPlay: isPlaying,
    onSelectChange: handleSelectSerialNoChange,
  };
  const closePanel = () => setPanel(undefined);

  return (
    <>
      {isLeaving ? (
        <PlayArea />
      ) : episode && (source.url || source.isLoading) ? (
        <EpisodePlayer
          player={player}
          resource={resource}
          episode={episode}
          source={source}
          onChoose={choose}
          onPlayStatusChange={setPlayerRunning}
        />
      ) : (
        <PlayArea>
          <PlayOverlay onRetry={source.retry} />
        </PlayArea>
      )}
      <View style={styles.below}>
        <DetailTabs ref={tabs} resource={resource}>
          <ScrollView showsVerticalScrollIndicator={false}>
            <Headline resource={resource} onPress={() => setPanel('information')} />
            <Operations resource={resource} onDiscuss={() => tabs.current?.goToPage(DISCUSSION)} />
            <EpisodesHeading resource={resource} onPress={() => setPanel('episodes')} />
            {Videos.length > 0 && <HallEpisodeList {...episodes} horizontal />}
            <Recommend currentID={resource.ID} recommendations={recommendations} />
          </ScrollView>
        </DetailTabs>
        <UpPanel title="簡介" isVisible={panel === 'information'} onClose={closePanel}>
          <Information resource={resource} />
        </UpPanel>
        <UpPanel title="选集" isVisible={panel === 'episodes'} onClose={closePanel}>
          <HallEpisodeList {...episodes} />
        </UpPanel>
        {isLeaving && <LoadingVeil />}
      </View>
    </>
  );
}

/** Reports a view each time playback starts. */
function useViewCount(ID: number, videoId: number | undefined, isPlaying: boolean) {
  const isLogin = useIsLogin();
  useEffect(() => {
    if (isLogin && isPlaying) postHallStat({ body: { ID, Type: 1 } }).catch(ignoreError);
  }, [ID, videoId, isLogin, isPlaying]);
}

const styles = StyleSheet.create({ below: { flex: 1, overflow: 'hidden' } });
