import { PressCard } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { getResizeImgURL } from '#/utils/files/resizedImages';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';
import { videoCover } from './contentItem';
import { NotInterestedButton } from './NotInterestedButton';
import { PostBar } from './PostBar';
import { PostHeader } from './PostHeader';
import { VideoPoster } from './VideoPoster';

interface ArticleItemFiveProps {
  item: ContentItem;
  /** Whether a user is signed in; otherwise the card opens the sign-in in place of the video. */
  isLogin?: boolean;
  onPlayMicroVideo?: () => void;
}

/** A card for a short video in a list of news. */
export function ArticleItemFive({ item, isLogin = false, onPlayMicroVideo }: ArticleItemFiveProps) {
  const navigation = useStackNavigation();
  const play = () => (isLogin ? onPlayMicroVideo?.() : navigation.push('Login'));
  const cover = videoCover(item);
  return (
    <CardFrame style={styles.card}>
      <PressCard debounceTime={0} onPress={play}>
        <PostHeader item={item}>
          <NotInterestedButton ID={item.ID} />
        </PostHeader>
        <CardTitle title={item.Title} style={styles.title} />
        <VideoPoster picture={cover && getResizeImgURL(cover, 500, 90)} markSize={48} style={styles.poster} />
      </PressCard>
      <PostBar item={item} onComment={play} />
    </CardFrame>
  );
}

const styles = scaleStyle({
  card: { paddingBottom: 0 },
  title: { marginVertical: 10 },
  poster: { width: 300, height: 480 },
});
