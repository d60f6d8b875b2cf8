import { Icon, ImageGroup, MenuOption, PressCard, PressView } from '#/components';
import { BHVStat } from '#/features/behaviour';
import { useStackNavigation } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';
import { isSelfMedia, isUnderReview, isVideo, microNewsParams, selfMediaBlocks } from './contentItem';
import { askToDelete, showOwnItemMenu } from './deleteItem';
import { NotInterestedButton } from './NotInterestedButton';
import { PostBar } from './PostBar';
import { PostHeader } from './PostHeader';
import { SelfMediaContent } from './SelfMediaContent';
import { VideoPoster } from './VideoPoster';

/** The content below a micro headline's text: the beginning of an article, a video or pictures. */
function MicroNewsBody({ item, onMore }: { item: ContentItem; onMore: () => void }) {
  const navigation = useStackNavigation();
  const { Content = '', CoverURL, Resources } = item;
  if (isSelfMedia(Content)) {
    const contentList = openingBlocks(Content);
    return contentList.length > 0 && <SelfMediaContent mediaInfo={{ contentList }} customStyle={{ padding: 15 }} />;
  }
  if (!isVideo(item)) return <ImageGroup images={Resources} onMore={onMore} />;
  const play = () => navigation.push('ShortVideoPreview', { videoUrl: Content });
  return CoverURL ? <MicroNewsVideoCover cover={CoverURL} onPress={play} /> : null;
}

/** The blocks of an article before its first picture or video. */
function openingBlocks(content: string) {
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

interface CardMicroNewsProps {
  dataItem: ContentItem;
  /** Whether the post is the user's own, with a delete button. */
  isMe?: boolean;
  /** Adds a menu to the user's own post if `showHeaderMenu` is on. No page shows it yet. */
  isShowCreateNFT?: boolean;
  /** `false` hides the menu and the feedback button, and disables the avatar. */
  showHeaderMenu?: boolean;
  /** Called when the avatar is pressed. */
  onImage?: () => void;
  onDeleted?: () => void;
}

/** A micro headline in a list. */
export function CardMicroNews({
  dataItem: item,
  isMe = false,
  isShowCreateNFT = false,
  showHeaderMenu = true,
  onImage,
  onDeleted = () => {},
}: CardMicroNewsProps) {
  const navigation = useStackNavigation();
  const handleSkipDetail = () => navigation.push('microNewsDetail', microNewsParams(item));

  return (
    <CardFrame style={styles.card}>
      <PostHeader
        item={item}
        isUnderReview={isUnderReview(item)}
        onPortraitPress={showHeaderMenu ? onImage : undefined}
      >
        {isMe && showHeaderMenu && isShowCreateNFT && (
          <MenuOption onPress={() => showOwnItemMenu(item.ID, onDeleted)} />
        )}
        {isMe && (
          <PressView
            accessibilityLabel="刪除"
            hitSlop={10}
            style={styles.remove}
            onPress={() => askToDelete(item.ID, onDeleted)}
          >
            <Icon name="delete" size={scalePx(36)} color={themeMap.$Primary} />
          </PressView>
        )}
        {!isMe && showHeaderMenu && <NotInterestedButton ID={item.ID} itemType="microNews" />}
      </PostHeader>
      <PressCard onPress={handleSkipDetail}>
        <CardTitle title={item.Title} style={styles.title} textStyle={styles.titleText} />
        <MicroNewsBody item={item} onMore={handleSkipDetail} />
      </PressCard>
      <PostBar
        item={item}
        onComment={handleSkipDetail}
        onLiked={(isLiked) => BHVStat(item.ID, isLiked ? 'like' : 'unlike', 'microNews')}
      />
    </CardFrame>
  );
}

const styles = scaleStyle({
  card: { paddingTop: 28, paddingBottom: 0 },
  remove: { alignSelf: 'flex-start' },
  title: { marginTop: 16 },
  titleText: { fontSize: 30, lineHeight: 44 },
  video: { marginVertical: 15 },
});
