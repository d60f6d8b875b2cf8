import type { CommentRecord } from '#/net/contract/comments';
import { withLike } from './commentRules';

test('a like counts once, and the count never falls below 0', () => {
  const liked = withLike({ LightStatus: 1 } as CommentRecord, true);
  expect(withLike(liked, true)).toEqual({ LightStatus: 2, LightCount: 1 });
  expect(withLike({ ...liked, LightCount: 0 }, false)).toEqual({ LightStatus: 1, LightCount: 0 });
});
