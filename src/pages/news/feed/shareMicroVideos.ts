import { getAppointAttrData, storeFeedItems } from '#/features/shortVideo';
import type { ContentItem } from '#/net/contract/items';
import { store } from '#/store/store';

/** Lets the player show the same likes, comments and follows as the feed. */
export const shareMicroVideos = (videos: ContentItem[]) => store.dispatch(storeFeedItems(getAppointAttrData(videos)));
