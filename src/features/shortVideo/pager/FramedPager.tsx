import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BlackPageBars } from '#/platform/device/navigationBar';
import { Transition } from '#/platform/views/Transition';
import type { FeedItem } from '../feedItem';
import { ShortVideoItem, type ShortVideoItemProps } from '../item/ShortVideoItem';
import { useMayPlay } from './useMayPlay';
import { useWatching } from '#/utils/hooks/useWatching';
import { VideoHeaderSearch, type VideoHeaderSearchProps } from './VideoHeaderSearch';
import { VideoPager, type VideoPagerProps } from './VideoPager';

export const GLIDE = { duration: 300, curve: [0.18, 0.89, 0.76, 1] } as const;
const HEADER_BAND = 45;

export interface FramedPagerProps {
  isInFront: boolean;
  /** Props of the search bar; undefined while the pager is opening. */
  header: VideoHeaderSearchProps | undefined;
  list: Omit<VideoPagerProps<FeedItem>, 'renderPage'>;
  itemProps?: Pick<ShortVideoItemProps, 'userId' | 'isAnimatedPanel'>;
}

/** A black screen with a search bar and a video pager. The search bar is hidden while a sheet is open. */
export function FramedPager({ isInFront, header, list, itemProps }: FramedPagerProps) {
  const { top, bottom } = useSafeAreaInsets();
  const mayPlay = useMayPlay() && isInFront;
  const [hasSheet, setHasSheet] = useState(false);
  useWatching(isInFront);

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      {isInFront && <BlackPageBars />}
      <View style={styles.window}>
        <Transition
          {...GLIDE}
          startsInPlace
          isThere={!hasSheet}
          away={{ translateY: -HEADER_BAND }}
          style={styles.content}
        >
          <View style={styles.band}>{header && <VideoHeaderSearch {...header} />}</View>
          <VideoPager
            {...list}
            onCommentStatus={setHasSheet}
            renderPage={(item, place) => <ShortVideoItem {...place} {...itemProps} item={item} mayPlay={mayPlay} />}
          />
        </Transition>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  window: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  band: { height: HEADER_BAND },
});
