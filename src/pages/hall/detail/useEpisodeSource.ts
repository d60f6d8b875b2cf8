import { getAnalysisSubtitleURL, onSetVideoQuality } from '#/features/player';
import type { ApiEnvelope } from '#/net/contract/call';
import type { VideoEpisode } from '#/net/contract/hall';
import { postHallUrl } from '#/net/endpoints/hall';
import { expectSuccess } from '#/net/returnCodes';
import { useRequest } from '#/utils/loading/requests';

/** Nothing when the service has no address for this user; fails when it did not answer. */
async function askAddresses(VideoID: number) {
  try {
    return expectSuccess(await postHallUrl({ body: { VideoID, Aes: 1 } })).Data;
  } catch (failure) {
    if ((failure as ApiEnvelope).Code) return undefined;
    throw failure;
  }
}

/** What an episode plays from. One that came without addresses is asked for them. */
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
    /** Asks again after a failure. */
    retry: asked.hasFailed ? asked.reload : undefined,
  };
}

export type EpisodeSource = ReturnType<typeof useEpisodeSource>;
