import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsVip } from '#/features/account';
import { wideCoverOf } from '#/features/hall';
import { VodPlayer, type VodPlayerHandle } from '#/features/player';
import { useParams, useStackNavigation } from '#/navigation';
import type { Resource, VideoEpisode } from '#/net/contract/hall';
import { useDelayed } from '#/utils/hooks/hooks';
import { isOpen, needsVip, startIndexOf, startTimeOf } from './detailRules';
import { PlayArea } from './PlayArea';
import { onVipAlert } from './prompts';
import type { EpisodeSource } from './useEpisodeSource';
import { type PlayPosition, usePlayHistory } from './usePlayHistory';

/** Milliseconds for the rotation out of full screen, which goes on after the player has closed it. */
const TURNING_TIME = 1000;

interface EpisodePlayerProps {
  player: RefObject<VodPlayerHandle | null>;
  resource: Resource;
  episode: VideoEpisode;
  source: EpisodeSource;
  positionRef: RefObject<PlayPosition | undefined>;
  onChoose: (index: number) => void;
  onPlayStatusChange: (isPlaying: boolean) => void;
  /** Called when the video has started, failed or ended, possibly more than once. */
  onSettled: () => void;
}

/** Plays the episodes one after another. The player pauses while another screen covers this one. */
export function EpisodePlayer({
  player,
  resource,
  episode,
  source,
  positionRef,
  onChoose,
  onPlayStatusChange,
  onSettled,
}: EpisodePlayerProps) {
  const navigation = useStackNavigation();
  // In full screen the player needs the insets from before the phone was turned.
  const [insets] = useState(useSafeAreaInsets());
  const [isFull, setIsFull] = useState(false);
  const isFocused = useIsFocused();
  const isVip = useIsVip();
  const history = usePlayHistory(episode.ID, positionRef);
  const afterTurning = useAfterTurning(episode.ID, isFocused);
  const { ID, Name, Videos = [] } = resource;
  const numberInList = Videos.indexOf(episode) + 1;
  // The page's cover stays until the start episode runs. Other episodes show their own.
  const { poster: pageCover } = useParams('HallDetailScreen');
  const isStartEpisode = episode.ID === Videos[startIndexOf(resource)]?.ID;
  const poster = (isStartEpisode && pageCover) || episode.Cover || wideCoverOf(resource);
  const lastPosition = source.failedPosition ?? startTimeOf(resource, episode);
  // An episode that opens at its end leads on to the next one, but the last one starts over: once its duration is
  // known, `onPlayPrepared` notes the start time here, and the player loads the episode again from 0.
  const [finishedAt, setFinishedAt] = useState<number>();
  const startTime = lastPosition === finishedAt ? 0 : lastPosition;

  // An episode that has ended stays so when the user returns: starting over would replace its saved position.
  useEffect(() => {
    if (!isFocused || !player.current?.hasEnded) player.current?.play(isFocused);
  }, [player, isFocused]);

  function handleNextPlay({ item, index }: { item: VideoEpisode; index: number }) {
    if (isOpen(item)) return onChoose(index);
    // Single episodes are not sold here.
    if (!needsVip(item)) return;
    // VIPs stay in full screen, where the next episode starts after the same pause.
    if (!isVip) player.current?.onFullScreenOut();
    afterTurning(() => onVipAlert(() => onChoose(index)));
  }

  return (
    <PlayArea isFull={isFull}>
      <VodPlayer
        ref={player}
        id={String(ID)}
        source={{ url: source.url, startTime }}
        poster={poster}
        quality={source.quality}
        subtitleSource={source.subtitleSource}
        // The player goes by the position in the list, since `SerialNO` may be missing.
        videos={Videos.map((one, index) => ({ ...one, SerialNO: index + 1 }))}
        serialNO={numberInList}
        title={Name}
        subTitle={Videos.length > 1 ? `第${episode.SerialNO || numberInList}集` : ''}
        fixedStatusTop={insets.top}
        fixedStatusBottom={insets.bottom}
        onBack={navigation.goBack}
        onFullScreen={setIsFull}
        onPlayStatusChange={onPlayStatusChange}
        onPlayPrepared={({ duration }) => {
          const isAtEnd = duration > 0 && startTime >= duration - 1;
          if (isAtEnd && episode === Videos.at(-1)) setFinishedAt(startTime);
        }}
        onPlayProgress={(position) => {
          history.onPlayProgress(position);
          // The seek to the start time is reported, too, before the video runs.
          if (position.progress > startTime) onSettled();
        }}
        onSlideEndChange={history.onSlideEndChange}
        onPlayError={onSettled}
        onPlayEnd={onSettled}
        onNextPlay={handleNextPlay}
        onRetry={source.renew}
        onScreenProjection={({ isFull: wasFull, source: playSource, current }) => {
          const cast = () => navigation.navigate('lbPlayer', { res: { playSource, current } });
          if (wasFull) afterTurning(cast);
          else cast();
        }}
      />
    </PlayArea>
  );
}

/** Delays an action until the screen has rotated. Changing the episode or the screen cancels it. */
function useAfterTurning(videoId: number, isFocused: boolean) {
  const [waiting, setWaiting] = useState<{ videoId: number; action: () => void }>();
  if (waiting && (!isFocused || waiting.videoId !== videoId)) setWaiting(undefined);
  useDelayed(waiting !== undefined, TURNING_TIME, () => {
    setWaiting(undefined);
    waiting?.action();
  });
  return (action: () => void) => setWaiting({ videoId, action });
}
