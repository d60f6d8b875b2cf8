import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { TabPagerHandle } from '#/components';
import { useIsVip } from '#/features/account';
import { LoadingVeil } from '#/features/hall';
import { useFullScreen, type VodPlayerHandle } from '#/features/player';
import type { Resource } from '#/net/contract/hall';
import { postHallStat } from '#/net/endpoints/hall';
import { reportError } from '#/platform/reportError';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { useIsLogin } from '#/store/logins';
import { moderateScale, themeMap } from '#/theme';
import { useDelayed } from '#/utils/hooks/hooks';
import { descriptionLine, historyIndex, isOpen, needsVip, startIndexOf } from './detailRules';
import { DetailTabs, DISCUSSION_TAB } from './DetailTabs';
import { EpisodePlayer } from './EpisodePlayer';
import { HallEpisodeList } from './HallEpisodeList';
import { EpisodesHeading, Headline } from './headings';
import { Operations } from './Operations';
import { PlayArea, PlayOverlay } from './PlayArea';
import { onVipAlert } from './prompts';
import { Recommend } from './Recommend';
import { UpPanel } from './UpPanel';
import { useEpisodeSource } from './useEpisodeSource';
import type { PlayPosition } from './usePlayHistory';
import type { Recommendations } from './useRecommendations';

/** Maximum time in ms for which the recommendations' pictures wait for the film to start. */
const PATIENCE = 15_000;

/** The current episode; defaults to the last watched one, or else the first. */
function useCurrentEpisode(resource: Resource) {
  const { Videos } = resource;
  const isVip = useIsVip();
  const isFocused = useIsFocused();
  const start = { Videos, index: startIndexOf(resource), mayOfferVip: historyIndex(resource) < 0 };
  const [place, setPlace] = useState(start);
  // A login reloads the episodes, and with them the user's place.
  if (place.Videos !== Videos) setPlace(start);

  const { index, mayOfferVip } = place;
  const isLocked = needsVip(Videos?.[index]) && !isVip;
  // A programme that the user has not watched yet offers the membership once if its first episode is for VIPs only.
  const offersVip = isLocked && isVip !== undefined && mayOfferVip && isFocused;
  // A timer, as the linter allows no `setState` directly in an effect.
  useDelayed(offersVip, 0, () => {
    setPlace({ ...place, mayOfferVip: false });
    onVipAlert();
  });

  return {
    index,
    /** Whether the user could watch the episode with a membership; `episode` is undefined then. */
    isLocked,
    episode: isLocked ? undefined : Videos?.[index],
    choose: (next: number) => setPlace((now) => ({ ...now, index: next, mayOfferVip: false })),
  };
}

function Information({ resource }: { resource: Resource }) {
  const { Name, Describe, ResourceDetail: detail } = resource;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.heading}>{Name}</Text>
      <Text style={styles.text}>{descriptionLine(resource)}</Text>
      <Text style={styles.text}>導演：{detail?.Director || '未公布'}</Text>
      <Text style={styles.text}>主演：{detail?.Starring || '未公布'}</Text>
      <Text style={styles.text}>描述：{Describe || '暫無'}</Text>
      <View style={styles.divider} />
      <Text style={styles.heading}>詳情介紹</Text>
      <Text style={styles.text}>{`\u3000\u3000${detail?.Abstract || '暫無介紹'}`}</Text>
    </ScrollView>
  );
}

interface ProgrammeProps {
  resource: Resource;
  recommendations: Recommendations;
  positionRef: RefObject<PlayPosition | undefined>;
  /** True while another programme is loading that will replace this one. */
  isLeaving: boolean;
}

/** The page's content once the programme has loaded. */
export function Programme({ resource, recommendations, positionRef, isLeaving }: ProgrammeProps) {
  const { Videos = [] } = resource;
  const player = useRef<VodPlayerHandle>(null);
  const tabs = useRef<TabPagerHandle>(null);
  const titleRef = useTitleFocus();
  const { index, isLocked, episode, choose } = useCurrentEpisode(resource);
  const isFull = useFullScreen();
  const [isPlayerRunning, setPlayerRunning] = useState(false);
  const [panel, setPanel] = useState<'information' | 'episodes'>();

  const source = useEpisodeSource(episode);
  const isPlaying = isPlayerRunning && source.url !== undefined;
  useViewCount(resource.ID, episode?.ID, isPlaying && !isLeaving);
  const hasPlayer = episode && (source.url || source.isLoading);
  // Until the membership has loaded, an episode for VIPs may still turn out to be playable.
  const isVip = useIsVip();
  const mayPlay = hasPlayer || isVip === undefined;
  // Without a film to wait for, the pictures load at once.
  useDelayed(true, mayPlay ? PATIENCE : 0, recommendations.loadPictures);

  function handleSelectSerialNoChange(next: number) {
    const act = () => (next === index ? player.current?.play(!isPlaying) : choose(next));
    if (needsVip(Videos[next])) onVipAlert(act);
    // The current episode may play from a requested address although its record holds none.
    else if (next === index || isOpen(Videos[next])) act();
  }
  const episodes = { data: Videos, playIndex: index, isPlay: isPlaying, onSelectChange: handleSelectSerialNoChange };
  const closePanel = () => setPanel(undefined);

  return (
    <>
      {isLeaving ? (
        <PlayArea />
      ) : hasPlayer ? (
        <EpisodePlayer
          player={player}
          resource={resource}
          episode={episode}
          source={source}
          positionRef={positionRef}
          onChoose={choose}
          onSettled={recommendations.loadPictures}
          onPlayStatusChange={setPlayerRunning}
        />
      ) : (
        <PlayArea>
          <PlayOverlay isLocked={isLocked} onRetry={source.retry} />
        </PlayArea>
      )}
      <View aria-hidden={isFull} style={styles.below}>
        <DetailTabs ref={tabs} resource={resource}>
          <ScrollView showsVerticalScrollIndicator={false}>
            <Headline titleRef={titleRef} resource={resource} onPress={() => setPanel('information')} />
            <Operations resource={resource} onDiscuss={() => tabs.current?.goToPage(DISCUSSION_TAB)} />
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

/** Reports a view each time playback starts. `videoId` makes each further episode count, too. */
function useViewCount(ID: number, videoId: number | undefined, isPlaying: boolean) {
  const isLogin = useIsLogin();
  useEffect(() => {
    if (isLogin && isPlaying) postHallStat({ body: { ID, Type: 1 }, showError: false }).catch(reportError);
  }, [ID, videoId, isLogin, isPlaying]);
}

const styles = StyleSheet.create({
  below: { flex: 1, overflow: 'hidden' },
  content: { gap: moderateScale(6), paddingHorizontal: moderateScale(10) },
  heading: { fontSize: moderateScale(14), fontWeight: '500', color: themeMap.$BlackS },
  text: { fontSize: moderateScale(13), lineHeight: moderateScale(21), color: themeMap.$BlackM },
  divider: { height: StyleSheet.hairlineWidth, marginVertical: moderateScale(8), backgroundColor: '#ECECEC' },
});
