import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CardWords, Image, ImageZoomView, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { ContentBlock } from '#/net/contract/items';
import { getResizeImgURL } from '#/utils/files/resizedImages';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { VideoPoster } from './VideoPoster';

interface SelfMediaContentProps {
  mediaInfo: { mediaTitle?: string; contentList?: readonly ContentBlock[] };
  isShowTitle?: boolean;
  customStyle?: StyleProp<ViewStyle>;
}

/** An article from the block editor: paragraphs, and pictures and videos that may have a text below. */
export const SelfMediaContent = ({ mediaInfo, isShowTitle, customStyle }: SelfMediaContentProps) => (
  <View style={customStyle}>
    {isShowTitle && <Text style={styles.title}>{mediaInfo.mediaTitle}</Text>}
    {mediaInfo.contentList?.map((block, index) => (
      <Block key={index} {...block} />
    ))}
  </View>
);

function Block(block: ContentBlock) {
  if (block.type === 'TEXT') {
    return (
      <CardWords>
        <Text style={styles.paragraph}>{block.content}</Text>
      </CardWords>
    );
  }
  if (block.type === 'IMAGE') return <PictureBlock {...block} />;
  return block.type === 'VIDEO' && <VideoBlock {...block} />;
}

/** The ratio of a block's picture, which is measured if the block does not hold its size. */
function useRatio(address: string, width?: number, height?: number) {
  const given = width && height ? width / height : undefined;
  const measured = usePictureRatio(given ? undefined : address);
  return given ?? measured ?? 16 / 9;
}

function PictureBlock({ content, remoteUrl = '', width, height }: ContentBlock) {
  const address = getResizeImgURL(remoteUrl, 750, 90);
  const aspectRatio = useRatio(address, width, height);
  const zoom = () => ImageZoomView.show(0, [{ url: remoteUrl, thumbnail: address }]);
  return (
    <PressView accessibilityLabel={content || '查看圖片'} bounce={false} style={styles.media} onPress={zoom}>
      <Image src={address} style={{ aspectRatio }} />
      {!!content && <Text style={styles.caption}>{content}</Text>}
    </PressView>
  );
}

function VideoBlock({ content, remoteUrl = '', remotePreviewUrl = '', width, height }: ContentBlock) {
  const navigation = useStackNavigation();
  const address = getResizeImgURL(remotePreviewUrl, 720, 90);
  const aspectRatio = useRatio(address, width, height);
  const play = () => navigation.push('ShortVideoPreview', { videoUrl: remoteUrl });
  return (
    <PressView accessibilityLabel={`播放視頻 ${content ?? ''}`} bounce={false} style={styles.media} onPress={play}>
      <VideoPoster picture={address || undefined} markSize={48} style={{ aspectRatio }} />
      {!!content && <Text style={styles.paragraph}>{content}</Text>}
    </PressView>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 24, color: '#010101' },
  paragraph: { marginVertical: 5, fontSize: 18, lineHeight: 29, color: '#333333' },
  media: { marginTop: 10 },
  caption: { marginVertical: 5, fontSize: 14, textAlign: 'center', color: '#010101' },
});
