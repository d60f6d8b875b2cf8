import type { CommentRecord } from '#/net/contract/comments';
import { RequestError } from '#/net/RequestError';
import { reduxUserInfoKestro } from '#/store/slices/omuReducer';
import { store } from '#/store/store';
import { nowInSeconds } from '#/utils/time/time';
import { commentOnce } from './commentOnce';

const mockComments: CommentRecord[] = [];
const mockLoad = jest.fn(async () => ({ Code: 1000, CommentList: mockComments }));
const mockCreate = jest.fn();
jest.mock('#/platform/pause', () => ({ pause: jest.advanceTimersByTimeAsync }));
jest.mock('#/net/endpoints/comments', () => ({
  getComments: () => mockLoad(),
  handleCreateComment: () => mockCreate(),
}));

const OWN_ID = 7;
const comment = { TargetType: 6, TargetID: 1, Content: '好看' };

test('a comment whose answer was lost is published once; the same text can be published again', async () => {
  jest.useFakeTimers();
  store.dispatch(reduxUserInfoKestro.fulfilled({ UserInfo: { ID: OWN_ID } } as never));
  const arrive = ({ writer = OWN_ID, Content = comment.Content, CommentTime = nowInSeconds() } = {}) => {
    const User = { UserID: writer, NickName: '', Portrait: '' };
    const record = { ...comment, ID: mockComments.length + 1, User, Content, CommentTime, CommentCount: 0 };
    mockComments.push({ ...record, LightCount: 0, LightStatus: 1 });
    return { Code: 1000 };
  };
  /** A request whose answer is lost, while these comments arrive. */
  const loseAnswer = (...arrivals: Parameters<typeof arrive>[0][]) =>
    mockCreate.mockImplementationOnce(async () => {
      arrivals.forEach(arrive);
      throw new RequestError('no answer');
    });

  // An old comment with the same text, which is not on the screen.
  arrive({ CommentTime: 0 });
  const publish = () => commentOnce(comment, mockComments.slice(1));

  // Another user publishes the same text, and this user another one.
  loseAnswer({ writer: 8 }, { Content: '不錯' });
  await expect(publish()).rejects.toThrow('暫時無法確認');

  loseAnswer({ writer: OWN_ID });
  await publish();

  loseAnswer();
  await expect(publish()).rejects.toThrow('暫時無法確認');
  const published = mockComments.length;
  mockCreate.mockImplementationOnce(async () => arrive());
  await publish();
  expect(mockComments).toHaveLength(published + 1);

  // While the service cannot be asked, nobody knows whether the comment has arrived.
  loseAnswer({ writer: OWN_ID });
  mockLoad.mockRejectedValueOnce(new RequestError('no network'));
  await expect(publish()).rejects.toThrow('暫時無法確認');
});
