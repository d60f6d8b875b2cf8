import type { ContentItem } from '#/net/contract/items';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { ImageGroup, PressView } from '#/components';
import { isSelfMedia, isVideo, selfMediaBlocks } from './contentItem';
import { SelfMediaContent } from './SelfMediaContent';
import { VideoPoster } from './VideoPoster';

/** The content below a news post's text: the beginning of an article, a video or pictures. */
export function MicroNewsBody({ item, onMore }: { item: ContentItem; onMore: () => void }) {
  const navigation = useStackNavigation();
  const { Content = '', CoverURL, Resources } = item;
  if (isSelfMedia(Content)) return <SelfMediaContent mediaInfo={{ contentList: openingText(Content) }} />;
  if (!isVideo(item)) return <ImageGroup images={Resources} onMore={onMore} />;
  const play = () => navigation.push('ShortVideoPreview', { videoUrl: Content });
  return CoverURL ? <MicroNewsVideoCover cover={CoverURL} onPress={play} /> : null;
}

/** The text of an article up to its first picture or video. */
function openingText(content: string) {
  const blocks = selfMediaBlocks(content) ?? [];
  const end = blocks.findIndex(({ type }) => type === 'IMAGE' || type === 'VIDEO');
  return end < 0 ? blocks : blocks.slice(0, end);
}

function MicroNewsVideoCover({ cover, onPress }: { cover: string; onPress: () => void }) {
  const aspectRatio = usePictureRatio(cover) ?? 16 / 9;
  return (
    <PressView accessibilityLabel="播放視頻" style={styles.video} onPress={onPress}>
      <VideoPoster picture={cover} markSize={48} style={{ aspectRatio }} />
    </PressView>
  );
}

const styles = scaleStyle({ video: { marginVertical: 15 } });
