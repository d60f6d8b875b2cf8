import { createPager, type PagerOptions } from './pager';

/** A pager over a service of 25 rows whose answers the test sends one by one. */
function setUp(options: PagerOptions<string> = {}) {
  const asked: { pageNo: number; answer: (rows?: string[]) => Promise<void>; fail: () => Promise<void> }[] = [];
  const pager = createPager<string>(({ query: { pageNo, pageSize } }) => {
    const rows = Array.from({ length: 25 }, (_, row) => `row ${row + 1}`);
    return new Promise((resolve, reject) => {
      const settled = () => new Promise<void>((done) => setImmediate(done));
      const answer = (page = rows.slice((pageNo - 1) * pageSize, pageNo * pageSize)) => (resolve(page), settled());
      asked.push({ pageNo, answer, fail: () => (reject(new Error('offline')), settled()) });
    });
  }, options);
  return { pager, asked, pages: () => asked.map(({ pageNo }) => pageNo), rows: () => pager.getState().list.length };
}

test('pages are appended until a short one ends the list', async () => {
  const { pager, asked, pages, rows } = setUp({ initData: ['old'] });
  pager.reload();
  expect(pager.getState()).toMatchObject({ list: ['old'], isKnown: false });
  for (const expected of [10, 20, 25]) {
    await asked.at(-1)?.answer();
    expect(rows()).toBe(expected);
    pager.loadMore();
  }
  expect(pager.getState()).toMatchObject({ isEnd: true, isLoadingMore: false, isKnown: true });
  expect(pages()).toEqual([1, 2, 3]);
});

test('a page that failed is asked for again, and none is skipped', async () => {
  const { pager, asked, pages, rows } = setUp();
  pager.reload();
  await asked[0]?.answer();
  pager.loadMore();
  await asked[1]?.fail();
  expect(pager.getState()).toMatchObject({ isLoadingMore: false, isEnd: false });
  pager.loadMore();
  await asked[2]?.answer();
  expect(pages()).toEqual([1, 2, 2]);
  expect(rows()).toBe(20);
});

test('a page that arrives twice is shown once', async () => {
  const { pager, asked, pages, rows } = setUp();
  pager.reload();
  await asked[0]?.answer();
  pager.loadMore();
  await asked[1]?.answer();
  pager.reload();
  await asked[2]?.answer();
  expect(pages()).toEqual([1, 2, 2]);
  expect(rows()).toBe(20);
});

test('another page size begins anew, also during a load', async () => {
  const { pager, asked, rows } = setUp();
  pager.reload();
  pager.update(() => ['1', '2', '3'], { pageSize: 3 });
  await asked[0]?.answer();
  expect(rows()).toBe(3);
  pager.update(() => ['1'], { pageSize: 5 });
  await new Promise(setImmediate);
  expect(pager.getState()).toMatchObject({ list: ['1'], isEnd: true });
});

test('a refresh during a load drops its answer and fetches the first page', async () => {
  const { pager, asked, pages } = setUp();
  pager.reload();
  pager.refresh();
  expect(pages()).toEqual([1]);
  await asked[0]?.answer(['of the old filter']);
  expect(pager.getState()).toMatchObject({ refreshing: true, list: [] });
  await asked[1]?.answer();
  expect(pages()).toEqual([1, 1]);
  expect(pager.getState()).toMatchObject({ refreshing: false, list: expect.arrayContaining(['row 10']) });
});
