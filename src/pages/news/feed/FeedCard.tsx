import {
  ArticleItemFive,
  ArticleItemOne,
  ArticleItemThree,
  ArticleItemTwo,
  isMicroHeadline,
  isMicroVideo,
  isOwnItem,
  isVideo,
  microNewsParams,
  VideoItemThree,
} from '#/features/contentCards';
import { onViewMicroVideoPlay } from '#/features/shortVideo';
import type { ContentItem } from '#/net/contract/items';
import { useUserInfo } from '#/store/selectors';
import { useStackNavigation } from '#/navigation';
import { PressCard } from '#/components';
import { NewsADView } from '../adverts/NewsADView';
import { BlockLive } from './blocks/BlockLive';
import { CorissaList } from './blocks/CorissaList';
import { FollowList } from './blocks/FollowList';
import { MicroVideoList } from './blocks/MicroVideoList';
import { articleLayout } from './entries';
import type { FeedRow } from './useFeed';

interface FeedCardProps {
  row: FeedRow;
  place: number;
  isLogin: boolean;
}

/** An entry of the feed: an article, a video, an advert or a block. */
export function FeedCard({ row: { key, entry }, place, isLogin }: FeedCardProps) {
  if ('isAD' in entry) return <NewsADView item={entry} place={key} />;
  if ('isGiftLive' in entry) return <BlockLive source={entry.data} />;
  if ('isCorissa' in entry) return <CorissaList source={entry.data} />;
  if ('isMicroVideo' in entry) return <MicroVideoList source={entry.data} />;
  if ('isFollowTab' in entry) return <FollowList />;
  if (!isVideo(entry)) return <ArticleCard item={entry} place={place} />;

  const play = () => onViewMicroVideoPlay({ item: entry, isRecommend: true });
  return isMicroVideo(entry) ? (
    <ArticleItemFive item={entry} isLogin={isLogin} onPlayMicroVideo={play} />
  ) : (
    <VideoItemThree item={entry} onPlayMicroVideo={play} />
  );
}

function ArticleCard({ item, place }: { item: ContentItem; place: number }) {
  const navigation = useStackNavigation();
  const isMe = isOwnItem(item, useUserInfo().ID);
  const layout = articleLayout(item, place);
  const open = () =>
    isMicroHeadline(item)
      ? navigation.push('microNewsDetail', microNewsParams(item))
      : navigation.push('ArticleDetail', { ID: item.ID, CategoryID: item.CategoryID });
  return (
    <PressCard onPress={open}>
      {layout === 'row' && <ArticleItemOne item={item} isMe={isMe} />}
      {layout === 'side' && <ArticleItemTwo item={item} isMe={isMe} showBorderBottom />}
      {layout === 'large' && <ArticleItemThree item={item} isMe={isMe} />}
    </PressCard>
  );
}
