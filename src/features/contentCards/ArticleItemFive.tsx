import type { ContentItem } from '#/net/contract/items';
import { setVideoLikeNumType, itemKey } from '#/store/slices/microReducer';
import { useAppDispatch } from '#/store/store';
import { getResizeImgURL } from '#/utils/files/resizedImages';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { PressView } from '#/components';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';
import { videoCover } from './contentItem';
import { ItemChange, LIKED, type OnItemChange } from './itemChanges';
import { NotInterestedButton } from './NotInterestedButton';
import { PostBar } from './PostBar';
import { PostHeader } from './PostHeader';
import { useLike } from './useLike';
import { useMicroVideo } from './useMicroVideo';
import { VideoPoster } from './VideoPoster';

interface ArticleItemFiveProps {
  item: ContentItem;
  /** Signed out, every press leads to the sign-in. */
  isLogin?: boolean;
  onPlayMicroVideo?: () => void;
  onCallback?: OnItemChange;
}

/** A micro video among the news. */
export function ArticleItemFive({ item: given, isLogin = false, onPlayMicroVideo, onCallback }: ArticleItemFiveProps) {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const item = useMicroVideo(given);
  const toggleLike = useLike(item, (LikeType, LikeNum = 0) => {
    dispatch(setVideoLikeNumType({ [itemKey({ id: item.ID })]: { likeNum: LikeNum, likeType: LikeType === LIKED } }));
    onCallback?.(ItemChange.like, item.ID, LikeType, LikeNum);
  });
  const signIn = () => navigation.push('Login');
  const play = isLogin ? () => onPlayMicroVideo?.() : signIn;
  const cover = videoCover(item);
  return (
    <CardFrame style={styles.card}>
      <PressView accessibilityRole="link" debounceTime={0} onPress={play}>
        <PostHeader item={item}>
          <NotInterestedButton ID={item.ID} />
        </PostHeader>
        <CardTitle title={item.Title} style={styles.title} />
        <VideoPoster picture={cover && getResizeImgURL(cover, 500, 90)} markSize={48} style={styles.poster} />
      </PressView>
      <PostBar item={item} onComment={play} onLike={isLogin ? toggleLike : signIn} />
    </CardFrame>
  );
}

const styles = scaleStyle({
  card: { paddingBottom: 0 },
  title: { marginVertical: 10 },
  poster: { width: 300, height: 480 },
});
