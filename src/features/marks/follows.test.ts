import { apiClient } from '#/net/apiClient';
import { store } from '#/store/store';
import { notices } from '#/utils/notices';
import { changeFollow } from './follows';

jest.mock('#/net/apiClient', () => ({ apiClient: { post: jest.fn() } }));

const post = jest.mocked(apiClient.post);
const isFollowed = (userId: number) => store.getState().marksReducer.userFollows[userId];

// As the answer of a lookup, which then finds no `UserInfo`, this confirms no change.
beforeEach(() => post.mockReset().mockResolvedValue({ Code: 1000 }));

test('two quick presses follow once, and the list of followed accounts is reloaded', async () => {
  const onDone = jest.fn();
  await Promise.all([changeFollow(7, true, { onDone }), changeFollow(7, true, { onDone })]);
  // The button does not show the new state yet, so a third press requests the same change.
  await changeFollow(7, true, { onDone });
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/UserHandler/AttentionUser', '/UserHandler/GetAttentions']);
  expect([isFollowed(7), onDone.mock.calls]).toEqual([true, [[true]]]);
});

test('a change fails if neither its answer nor a lookup confirms it, and the next press sends it again', async () => {
  const onFailed = jest.fn();
  await changeFollow(8, true);
  post.mockResolvedValueOnce({});
  await changeFollow(8, false, { onFailed });
  expect([isFollowed(8), onFailed.mock.calls]).toEqual([true, [[false, expect.any(Error)]]]);
  const tell = jest.spyOn(notices, 'showError');
  post.mockRejectedValueOnce(new Error('The line has dropped'));
  await changeFollow(8, false);
  expect([isFollowed(8), tell.mock.calls]).toEqual([true, [['操作失敗']]]);
  await changeFollow(8, false);
  expect(isFollowed(8)).toBe(false);
});
