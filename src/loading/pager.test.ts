import { withoutGaps } from '#/utils/text/sentLength';
import { createPager, type FetchPage, type PagerOptions } from './pager';

const settled = () => new Promise<void>((done) => setImmediate(done));
const numbers = (count: number) => Array.from({ length: count }, (_, row) => row + 1);

/** A started pager over a service of 25 rows whose answers the test sends one by one. */
function setUp(options: Partial<PagerOptions<number>> = {}) {
  type Answer = Awaited<ReturnType<FetchPage<number>>>;
  const service = { rows: numbers(25) };
  const asked: { pageNo: number; resolve: (page?: Answer) => void; reject: (error: Error) => void }[] = [];
  const pager = createPager<number>(
    ({ query: { pageNo, pageSize } }) =>
      new Promise((resolve, reject) => {
        const own = service.rows.slice((pageNo - 1) * pageSize, pageNo * pageSize);
        asked.push({ pageNo, resolve: (page = own) => resolve(page), reject });
      }),
    { keyOf: (row) => row, ...options },
  );
  pager.reload();
  return {
    pager,
    service,
    answer: (page?: Answer, request = -1) => (asked.at(request)?.resolve(page), settled()),
    fail: () => (asked.at(-1)?.reject(new Error('offline')), settled()),
    pages: () => asked.map(({ pageNo }) => pageNo),
    rows: () => pager.getState().rows,
  };
}

test('pages are appended until a short one ends the list', async () => {
  const { pager, answer, pages, rows } = setUp({ initData: [99] });
  expect(pager.getState()).toMatchObject({ rows: [99], isLoading: true });
  for (const expected of [10, 20, 25]) {
    await answer();
    expect(rows()).toEqual(numbers(expected));
    pager.loadMore();
    pager.loadMore();
  }
  expect(pager.getState()).toMatchObject({ isEnd: true, isLoadingMore: false, isLoading: false });
  expect(pages()).toEqual([1, 2, 3]);
});

test.each([
  [{ rows: numbers(10), total: 10 }, true],
  [{ rows: numbers(7), total: 25 }, false],
  [{ rows: undefined, total: 25 }, true],
  [{ rows: numbers(3), isEnd: false }, false],
  [{ rows: numbers(3), sent: numbers(10) }, false],
  [{ rows: withoutGaps([undefined, ...numbers(9)]) }, false],
  [{ rows: withoutGaps([undefined, ...numbers(9)]), total: 10 }, true],
])('the service may tell where the list ends: %j', async (page, isEnd) => {
  const { pager, answer } = setUp();
  await answer(page);
  expect(pager.getState()).toMatchObject({ isEnd, hasFailed: false });
});

test('a page that failed is asked for again, and none is skipped', async () => {
  const { pager, answer, fail, pages, rows } = setUp();
  for (const next of [pager.loadMore, () => {}]) {
    await fail();
    expect(pager.getState()).toMatchObject({ hasFailed: true, isLoading: false, isLoadingMore: false });
    pager.retry();
    await answer();
    next();
  }
  expect(pages()).toEqual([1, 1, 2, 2]);
  expect(rows()).toEqual(numbers(20));
});

test('a refresh drops the page under way, and the list then goes on by itself', async () => {
  const { pager, answer, pages, rows } = setUp();
  await answer();
  pager.loadMore();
  pager.refresh();
  await answer([77], 1);
  expect(pager.getState()).toMatchObject({ refreshing: true, rows: numbers(10) });
  await answer();
  await answer();
  expect(pages()).toEqual([1, 2, 1, 2]);
  expect(rows()).toEqual(numbers(20));
});

test('a refresh may go on with the page after the rows on show, and begins again once nothing is left', async () => {
  const { pager, answer, fail, pages, rows } = setUp({ refreshesOnward: true });
  await answer();
  pager.refresh();
  await fail();
  expect(rows()).toEqual(numbers(10));
  pager.refresh();
  await answer();
  expect(rows()).toEqual(numbers(20).slice(10));
  pager.loadMore();
  await answer();
  expect(rows()).toEqual(numbers(25).slice(10));
  pager.refresh();
  await answer();
  expect(rows()).toEqual([]);
  pager.refresh();
  expect(pages()).toEqual([1, 2, 2, 3, 4, 1]);
});

test('repeated rows are shown once, and a service that only repeats itself ends the list', async () => {
  const { pager, answer, pages, rows } = setUp({ keyOf: (row) => row });
  await answer();
  pager.loadMore();
  for (let round = 0; round < 3; round++) await answer(numbers(10));
  expect(pages()).toEqual([1, 2, 3, 4]);
  expect(rows()).toEqual(numbers(10));
  expect(pager.getState().isEnd).toBe(true);
});

type Pager = ReturnType<typeof setUp>['pager'];

test.each<[string, (pager: Pager) => void]>([
  ['is removed', (pager) => pager.removeRows((row) => row === 1)],
  ['is left out', (pager) => pager.setRows((rows) => rows.slice(1))],
  ['stays on show', (pager) => pager.noteRemoved()],
  ['goes while the next page is under way', (pager) => (pager.loadMore(), pager.noteRemoved())],
])('no row is skipped when a deleted one %s', async (_, tell) => {
  const { pager, service, answer, rows } = setUp({ keyOf: (row) => row });
  await answer();
  service.rows.shift();
  tell(pager);
  for (let round = 0; round < 2; round++) {
    pager.loadMore();
    await answer();
  }
  expect(rows().filter((row) => row !== 1)).toEqual(numbers(21).slice(1));
});

test('pages that are read again for nothing do not end the list', async () => {
  const { pager, answer, rows } = setUp({ keyOf: (row) => row, pageSize: 5 });
  for (let round = 0; round < 3; round++) {
    pager.loadMore();
    await answer();
  }
  pager.noteRemoved(15);
  pager.loadMore();
  for (let round = 0; round < 4; round++) await answer();
  expect(rows()).toEqual(numbers(20));
});
