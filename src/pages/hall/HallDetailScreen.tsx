import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Empty, LOAD_FAILED, StatusView, TopToast } from '#/components';
import { LoadingVeil } from '#/features/hall';
import { useParams, useStackNavigation } from '#/navigation';
import { useWatching } from '#/utils/hooks/useWatching';
import { PlayArea, PlayOverlay } from './detail/PlayArea';
import { Programme } from './detail/Programme';
import { useProgramme } from './detail/useProgramme';
import { useRecommendations } from './detail/useRecommendations';

/** The page of a film or series, with its player, episodes, comments and recommendations. */
export default function HallDetailScreen() {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const { CurrentID, poster } = useParams('HallDetailScreen');
  const { resource, isLoading, isRefused, hasFailed, reload } = useProgramme(CurrentID);
  const recommendations = useRecommendations(resource);
  // The previous programme stays visible, with a spinner over it, until the next one has loaded.
  const [last, setLast] = useState(resource);
  if (resource && resource !== last) setLast(resource);
  const shown = resource ?? (isLoading ? last : undefined);

  useWatching(isFocused);
  useEffect(() => navigation.addListener('blur', () => TopToast.hideAll()), [navigation]);

  return (
    <View style={styles.page}>
      {isFocused && <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />}
      {shown ? (
        <Programme key={shown.ID} resource={shown} recommendations={recommendations} isLeaving={!resource} />
      ) : (
        <>
          <PlayArea cover={poster}>{!isLoading && !hasFailed && <PlayOverlay isRefused={isRefused} />}</PlayArea>
          <View style={styles.page}>
            {isLoading ? <LoadingVeil /> : hasFailed ? <StatusView {...LOAD_FAILED} onPress={reload} /> : <Empty />}
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#fff' } });
