import type { Sku } from '#/net/contract/mall';
import { combInArray, getSkuResult, initSku, replaceSpace, type SkuAttribute } from './sku';

type Tap = [attrIndex: number, valueIndex: number];

/** Prepares SKUs, with their index as id. They list their attributes in reverse order, as services may do. */
function prepare(attrs: SkuAttribute[], skus: [values: string[], stock: number][]) {
  const Skus = skus.map(([values, stock], id) => {
    const attrText = values
      .map((value, index) => `${attrs[index]?.name ?? '3_其他'}:${value}`)
      .reverse()
      .join(',');
    return { id, attrText, stock } as Sku;
  });
  const { newAttrs, newData, newSKUResult: SKUResult, attrText } = initSku(attrs, Skus);
  const start = { itemInfo: newAttrs, attrText, attrPair: '' };
  const tap = ({ itemInfo }: typeof start, [attrIndex, valueIndex]: Tap) =>
    getSkuResult(attrIndex, valueIndex, { attrs: itemInfo, SKUResult });
  return { start, tap, skuOf: ({ attrPair }: typeof start) => newData.get(attrPair) };
}

/** The untouched selection, and all that can be reached by tapping values, including disabled ones. */
function reachable({ start, tap }: ReturnType<typeof prepare>) {
  // Grows while the loop goes through it, so that the values are also tapped in each new selection.
  const found = new Map([['', start]]);
  for (const result of found.values()) {
    result.itemInfo.forEach(({ values }, attrIndex) =>
      values.forEach((_, valueIndex) => {
        const next = tap(result, [attrIndex, valueIndex]);
        found.set(next.attrPair, next);
      }),
    );
  }
  // Deselecting the last value has replaced `start` in the map.
  return [start, ...found.values()];
}

// All attributes use the same value texts, which must not be mixed up. One looks like two pairs of attribute and value.
test.each([[[3]], [[2, 2]], [[3, 3]], [[2, 2, 2]]])(
  'with any stock of %j values, taps lead to all SKUs in stock and to nothing else',
  (sizes) => {
    const attrs = sizes.map((size, index) => ({ name: `${index}_a`, values: ['1', '2,b:4,c', '3'].slice(0, size) }));
    const combinations = attrs.reduce<string[][]>(
      (some, { values }) => some.flatMap((one) => values.map((value) => [...one, value])),
      [[]],
    );

    for (const stocked of [[], ...combInArray(combinations), combinations]) {
      const skus = prepare(
        attrs,
        combinations.map((values) => [values, Number(stocked.includes(values))]),
      );
      const isInStock = (selected: (string | undefined)[]) =>
        stocked.some((values) => values.every((value, index) => value === (selected[index] ?? value)));

      const complete: unknown[] = [];
      for (const result of reachable(skus)) {
        const selected = result.itemInfo.map(({ values }) => values.find(({ isActive }) => isActive)?.value);
        const isComplete = !selected.includes(undefined);
        if (isComplete) complete.push(selected);
        const sku = skus.skuOf(result);
        expect(sku && combinations[sku.id]).toEqual(isComplete ? selected : undefined);

        const disabled = result.itemInfo.map(({ values }) => values.map(({ notClick }) => notClick));
        const soldOut = attrs.map(({ values }, attr) => values.map((value) => !isInStock(selected.with(attr, value))));
        expect(disabled).toEqual(soldOut);
      }
      expect(complete.sort()).toEqual([...stocked].sort());
    }
  },
);

const SHIRT = [
  { name: '1_顏色', values: ['紅色', '藍色'] },
  { name: '2_尺寸', values: ['L'] },
];
const RED: Tap = [0, 0];
const BLUE: Tap = [0, 1];
const LARGE: Tap = [1, 0];

test.each<[Tap[], string]>([
  [[], '請選擇 顏色 尺寸'],
  [[RED], '請選擇  尺寸'],
  [[RED, LARGE], '已選:"紅色""L"'],
])('the line under the price after %j', (taps, text) => {
  const { start, tap } = prepare(SHIRT, [[['紅色', 'L'], 1]]);
  expect(taps.reduce(tap, start).attrText).toBe(text);
});

test('of two SKUs with the same values the later counts; one with more or fewer attributes cannot be chosen', () => {
  const { start, tap, skuOf } = prepare(SHIRT, [
    [['紅色', 'L'], 1],
    [['紅色', 'L'], 1],
    [['藍色', 'L', '加絨'], 1],
    [['藍色'], 1],
  ]);
  expect(start.itemInfo[0]!.values.map(({ notClick }) => notClick)).toEqual([false, true]);
  expect([RED, BLUE].map((colour) => skuOf([colour, LARGE].reduce(tap, start))?.id)).toEqual([1, undefined]);
});

test('the subsets of a list lack the empty one and the whole list', () => {
  expect(combInArray(['a', 'b', 'c']).map((part) => part.join(''))).toEqual(['a', 'b', 'c', 'ab', 'ac', 'bc']);
  expect([[], ['a']].map(combInArray)).toEqual([[], []]);
});

test('only a leading number with its underscore is taken off a name', () => {
  expect(['007_款式', '1尺寸', '_尺寸', '尺_1_寸'].map(replaceSpace)).toEqual(['款式', '1尺寸', '_尺寸', '尺_1_寸']);
});
