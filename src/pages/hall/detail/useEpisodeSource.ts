import { useState } from 'react';
import { getAnalysisSubtitleURL, onSetVideoQuality } from '#/features/player';
import { useRequest } from '#/loading';
import type { VideoEpisode } from '#/net/contract/hall';
import { postHallUrl } from '#/net/endpoints/hall';
import { codeOf } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';

/** Requests an episode's video addresses. Undefined if the service refuses them; throws if it did not respond. */
async function askAddresses(VideoID: number) {
  try {
    return expectSuccess(await postHallUrl({ body: { VideoID, Aes: 1 } })).Data;
  } catch (failure) {
    if (codeOf(failure)) return undefined;
    throw failure;
  }
}

/** An episode's video addresses; requested only if its record contains none, or if playing them has failed. */
export function useEpisodeSource(episode: VideoEpisode | undefined) {
  const VideoID = episode?.ID ?? 0;
  const [failed, setFailed] = useState<{ VideoID: number; position: number }>();
  const failedPosition = failed?.VideoID === VideoID ? failed.position : undefined;
  const own = onSetVideoQuality(episode ?? {});
  const asked = useRequest(() => askAddresses(VideoID), {
    key: VideoID,
    enabled: episode !== undefined && (own.length === 0 || failedPosition !== undefined),
  });
  const fresh = onSetVideoQuality(asked.value ?? {});
  const quality = fresh.length ? fresh : own;
  return {
    /** Playback position in seconds at which the previous addresses failed; undefined if they did not. */
    failedPosition,
    renew(position: number) {
      setFailed({ VideoID, position });
      // The first failure of the record's own addresses enables the request; each failure of requested ones repeats it.
      if (asked.value) void asked.refresh();
    },
    quality,
    /** The lowest quality; in full screen the user can choose a better one. */
    url: quality.at(-1)?.value,
    subtitleSource: getAnalysisSubtitleURL(episode?.SubtitleURL),
    isLoading: asked.isLoading,
    /** Repeats a request that has failed; otherwise undefined. */
    retry: asked.hasFailed ? asked.refresh : undefined,
  };
}

export type EpisodeSource = ReturnType<typeof useEpisodeSource>;
