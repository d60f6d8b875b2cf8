import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Empty, statusOf, StatusView, TopToast } from '#/components';
import { isPlayRefused } from '#/features/episodes';
import { LoadingVeil } from '#/features/hall';
import { UNLIKE } from '#/features/marks';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { Resource, ResourceID } from '#/net/contract/hall';
import { postHallDetailResource } from '#/net/endpoints/hall';
import { getADInfo } from '#/net/endpoints/system';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { useViewer } from '#/store/logins';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useWatching } from '#/utils/hooks/useWatching';
import { isFurther } from './detail/detailRules';
import { NO_FAVORITE } from './detail/Operations';
import { PlayArea, PlayOverlay } from './detail/PlayArea';
import { Programme } from './detail/Programme';
import { reportBehaviour } from './detail/reportBehaviour';
import { type PlayPosition, savePosition } from './detail/usePlayHistory';
import { useRecommendations } from './detail/useRecommendations';

async function fetchDetail(ID: ResourceID) {
  const request = postHallDetailResource({ body: { Aes: 1, ID } });
  // Sent after the request for which the user is waiting.
  reportBehaviour(ID, 'expose');
  return expectSuccess(await request).Resource;
}

/** Gives a guest's position to the account with which they signed in, unless that has already watched further. */
function adoptPosition(resource: Resource, position: PlayPosition) {
  if (!isFurther(position, resource)) return resource;
  savePosition(position);
  return { ...resource, VideoHistory: { VideoID: position.videoId, PlayTime: position.progress } };
}

/**
 * Loads a programme after the service has confirmed that it may be played in the user's region. Guests who sign in while
 * watching continue at their position.
 */
function useProgramme(id: ResourceID, positionRef: RefObject<PlayPosition | undefined>) {
  const viewer = useViewer();
  const loadedFor = useRef(viewer);
  async function load() {
    const resource = await fetchDetail(id);
    if (!resource || loadedFor.current === viewer) return resource;
    const guestPosition = loadedFor.current ? undefined : positionRef.current;
    loadedFor.current = viewer;
    positionRef.current = undefined;
    return guestPosition ? adoptPosition(resource, guestPosition) : resource;
  }
  // A link may come with an empty id.
  const refusal = useRequest(() => isPlayRefused(id), { key: [id, viewer], enabled: id !== '' });
  const isRefused = refusal.value;
  // A login repeats the check, which disables this request until it has ended, and so sends it again. Without the viewer
  // in its key, the programme stays on screen meanwhile, and with it an unsent comment.
  const detail = useRequest(load, { key: id, enabled: isRefused === false });
  // The previous user's like and favourite disappear at once.
  useUpdateEffect(() => detail.update((old) => ({ ...old, LikeType: UNLIKE, CollectType: NO_FAVORITE })), [viewer]);
  const failed = [refusal, detail].find(({ hasFailed }) => hasFailed);

  // The service expects this request for every programme, although the advert it returns is not shown.
  useEffect(() => {
    getADInfo({ query: { ScreenOpen: 1, Limit: 1, Offset: 0, ScreenBegin: 1 }, showError: false }).catch(reportError);
  }, [id]);

  return {
    resource: isRefused ? undefined : detail.value,
    isRefused,
    isLoading: refusal.isLoading || detail.isLoading,
    failure: failed && statusOf(failed),
  };
}

/** The page of a film or series, with its player, episodes, comments and recommendations. */
export default function HallDetailScreen() {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const { CurrentID } = useParams('HallDetailScreen');
  const positionRef = useRef<PlayPosition>(undefined);
  const { resource, isLoading, isRefused, failure } = useProgramme(CurrentID, positionRef);
  const recommendations = useRecommendations(resource);
  // The last programme stays visible, with a spinner over it, until the next one has loaded.
  const [lastResource, setLastResource] = useState(resource);
  if (resource && resource !== lastResource) setLastResource(resource);
  const isLeaving = isLoading && !resource;
  const shown = isLeaving ? lastResource : resource;
  const status = isLoading ? <LoadingVeil /> : failure && <StatusView {...failure} />;

  useWatching(isFocused);
  useEffect(() => navigation.addListener('blur', () => TopToast.hideAll()), [navigation]);

  return (
    <View style={styles.page}>
      {isFocused && <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />}
      {shown ? (
        <Programme
          key={shown.ID}
          resource={shown}
          recommendations={recommendations}
          positionRef={positionRef}
          isLeaving={isLeaving}
        />
      ) : (
        <>
          <PlayArea>{!status && <PlayOverlay isRefused={isRefused} />}</PlayArea>
          <View style={styles.page}>{status || <Empty />}</View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } });
