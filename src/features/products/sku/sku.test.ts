import type { Sku } from '#/net/contract/mall';
import {
  getSkuResult,
  initSku,
  replaceSpace,
  type SkuAttribute,
  type SkuChoice,
  type SkuTable,
  toggleValue,
} from './sku';

/** Creates a table from the values of each SKU. The SKUs list their attributes in reverse order, as services may do. */
function tableOf(attrs: SkuAttribute[], skus: [values: string[], stock: number][]) {
  const Skus = skus.map(([values, stock], id) => {
    const attrText = values
      .map((value, at) => `${attrs[at]?.name}:${value}`)
      .reverse()
      .join(',');
    return { id, attrText, stock } as Sku;
  });
  return initSku({ attrs: JSON.stringify(attrs), Skus });
}

/** All selections that can be reached by tapping values, including disabled ones. */
function reachable(table: SkuTable) {
  const found = new Map<string, SkuChoice>([['[]', []]]);
  for (const choice of found.values()) {
    table.attrs.forEach(({ values }, at) => {
      for (const value of values) {
        const next = toggleValue(table, choice, at, value);
        found.set(JSON.stringify(next), next);
      }
    });
  }
  return [...found.values()];
}

// All attributes use the same value texts, which must not be mixed up.
test.each([[[3]], [[2, 2]], [[3, 3]], [[2, 2, 2]]])(
  'with any stock of %j values, taps lead to all SKUs in stock and to nothing else',
  (sizes) => {
    const attrs = sizes.map((size, at) => ({ name: `${at}_a`, values: ['1', '2', '3'].slice(0, size) }));
    const all = attrs.reduce<string[][]>(
      (some, { values }) => some.flatMap((one) => values.map((value) => [...one, value])),
      [[]],
    );

    for (let stocks = 0; stocks < 2 ** all.length; stocks++) {
      const stocked = all.filter((_, at) => stocks & (1 << at));
      const table = tableOf(
        attrs,
        all.map((values) => [values, Number(stocked.includes(values))]),
      );
      const results = reachable(table).map((choice) => ({ choice, ...getSkuResult(table, choice) }));

      const bought = results
        .filter(({ isComplete, sku }) => isComplete || sku)
        .map(({ choice, sku }) => `${choice} ${sku && all[sku.id]}`);
      expect(bought.sort()).toEqual(stocked.map((values) => `${values} ${values}`));

      const wronglyShown = results.filter(({ choice, rows }) =>
        rows.some(({ values }, row) =>
          values.some(({ value, notClick }) => {
            const isPossible = stocked.some((sku) =>
              sku.every((own, at) => own === (at === row ? value : (choice[at] ?? own))),
            );
            return notClick === isPossible;
          }),
        ),
      );
      expect(wronglyShown).toEqual([]);
    }
  },
);

const SHIRT = [
  { name: '1_顏色', values: ['紅色', '藍色'] },
  { name: '2_尺寸', values: ['L'] },
];

test.each<[SkuChoice, string]>([
  [[], '請選擇 顏色 尺寸'],
  [['紅色', undefined], '請選擇  尺寸'],
  [['紅色', 'L'], '已選:"紅色""L"'],
])('the line under the price for %j', (choice, text) => {
  expect(getSkuResult(tableOf(SHIRT, [[['紅色', 'L'], 1]]), choice).text).toBe(text);
});

test('of two SKUs with the same values the later counts; one with a further attribute never does', () => {
  const table = tableOf(SHIRT, [
    [['紅色', 'L'], 1],
    [['紅色', 'L'], 1],
    [['藍色', 'L', '加絨'], 1],
  ]);
  expect(['紅色', '藍色'].map((colour) => getSkuResult(table, [colour, 'L']).sku?.id)).toEqual([1, undefined]);
});

test('only a leading number with its underscore is taken off a name', () => {
  expect(['007_款式', '1尺寸', '_尺寸', '尺_1_寸'].map(replaceSpace)).toEqual(['款式', '1尺寸', '_尺寸', '尺_1_寸']);
});
