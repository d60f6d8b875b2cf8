import { useEffect } from 'react';
import { isPlayRefused, playCheckBody } from '#/features/episodes';
import { UNLIKE } from '#/features/marks';
import type { ResourceID } from '#/net/contract/hall';
import { postHallDetailResource, postHallJudgePlay } from '#/net/endpoints/hall';
import { getADInfo } from '#/net/endpoints/system';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { useViewer } from '#/store/logins';
import { useRequest } from '#/loading';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { reportBehaviour } from './reportBehaviour';

async function fetchDetail(ID: ResourceID) {
  const answer = postHallDetailResource({ body: { Aes: 1, ID } });
  reportBehaviour(ID, 'expose');
  return expectSuccess(await answer).Resource;
}

/** Loads a programme after the service has confirmed that it may be played in the user's region. */
export function useProgramme(id: ResourceID) {
  const viewer = useViewer();
  const refusal = useRequest(async () => isPlayRefused(await postHallJudgePlay({ body: playCheckBody(id) })), {
    key: [id, viewer],
    enabled: id !== '',
  });
  // A login reloads the programme. The old one stays visible meanwhile, so that an unfinished comment is kept, but
  // without the last user's like and favourite.
  const detail = useRequest(() => fetchDetail(id), { key: id, enabled: refusal.value === false });
  useUpdateEffect(() => detail.update((old) => ({ ...old, LikeType: UNLIKE, CollectType: 0 })), [viewer]);
  const isRefused = refusal.value === true;

  // The service expects this request for every programme, although the advert it returns is not shown.
  useEffect(() => {
    getADInfo({ query: { ScreenOpen: 1, Limit: 1, Offset: 0, ScreenBegin: 1 }, showError: false }).catch(reportError);
  }, [id]);

  return {
    resource: isRefused ? undefined : detail.value,
    isRefused,
    isLoading: refusal.isLoading || detail.isLoading,
    hasFailed: refusal.hasFailed || detail.hasFailed,
    reload: refusal.hasFailed ? refusal.reload : detail.reload,
  };
}
