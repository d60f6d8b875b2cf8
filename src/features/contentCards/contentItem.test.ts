import type { ContentItem } from '#/net/contract/items';
import { isSelfMedia, selfMediaBlocks } from './contentItem';
import { changedItems, ItemChange, withLike } from './itemChanges';

const EMPTY = { content: '', remoteUrl: '', remotePreviewUrl: '' };

test.each([
  [{}, 1, undefined, 1],
  [{ LikeType: 1, LikeNum: 5 }, 1, undefined, 5],
  [{ LikeType: 1, LikeNum: 5 }, 2, undefined, 4],
  [{ LikeType: 1, LikeNum: 0 }, 2, undefined, 0],
  [{ LikeType: 2, LikeNum: 5 }, 1, 9, 9],
])('%j with the like state %i and the count %s has %i likes', (item, LikeType, count, LikeNum) => {
  expect(withLike(item as ContentItem, LikeType, count)).toEqual({ LikeType, LikeNum });
});

test('a follow reaches every item of the author, other changes only their own', () => {
  const items = [7, 8, 7].map((UserID, at) => ({ ID: at + 1, UserID }) as ContentItem);
  expect(changedItems(items, ItemChange.follow, 1, 2).map((item) => item.AttentionStatus)).toEqual([2, undefined, 2]);
  expect(changedItems(items, ItemChange.comment, 3).map((item) => item.CommentCount)).toEqual([
    undefined,
    undefined,
    1,
  ]);
  expect(changedItems(items, ItemChange.delete, 2).map(({ ID }) => ID)).toEqual([1, 3]);
  expect(changedItems(items, ItemChange.follow, 99, 2)).toBe(items);
});

test('a body of the block editor is known by its exact mark, and read only when it holds a list', () => {
  expect(['{"isSelfMedia":true}', '{"isSelfMedia": true}'].map(isSelfMedia)).toEqual([true, false]);
  const bodies = ['{"contentList":[null,{"type":"TEXT"}]}', '{"contentList":"text"}', '{"contentList":[}'];
  expect(bodies.map(selfMediaBlocks)).toEqual([[{ type: 'TEXT', ...EMPTY }], undefined, undefined]);
});

test('of a block only what is text or a number counts', () => {
  const blocks = [{ type: 'TEXT', content: {} }, { type: 'IMAGE', remoteUrl: 7, width: '640', height: [] }, 'text'];
  expect(selfMediaBlocks(JSON.stringify({ contentList: blocks }))).toEqual([
    { type: 'TEXT', ...EMPTY },
    { type: 'IMAGE', ...EMPTY, remoteUrl: '7', width: 640 },
    EMPTY,
  ]);
});
