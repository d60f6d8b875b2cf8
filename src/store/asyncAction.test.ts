import { asyncAction } from './asyncAction';

test.each([
  ['the same question', [], ['new']],
  ['different questions', ['id'], ['new', 'old']],
])('when answers to %s overtake one another', async (_, args, shown) => {
  const answers: ((text: string) => void)[] = [];
  const load = asyncAction('load', (..._ids: string[]) => new Promise<string>((resolve) => answers.push(resolve)));
  const dispatch = jest.fn((action) => action);
  const requests = [load(...args)(dispatch), load(...args)(dispatch)];
  answers[1]!('new');
  await requests[1];
  answers[0]!('old');
  await expect(requests[0]).resolves.toMatchObject({ value: 'old' });
  expect(dispatch.mock.calls.map(([{ payload }]) => payload).filter(Boolean)).toEqual(shown);
});
