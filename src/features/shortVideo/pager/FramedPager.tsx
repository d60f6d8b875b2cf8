import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView } from '#/components';
import { BlackPageBars } from '#/platform/device/navigationBar';
import { Transition } from '#/platform/views/Transition';
import { moderateScale } from '#/theme';
import { useWatching } from '#/utils/hooks/useWatching';
import type { FeedItem } from '../feedItem';
import { ShortVideoItem } from '../item/ShortVideoItem';
import { useMayPlay } from './useMayPlay';
import { VideoPager, type VideoPagerProps } from './VideoPager';

const FAINT = 'rgba(255, 255, 255, 0.6)';
const HEADER_BAND = 45;

export const GLIDE = { duration: 300, curve: [0.18, 0.89, 0.76, 1] } as const;

interface VideoHeaderSearchProps {
  onGoBack: () => void;
  onGoSearch: () => void;
  onReload?: () => void;
}

function VideoHeaderSearch({ onGoBack, onGoSearch, onReload }: VideoHeaderSearchProps) {
  return (
    <View style={styles.bar}>
      <PressView isBack accessibilityLabel="返回" style={styles.button} onPress={onGoBack}>
        <Icon name="back" size={moderateScale(22)} color="#fff" />
      </PressView>
      <PressView bounce={false} style={[styles.field, !onReload && styles.last]} onPress={onGoSearch}>
        <Icon name="search" size={moderateScale(15)} color={FAINT} />
        <Text style={styles.placeholder}>搜索更多短視頻</Text>
      </PressView>
      {onReload && (
        <PressView accessibilityLabel="刷新" style={styles.button} onPress={onReload}>
          <Icon name="refresh" size={moderateScale(20)} color="#fff" />
        </PressView>
      )}
    </View>
  );
}

export interface FramedPagerProps {
  isInFront: boolean;
  /** Props of the search bar; undefined while the pager opens or closes. */
  header: VideoHeaderSearchProps | undefined;
  list: Omit<VideoPagerProps<FeedItem>, 'renderPage'>;
  /** Id of the author, if all videos are by the same one. */
  userId?: number;
}

/** A black screen with a search bar and a video pager. The search bar is hidden while a sheet is open. */
export function FramedPager({ isInFront, header, list, userId }: FramedPagerProps) {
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
            renderPage={(item, page) => <ShortVideoItem {...page} userId={userId} item={item} mayPlay={mayPlay} />}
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
  bar: { height: moderateScale(40), flexDirection: 'row', alignItems: 'center' },
  button: { width: moderateScale(44), alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  field: {
    flex: 1,
    height: moderateScale(30),
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(6),
    paddingHorizontal: moderateScale(12),
    borderRadius: moderateScale(15),
    backgroundColor: 'rgba(255, 255, 255, 0.18)',
  },
  last: { marginRight: moderateScale(15) },
  placeholder: { fontSize: moderateScale(13), color: FAINT },
});
