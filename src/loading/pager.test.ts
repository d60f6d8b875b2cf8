import { withoutGaps } from '#/utils/text/sentLength';
import { createPager, type FetchPage, type PagerOptions } from './pager';

const settled = () => new Promise<void>((done) => setImmediate(done));
const numbers = (count: number) => Array.from({ length: count }, (_, row) => row + 1);

/** A started pager over a service of 25 rows whose answers the test sends one by one. */
function setUp(options: Partial<PagerOptions<number>> = {}) {
  type Answer = Awaited<ReturnType<FetchPage<number>>>;
  const service = { rows: numbers(25), pageSize: options.pageSize };
  const asked: { pageNo: number; resolve: (page?: Answer) => void; reject: (error: Error) => void }[] = [];
  const pager = createPager<number>(
    ({ query: { pageNo, pageSize } }) =>
      new Promise((resolve, reject) => {
        const sent = service.pageSize ?? pageSize;
        const own = service.rows.slice((pageNo - 1) * sent, pageNo * sent);
        asked.push({ pageNo, resolve: (page = own) => resolve(page), reject });
      }),
    { keyOf: (row) => row, ...options },
  );
  const rows = () => pager.getState().rows;
  pager.subscribe(() => {});
  pager.reload();
  /** Answers a request, by default the newest one, with a page, by default the service's own. */
  function answer(page?: Answer, request = -1) {
    asked.at(request)?.resolve(page);
    return settled();
  }
  return {
    pager,
    service,
    answer,
    /** Answers the pending request and those that follow from it. */
    async answerAll() {
      let answered = 0;
      while (answered < asked.length) {
        answered = asked.length;
        await answer();
      }
    },
    /** Loads pages until the list has so many rows, or has ended. */
    async scrollTo(count: number) {
      while (rows().length < count && !pager.getState().isEnd) {
        pager.loadMore();
        await answer();
      }
    },
    fail() {
      asked.at(-1)?.reject(new Error('offline'));
      return settled();
    },
    pages: () => asked.map(({ pageNo }) => pageNo),
    rows,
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

/** Nine rows of a page on which the service has sent ten. */
const withGap = withoutGaps([undefined, ...numbers(9)]);

test.each([
  [{ rows: numbers(10), total: 10 }, true],
  [{ rows: numbers(7), total: 25 }, false],
  [{ rows: undefined, total: 25 }, true],
  [{ rows: numbers(3), isEnd: false }, false],
  [{ rows: numbers(3), sent: numbers(10) }, false],
  [{ rows: withGap }, false],
  [{ rows: withGap, total: 10 }, true],
])('the service may tell where the list ends: %j', async (page, isEnd) => {
  const { pager, answer } = setUp();
  await answer(page);
  expect(pager.getState()).toMatchObject({ isEnd, hasFailed: false });
});

test('a page that failed is asked for again, and none is skipped', async () => {
  const { pager, answer, fail, pages, rows } = setUp();
  const failed = { hasFailed: true, isLoading: false, isLoadingMore: false };
  await fail();
  expect(pager.getState()).toMatchObject(failed);
  pager.retry();
  await answer();
  pager.loadMore();
  const noList = {} as never;
  await answer(noList);
  expect(pager.getState()).toMatchObject(failed);
  pager.retry();
  await answer();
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
  const { pager, answer, pages, rows } = setUp();
  await answer();
  pager.loadMore();
  for (let round = 0; round < 10; round++) await answer(numbers(10));
  expect(pages()).toEqual(numbers(11));
  expect(rows()).toEqual(numbers(10));
  expect(pager.getState().isEnd).toBe(true);
});

test.each<[string, (pager: ReturnType<typeof createPager<number>>) => void]>([
  ['is removed', (pager) => pager.removeRows((row) => row === 1)],
  ['is left out', (pager) => pager.setRows((rows) => rows.slice(1))],
  ['stays on show', (pager) => pager.noteRemoved()],
  [
    'goes while the next page is under way',
    (pager) => {
      pager.loadMore();
      pager.noteRemoved();
    },
  ],
])('no row is skipped when a deleted one %s', async (_, tell) => {
  const { pager, service, answer, rows } = setUp();
  await answer();
  service.rows.shift();
  tell(pager);
  for (let round = 0; round < 2; round++) {
    pager.loadMore();
    await answer();
  }
  expect(rows().filter((row) => row !== 1)).toEqual(numbers(21).slice(1));
});

test('a row that is deleted while the first page loads again does not come back', async () => {
  const { pager, service, answer, rows } = setUp();
  await answer();
  pager.reload();
  service.rows.shift();
  pager.removeRows((row) => row === 1);
  // The late answer to `reload` still holds the row; the deletion has sent a third request.
  await answer(undefined, 1);
  await answer();
  expect(rows()).toEqual(numbers(11).slice(1));
});

test('pages that are loaded again and bring no new row do not end the list', async () => {
  const { pager, answerAll, scrollTo, rows } = setUp({ pageSize: 2 });
  await scrollTo(24);
  // All twelve pages are loaded again, although ten without a new row normally end a list.
  pager.noteRemoved(24);
  pager.loadMore();
  await answerAll();
  expect(rows()).toEqual(numbers(25));
});

describe('a reload of a list with many pages', () => {
  const PAGE_SIZE = 4;
  const without = (row: number) => numbers(25).filter((other) => other !== row);

  async function setUpLong(options: Partial<PagerOptions<number>> = {}) {
    const list = setUp({ pageSize: PAGE_SIZE, ...options });
    await list.scrollTo(Infinity);
    const loaded = list.pages().length;
    return { ...list, reloaded: () => list.pages().slice(loaded) };
  }

  test.each([
    ['nothing new', numbers(25)],
    ['a new row', [0, ...numbers(25)]],
    ['a row that has moved up', [15, ...without(15)]],
    ['a row that has gone', without(15)],
  ])('shows %s, and the rows behind stay meanwhile', async (_, served) => {
    const { pager, service, answer, reloaded, rows } = await setUpLong();
    service.rows = served;
    const pages = numbers(Math.ceil(served.length / PAGE_SIZE));
    pager.reload();
    for (const page of pages) {
      await answer();
      expect(rows().slice(0, page * PAGE_SIZE)).toEqual(served.slice(0, page * PAGE_SIZE));
      expect(rows()).toEqual(expect.arrayContaining(numbers(25).slice(15)));
      expect(new Set(rows()).size).toBe(rows().length);
    }
    expect(rows()).toEqual(served);
    expect(reloaded()).toEqual(pages);
  });

  test('begins again when a row is deleted meanwhile, as the next rows move to pages that it has passed', async () => {
    const { pager, service, answer, answerAll, reloaded, rows } = await setUpLong();
    pager.reload();
    await answer();
    service.rows = without(1);
    pager.removeRows((row) => row === 1);
    await answerAll();
    expect(rows()).toEqual(without(1));
    expect(reloaded()).toEqual([1, 2, ...numbers(6)]);
  });

  test('keeps the rows of a page that fails', async () => {
    const { pager, service, answer, fail, rows } = await setUpLong();
    service.rows = [0, ...without(15)];
    pager.reload();
    await answer();
    await fail();
    expect(rows()).toEqual([0, ...numbers(25)]);
    expect(pager.getState().hasFailed).toBe(true);
  });

  test('asks for ten pages at most, and the list goes on behind all without skipping a row', async () => {
    const { pager, service, answer, answerAll, scrollTo, pages, rows } = setUp({ pageSize: 2 });
    await scrollTo(22);
    // The next row moves up to the eleventh page, which the reload does not reach.
    service.rows = without(21);
    pager.reload();
    await answerAll();
    pager.loadMore();
    await answer();
    expect(rows()).toEqual(numbers(23));
    expect(pages()).toEqual([...numbers(11), ...numbers(10), 11]);
  });

  test.each([
    [8, 2],
    [1, 4],
  ])('reaches its last row after %s new ones, from a service that sends %s rows a page', async (count, sent) => {
    const { pager, service, answer, answerAll, scrollTo, rows } = setUp({ pageSize: 2 });
    service.pageSize = sent;
    // The first page was requested before, with two rows. If the second has four, rows 3 and 4 are missing at first.
    await answer();
    pager.loadMore();
    await answer();
    for (let first = 0; first > -count; first--) {
      service.rows = [first, ...service.rows];
      pager.reload();
      await answerAll();
    }
    await scrollTo(Infinity);
    expect(rows()).toEqual(service.rows);
  });

  test.each([
    ['one of its rows has no id', { keyOf: (row: number) => (row === 20 ? undefined : row) }, numbers(25)],
    ['no other page is left', {}, numbers(3)],
    ['all rows are others', {}, numbers(25).map((row) => row + 100)],
  ])('leaves only the first page if %s', async (_, options, served) => {
    const { pager, service, answer, rows } = await setUpLong(options);
    service.rows = served;
    pager.reload();
    await answer();
    expect(rows()).toEqual(served.slice(0, PAGE_SIZE));
  });
});
