import { useRef, useState } from 'react';
import { type VideoQualityOption, VodPlayer, type VodPlayerHandle } from '#/features/player';
import { useStackNavigation } from '#/navigation';
import { Tries } from '../components/Example';
import { addressOf, type StageProps } from './media';

const episodes = [
  { SerialNO: 1, subtitles: 'subtitles.srt' },
  { SerialNO: 2, subtitles: 'subtitles.vtt' },
];

/** Both episodes are the same video. The number makes their addresses differ, as players cache by address. */
const qualitiesOf = (episode: number): VideoQualityOption[] => [
  { label: '1080P', name: '超清', sort: 3, value: addressOf(`media/film/1080p.m3u8?v=${episode}`) },
  { label: '720P', name: '高清', sort: 2, value: addressOf(`media/film/720p.m3u8?v=${episode}`) },
  { label: '480P', name: '標清', sort: 1, value: addressOf(`media/film/480p.m3u8?v=${episode}`) },
];

export function VodStage({ tell }: StageProps) {
  const { goBack } = useStackNavigation();
  const player = useRef<VodPlayerHandle>(null);
  const [{ SerialNO, subtitles }, setEpisode] = useState(episodes[0]!);
  const [hasSource, setHasSource] = useState(true);
  const [isFull, setFull] = useState(false);
  const quality = qualitiesOf(SerialNO);
  return (
    <>
      <VodPlayer
        ref={player}
        id="kit"
        title="山海之間"
        subTitle={`第${SerialNO}集`}
        source={{ url: hasSource ? quality.at(-1)?.value : '' }}
        quality={quality}
        videos={episodes}
        serialNO={SerialNO}
        subtitleSource={addressOf(`media/film/${subtitles}`)}
        showNoSourcePlaceholder
        onBack={goBack}
        onNextPlay={({ item }) => setEpisode(item)}
        onPlayEnd={() => tell('end')}
        onFullScreen={setFull}
        onSlideEndChange={({ progress }) => tell(`seek ${Math.round(progress)}`)}
        onScreenProjection={(cast) => tell(`cast ${cast.isFull}`)}
      />
      {!isFull && (
        <Tries
          tries={{
            pause: () => player.current?.pause(),
            resume: () => player.current?.resume(),
            stop: () => player.current?.stop(),
            'no source': () => setHasSource(false),
          }}
        />
      )}
    </>
  );
}
