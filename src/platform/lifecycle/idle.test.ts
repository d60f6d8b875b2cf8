import { waitForIdle } from './idle';

test('a long task gets several steps at a time in an app that is never idle', async () => {
  let time = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => (time += 1));
  const requestIdleCallback = jest.fn();
  Object.assign(globalThis, { requestIdleCallback });

  for (let step = 0; step < 100; step += 1) await waitForIdle(2);
  expect(requestIdleCallback.mock.calls.length).toBeLessThan(50);
});
