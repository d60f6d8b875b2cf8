import { Text, View } from 'react-native';
import { ImageGroup, PressView } from '#/components';
import { useAuthRouter } from '#/features/account';
import { isSelfMedia, isVideo, SelfMediaContent, selfMediaBlocks, VideoPoster } from '#/features/contentCards';
import { useTrans } from '#/features/sysConfig';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { textOf } from '#/utils/text/json';

const MOST_PICTURES = 21;

export function HeadlineContent({ item }: { item: ContentItem }) {
  if (isVideo(item)) return <HeadlineVideo item={item} />;
  const contentList = isSelfMedia(item.Content) ? selfMediaBlocks(item.Content) : undefined;
  if (contentList) return <SelfMediaContent isShowTitle mediaInfo={{ mediaTitle: item.Title, contentList }} />;
  return (
    <View style={styles.post}>
      <Words text={textOf(item.Content) || item.Title} />
      <ImageGroup isDetailImg images={item.Resources} maxCount={MOST_PICTURES} />
    </View>
  );
}

const Words = ({ text }: { text: string }) => <Text style={styles.text}>{useTrans(text)}</Text>;

function HeadlineVideo({ item: { Title, CoverURL, Content = '' } }: { item: ContentItem }) {
  const open = useAuthRouter();
  const play = () => open('ShortVideoPreview', { videoUrl: Content });
  return (
    <View style={styles.post}>
      <Words text={Title} />
      <PressView accessibilityLabel="播放視頻" style={styles.video} onPress={play}>
        <VideoPoster picture={CoverURL} style={styles.cover} />
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  post: { gap: 10 },
  text: { fontSize: 32, lineHeight: 52, color: '$BlackS' },
  video: { alignSelf: 'flex-start' },
  cover: { width: 460, height: 690 },
});
