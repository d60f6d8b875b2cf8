import type { NewsCategory } from '#/net/contract/items';
import { newsSteering } from '#/utils/app/newsSteering';
import { type ChannelPageHandle, kindOf } from './channel';

interface Steer {
  flag: keyof typeof newsSteering;
  isTarget: (channel: NewsCategory) => boolean;
  /** Milliseconds until the page is told; a new post needs a moment before the service lists it. */
  delay: number;
  tell: (page: ChannelPageHandle) => void;
}

const afterPublishing = { delay: 1000, tell: (page: ChannelPageHandle) => page.handleRefresh() };

const STEERS: Steer[] = [
  {
    flag: 'VendoraMoreLive',
    isTarget: (channel) => kindOf(channel) === 'liveSquare' && !channel.CategoryKind,
    delay: 100,
    tell: (page) => page.handleGoProductLive?.(),
  },
  { flag: 'CreateNewsImages', isTarget: (channel) => kindOf(channel) === 'microHeadlines', ...afterPublishing },
  { flag: 'CreateNewsVideo', isTarget: (channel) => kindOf(channel) === 'microVideos', ...afterPublishing },
];

/** Lowers the first flag that is up, and answers where it leads if the user has that channel. */
export function takeSteer(channels: NewsCategory[]) {
  const steer = STEERS.find(({ flag }) => newsSteering[flag]);
  if (!steer) return;
  newsSteering[steer.flag] = false;
  const channel = channels.find(steer.isTarget);
  return channel && { ID: channel.ID, delay: steer.delay, tell: steer.tell };
}
