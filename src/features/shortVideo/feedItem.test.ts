import type { Resource } from '#/net/contract/hall';
import { anEpisode } from '#/net/episode.testing';
import { getShortPlayAppointAttrData, getShortPlayWatchAllData } from './feedItem';
import { atEpisode, episodeAfter, shownEpisode } from './item/episodeRules';

// Episodes 901 to 903: a free one, one for members, and a locked one for 1250 coins.
const Videos = [anEpisode(1, 1, 'https://cdn/1'), anEpisode(2, 2, 'https://cdn/2'), anEpisode(3, 4)];
const resource = { ID: 57, Name: '新娘', Preview: 'play.jpg', TotalNum: 30, UserID: 8, Videos } as Resource;
const play = getShortPlayAppointAttrData([resource])[0]!;

test('a play begins with its first episode, and one without episodes can still be shown', () => {
  expect(play).toMatchObject({ videoId: 901, uri: 'https://cdn/1', poster: 'play.jpg', likeNum: 10, totalNum: 3 });
  const [empty] = getShortPlayAppointAttrData([{ ...resource, Videos: undefined }]);
  expect(empty).toMatchObject({ videoId: 0, uri: '', permission: 1, videos: [], totalNum: 30 });
  expect(episodeAfter(empty!)).toBeUndefined();
});

test('the page of a whole play shows the selected episode, that of a single episode always its own', () => {
  const pages = getShortPlayWatchAllData({ data: Videos, resource });
  expect(pages.map(({ title, uri }) => [title, uri])).toEqual([
    ['《新娘》 第1集', 'https://cdn/1'],
    ['《新娘》 第2集', 'https://cdn/2'],
    ['《新娘》 第3集', ''],
  ]);
  expect([903, undefined, 5].map((selected) => shownEpisode(play, selected)?.ID)).toEqual([903, 901, 901]);
  expect(shownEpisode(pages[1]!, 903)?.ID).toBe(902);
});

test('an episode plays the address stored for it or its own, never that of another', () => {
  expect(atEpisode(play, Videos[2]!, undefined)).toMatchObject({ uri: '', serialNo: 3, price: 1250 });
  expect(atEpisode(play, Videos[2]!, 'bought').uri).toBe('bought');
  expect(atEpisode(play, Videos[1]!, '').uri).toBe('https://cdn/2');
});
