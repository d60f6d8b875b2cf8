import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { videoCover } from '#/features/contentCards';
import { decipherAddress, onSetVideoQuality, usePlayerLimit, VodPlayer, type VodPlayerHandle } from '#/features/player';
import { useStackNavigation } from '#/navigation';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { moderateScale } from '#/theme';
import { useDebounce } from '#/utils/hooks/hooks';

interface ItemPlayerProps {
  ID: ItemID;
  item: ContentItem | undefined;
  isFull: boolean;
  /** The start position in seconds. */
  progress?: number;
}

/** Milliseconds that the phone still needs to turn back after full screen has closed. The casting page opens then. */
const TURNING_TIME = 1000;

/** Maximum duration in ms of the transition between two screens. */
const TRANSITION_TIME = 500;

/** The address of the converted video, or of the uploaded file until that is ready. */
const addressOf = ({ JobStatus, JobIndex, Content }: ContentItem) =>
  decipherAddress((JobStatus === 'COMPLETE' && JobIndex) || Content);

/** The player at the top of a video's page. It pauses while another screen covers the page. */
export function ItemPlayer({ ID, item, isFull, progress }: ItemPlayerProps) {
  const navigation = useStackNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const player = useRef<VodPlayerHandle>(null);
  const castTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The player pauses itself behind other screens. When the page is focused again, it always resumes.
  useEffect(() => navigation.addListener('focus', () => player.current?.play(true)), [navigation]);
  const isBehind = !useIsFocused();
  // Covered only after the transition to another screen, but uncovered as soon as the way back begins.
  const isCovered = useDebounce(isBehind, TRANSITION_TIME) && isBehind;
  usePlayerLimit(isCovered, () => player.current?.destroy());
  useEffect(() => () => clearTimeout(castTimer.current), []);

  return (
    <View style={[styles.ground, isFull ? styles.full : { paddingTop: top }]}>
      <VodPlayer
        ref={player}
        id={String(ID)}
        source={{ url: item && addressOf(item), startTime: progress }}
        poster={item && videoCover(item)}
        quality={item && onSetVideoQuality(item)}
        loop
        showNoSourcePlaceholder={!!item}
        showSubtitleSwitch={false}
        fixedStatusTop={top}
        fixedStatusBottom={bottom}
        betweenDistance={moderateScale(50)}
        onBack={navigation.goBack}
        onScreenProjection={({ isFull: wasFull, source: playSource, current }) => {
          const cast = () => navigation.navigate('lbPlayer', { res: { playSource, current } });
          castTimer.current = setTimeout(cast, wasFull ? TURNING_TIME : 0);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { zIndex: 2, backgroundColor: '#000' }, full: StyleSheet.absoluteFill });
