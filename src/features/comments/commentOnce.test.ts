import type { CommentRecord } from '#/net/contract/comments';
import { RequestError } from '#/net/RequestError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { commentOnce } from './commentOnce';

const mockComments: CommentRecord[] = [];
jest.mock('#/platform/pause', () => ({ pause: jest.advanceTimersByTimeAsync }));
const mockLoad = jest.fn(async () => ({ Code: 1000, CommentList: mockComments }));
jest.mock('#/net/endpoints/comments', () => ({ getComments: () => mockLoad() }));

const comment = { TargetType: 6, TargetID: 1, Content: '好看' };

test('a comment whose answer was lost is there once; the same words may be written again', async () => {
  jest.useFakeTimers();
  store.dispatch(reduxUserInfoKestro.fulfilled({ UserInfo: { ID: 7 } } as never));
  const arrive = async () => {
    const User = { UserID: 7, NickName: '', Portrait: '' };
    const record = { ...comment, ID: mockComments.length + 1, User, CommentTime: 0, CommentCount: 0 };
    mockComments.push({ ...record, LightCount: 0, LightStatus: 1 });
  };
  const lose =
    (request = async () => {}) =>
    async () => {
      await request();
      throw new RequestError('no answer');
    };
  await commentOnce(comment, [], lose(arrive));
  expect(mockComments).toHaveLength(1);

  const shown = [...mockComments];
  await expect(commentOnce(comment, shown, lose())).rejects.toThrow('暫時無法確認');
  await commentOnce(comment, shown, arrive);
  expect(mockComments).toHaveLength(2);

  // While the service cannot be asked, nobody knows whether the comment has arrived.
  const sendWithoutNetwork = lose(async () => void mockLoad.mockRejectedValueOnce(new RequestError('no network')));
  await expect(commentOnce(comment, [...mockComments], sendWithoutNetwork)).rejects.toThrow('暫時無法確認');
});
