import type { NewsCategory } from '#/net/contract/items';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { type ChannelPageHandle, kindOf } from './channel';

interface Request {
  flag: keyof typeof newsTabFlags;
  isTarget: (channel: NewsCategory) => boolean;
  /** Milliseconds until `act` runs, and between attempts while the page is still loading. */
  delay: number;
  act: (page: ChannelPageHandle) => void;
}

/** The service needs a moment to list a new post. */
const afterPublishing = { delay: 1000, act: (page: ChannelPageHandle) => page.handleRefresh() };

const REQUESTS: Request[] = [
  {
    flag: 'VendoraMoreLive',
    // The live channel with the shop's broadcasts has no `CategoryKind`.
    isTarget: (channel) => kindOf(channel) === 'liveSquare' && !channel.CategoryKind,
    delay: 100,
    act: (page) => page.handleGoProductLive?.(),
  },
  { flag: 'CreateNewsImages', isTarget: (channel) => kindOf(channel) === 'microHeadlines', ...afterPublishing },
  { flag: 'CreateNewsVideo', isTarget: (channel) => kindOf(channel) === 'microVideos', ...afterPublishing },
];

/** Returns the channel that another screen has requested and the action to run there, and resets the request. */
export function takeRequestedChannel(channels: NewsCategory[]) {
  const request = REQUESTS.find(({ flag }) => newsTabFlags[flag]);
  if (!request) return;
  newsTabFlags[request.flag] = false;
  const channel = channels.find(request.isTarget);
  return channel && { ID: channel.ID, delay: request.delay, act: request.act };
}
