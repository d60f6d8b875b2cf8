import type { Ref } from 'react';
import type { LiveSquareHandle } from '#/features/liveRoom';
import { lazyPart } from '#/components';
import { NewsLoading } from '../components/NewsLoading';
import { NewsFeed } from '../feed/NewsFeed';
import { type ChannelPageProps, kindOf } from './channel';

const TinyList = lazyPart(() => import('../components/TinyList'), NewsLoading);
const ActivityLive = lazyPart(() => import('../components/ActivityLive'));
const LiveSquare = lazyPart(() => import('./LiveSquarePage'));
const EntertainmentLive = lazyPart(() => import('../components/EntertainmentLive'));

export function ChannelPage({ ref, ...props }: ChannelPageProps) {
  switch (kindOf(props.newsCategoryItem)) {
    case 'microHeadlines':
    case 'microVideos':
      return <TinyList ref={ref} {...props} />;
    case 'activityLives':
      return <ActivityLive ref={ref} />;
    case 'liveSquare':
      return <LiveSquare ref={ref as Ref<LiveSquareHandle>} />;
    case 'tv':
      return <EntertainmentLive ref={ref} />;
    default:
      return <NewsFeed ref={ref} {...props} />;
  }
}
