import { getAnalysisSubtitleURL, onSetVideoQuality } from '#/features/player';
import type { VideoEpisode } from '#/net/contract/hall';
import { postHallUrl } from '#/net/endpoints/hall';
import { codeOf } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { useRequest } from '#/loading';

/** Undefined if the service refuses the user an address. Throws if it did not answer. */
async function askAddresses(VideoID: number) {
  try {
    return expectSuccess(await postHallUrl({ body: { VideoID, Aes: 1 } })).Data;
  } catch (failure) {
    if (codeOf(failure)) return undefined;
    throw failure;
  }
}

/** The addresses of an episode. If its record contains none, they are requested. */
export function useEpisodeSource(episode: VideoEpisode | undefined) {
  const VideoID = episode?.ID ?? 0;
  const own = onSetVideoQuality(episode ?? {});
  const asked = useRequest(() => askAddresses(VideoID), {
    key: VideoID,
    enabled: episode !== undefined && own.length === 0,
  });
  const quality = own.length ? own : onSetVideoQuality(asked.value ?? {});
  return {
    quality,
    url: quality.at(-1)?.value,
    subtitleSource: getAnalysisSubtitleURL(episode?.SubtitleURL),
    isLoading: asked.isLoading,
    /** Only defined after a failure. */
    retry: asked.hasFailed ? asked.reload : undefined,
  };
}

export type EpisodeSource = ReturnType<typeof useEpisodeSource>;
