import { getAnalysisSubtitleURL, onSetVideoQuality } from '#/features/player';
import type { VideoEpisode } from '#/net/contract/hall';
import { postHallUrl } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { useRequest } from '#/utils/loading/requests';

/** What an episode plays from. One that came without addresses is asked for them. */
export function useEpisodeSource(episode: VideoEpisode | undefined) {
  const VideoID = episode?.ID ?? 0;
  const own = onSetVideoQuality(episode ?? {});
  const asked = useRequest(() => postHallUrl({ body: { VideoID, Aes: 1 } }).then(expectSuccess), {
    key: VideoID,
    enabled: episode !== undefined && own.length === 0,
  });
  const quality = own.length ? own : onSetVideoQuality(asked.value?.Data ?? {});
  return {
    quality,
    url: quality.at(-1)?.value,
    subtitleSource: getAnalysisSubtitleURL(episode?.SubtitleURL),
    isLoading: asked.isLoading,
  };
}

export type EpisodeSource = ReturnType<typeof useEpisodeSource>;
