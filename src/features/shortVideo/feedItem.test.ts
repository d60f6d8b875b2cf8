import type { Resource } from '#/net/contract/hall';
import type { ContentItem } from '#/net/contract/items';
import { handleFollowUserAction } from '#/store/slices/microReducer';
import { reduxLogin } from '#/store/slices/authReducer';
import { createAppStore } from '#/store/store';
import { anEpisode } from '#/net/episode.testing';
import { getAppointAttrData, getShortPlayAppointAttrData, getShortPlayWatchAllData } from './feedItem';
import { atEpisode, episodeAfter, shownEpisode } from './item/episodeRules';
import { storeFeedItems, storeOlderFeedItem } from './storeFeedItems';

const Videos = [anEpisode(1, 1, 'https://cdn/1'), anEpisode(2, 2, 'https://cdn/2'), anEpisode(3, 4)];
const resource = { ID: 57, Name: '新娘', Preview: 'play.jpg', TotalNum: 30, UserID: 8, Videos } as Resource;
const play = getShortPlayAppointAttrData([resource])[0]!;
const video = (fields: Partial<ContentItem>) =>
  getAppointAttrData([{ ID: 812, UserID: 7, ...fields } as ContentItem])[0]!;

test('a play stands at its first episode, and one without episodes can still be shown', () => {
  expect(play).toMatchObject({ videoId: 901, uri: 'https://cdn/1', poster: 'play.jpg', likeNum: 10, totalNum: 3 });
  const [empty] = getShortPlayAppointAttrData([{ ...resource, Videos: undefined }]);
  expect(empty).toMatchObject({ videoId: 0, uri: '', permission: 1, videos: [], totalNum: 30 });
  expect(episodeAfter(empty!)).toBeUndefined();
});

test('a whole play follows the selection, while a page among all episodes keeps its own', () => {
  const pages = getShortPlayWatchAllData({ data: Videos, resource });
  expect(pages.map(({ title, uri }) => [title, uri]).slice(1)).toEqual([
    ['《新娘》 第2集', 'https://cdn/2'],
    ['《新娘》 第3集', ''],
  ]);
  expect([903, undefined, 5].map((selected) => shownEpisode(play, selected)?.ID)).toEqual([903, 901, 901]);
  expect(shownEpisode(pages[1]!, 903)?.ID).toBe(902);
});

test('a locked episode never plays the address of another, only the one learnt for it', () => {
  expect(atEpisode(play, Videos[2]!, undefined)).toMatchObject({ uri: '', serialNo: 3, price: 1250 });
  expect(atEpisode(play, Videos[2]!, 'bought').uri).toBe('bought');
  expect(atEpisode(play, Videos[1]!, '').uri).toBe('https://cdn/2');
});

test('a page of records keeps stored likes and totals, and overwrites follows unless it is old', async () => {
  const { dispatch, getState } = createAppStore();
  dispatch(storeFeedItems([video({ LikeNum: 1, CommentCount: 0 })]));
  await dispatch(reduxLogin({ Token: 't' }));
  dispatch(storeFeedItems([video({ LikeNum: 2, LikeType: 1, CommentCount: 5, AttentionStatus: 3 }), play]));
  dispatch(storeFeedItems([video({ LikeNum: 9, CommentCount: 3 })]));
  expect(getState().microReducer).toMatchObject({
    likeNumAndTypes: { 812: { likeNum: 2, likeType: true }, '57-903': { likeNum: 30, likeType: true } },
    commentVideoItem: { 812: 5, '57-901': 1 },
  });
  expect(getState().microReducer.userFollows).toEqual({ 7: true });

  handleFollowUserAction(dispatch, { 7: false });
  dispatch(storeOlderFeedItem(video({ AttentionStatus: 2 })));
  expect(getState().microReducer.userFollows[7]).toBe(false);
  dispatch(storeFeedItems([video({ AttentionStatus: 2 })]));
  expect(getState().microReducer.userFollows[7]).toBe(true);
});
