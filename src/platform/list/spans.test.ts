import { covers, edgesOf, heightsAfterChange, nextSpan, rowsIn, type Span, spanAt } from './spans';

const span = (from: number, to: number): Span => ({ from, to });

test('a row of unknown height counts as an average one; empty rows keep their place and spoil no average', () => {
  expect(edgesOf([40, 0, 80, undefined])).toEqual([0, 40, 40, 120, 180]);
});

test('rows keep their heights wherever they move, and a new one takes that of the row it replaces', () => {
  const before = new Map(Object.entries({ a: 0, b: 1, c: 2 }));
  expect(heightsAfterChange([10, 20, 30], before, ['b', 'x', 'y', 'z'])).toEqual([20, 20, 30, undefined]);
});

test.each([
  ['above the rows', -300, -10, span(0, 0)],
  ['across the first edge', -300, 50, span(0, 1)],
  ['in the middle', 150, 250, span(1, 3)],
  ['below the rows', 500, 900, span(4, 4)],
])('a stretch %s', (_, top, bottom, rows) => {
  expect(spanAt([0, 100, 200, 300, 400], { top, bottom })).toEqual(rows);
});

test('a row is in sight from the given share on', () => {
  expect(rowsIn([0, 100, 200, 300], { top: 95, bottom: 210 }, 10)).toEqual([1, 2]);
  expect(rowsIn([0, 100, 200, 300], { top: 100, bottom: 200 }, 0)).toEqual([1]);
});

test.each([
  // The rows that are drawn, in sight and wanted, then those to draw next.
  ['rows that are not wanted stay while none is missing', span(0, 30), span(10, 15), span(5, 30), span(0, 30)],
  ['rows that are not wanted leave when the next one comes', span(0, 30), span(11, 16), span(6, 31), span(6, 31)],
  ['a quarter of the 12 rows missing below comes next', span(5, 18), span(10, 15), span(5, 30), span(5, 21)],
  ['on the way up it is a quarter of the 8 above', span(19, 29), span(20, 25), span(11, 30), span(17, 29)],
  ['what has come into sight is drawn at once', span(0, 12), span(10, 18), span(5, 33), span(5, 18)],
  ['a jump draws none of the rows in between', span(0, 20), span(500, 505), span(495, 520), span(500, 505)],
  ['rows below a long header come before it has passed', span(0, 0), span(0, 0), span(0, 3), span(0, 1)],
])('%s', (_, drawn, inSight, wanted, next) => {
  expect(nextSpan(drawn, inSight, wanted)).toEqual(next);
});

test('from wherever it starts, a list shows what is in sight after one step and comes to rest', () => {
  const spans = [0, 1, 4, 9, 10].flatMap((from, index, all) => all.slice(index).map((to) => span(from, to)));
  for (const wanted of spans) {
    for (const inSight of spans.filter(({ from, to }) => wanted.from <= from && to <= wanted.to)) {
      for (let drawn of spans) {
        expect(covers(nextSpan(drawn, inSight, wanted), inSight)).toBe(true);
        for (let step = 0; step <= 10; step += 1) drawn = nextSpan(drawn, inSight, wanted);
        expect(covers(drawn, wanted)).toBe(true);
      }
    }
  }
});
