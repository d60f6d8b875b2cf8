import { asyncAction } from './asyncAction';

test('an answer that comes after that of a newer request is not stored', async () => {
  const answers: ((text: string) => void)[] = [];
  const load = asyncAction('load', () => new Promise<string>((resolve) => answers.push(resolve)));
  const dispatch = jest.fn((action) => action);
  const requests = [load()(dispatch), load()(dispatch)];
  answers[1]!('new');
  await requests[1];
  answers[0]!('old');
  await expect(requests[0]).resolves.toMatchObject({ value: 'old' });
  expect(dispatch.mock.calls.map(([{ payload }]) => payload).filter(Boolean)).toEqual(['new']);
});
