import { navigationRef, toPush } from '#/navigation';
import type { FeedItem } from '../feedItem';
import { openAuthor } from './actions';

jest.mock('#/features/sharing', () => ({}));
jest.mock('#/navigation', () => ({ navigationRef: { goBack: jest.fn() }, toPush: jest.fn() }));

test.each([
  ['opens their page', 7, undefined, 1, 0],
  ['returns to it from their own videos', 7, 7, 0, 1],
  ['does nothing when the video has none', undefined, undefined, 0, 0],
])('a press on the author %s', (_, userId, pagerAuthor, opened, returned) => {
  jest.clearAllMocks();
  openAuthor({ userId } as FeedItem, pagerAuthor);
  expect(toPush).toHaveBeenCalledTimes(opened);
  expect(navigationRef.goBack).toHaveBeenCalledTimes(returned);
});
