import type { Sku } from '#/net/contract/mall';

export interface SkuAttribute<Value = string> {
  /** Name of the attribute; may have its position as prefix, as in "1_顏色". */
  name: string;
  values: Value[];
}

export interface SkuValueState {
  value: string;
  isActive: boolean;
  /** Whether the value is disabled, because no SKU in stock combines it with the other selected values. */
  notClick: boolean;
}

/** The keys of all combinations of values that SKUs in stock have, such as "1_顏色:紅" and "1_顏色:紅,2_尺寸:L". */
export type SkuResultMap = ReadonlySet<string>;

/** Removes the position from an attribute's name. */
export const replaceSpace = (name: string) => name.replace(/^\d+_/, '');

/** The key of a combination; services list its parts in any order. */
const keyOf = (pairs: readonly string[]) => [...pairs].sort().join(',');

/** The ways to take k of n elements; none for k = 0. Their flags are the bits of the numbers below 2 ** n. */
export const getCombFlags = (n: number, k: number) =>
  Array.from({ length: 2 ** n }, (_, bits) => Array.from({ length: n }, (__, index) => (bits >> index) % 2)).filter(
    (flags) => k > 0 && flags.filter(Boolean).length === k,
  );

/** All subsets of a list, except the empty one and the whole list. */
export const combInArray = <Item>(list: readonly Item[]) =>
  Array.from({ length: list.length - 1 }, (_, index) => getCombFlags(list.length, index + 1))
    .flat()
    .map((flags) => list.filter((_, index) => flags[index]));

/**
 * Splits a SKU's text into its pairs of attribute and value. Only a comma before an attribute's name separates two pairs,
 * since values may contain commas and colons, as in "1_尺寸:長:20cm,寬:9cm".
 */
const pairsOf = ({ attrText }: Sku, attrs: readonly SkuAttribute[]) =>
  // Separating commas become a character that no text contains (`replaceAll` would misread a "$" in a name).
  attrs.reduce((text, { name }) => text.split(`,${name}:`).join(`\0${name}:`), attrText ?? '').split('\0');

/** Prepares the selection of a SKU. Sold-out SKUs, and those with attributes that cannot be selected, are left out. */
export function initSku(attrs: readonly SkuAttribute[], skus: readonly Sku[]) {
  const selectable = new Set(attrs.flatMap(({ name, values }) => values.map((value) => `${name}:${value}`)));
  const stocked = skus
    .filter(({ stock }) => stock > 0)
    .map((sku) => ({ sku, pairs: pairsOf(sku, attrs) }))
    .filter(({ pairs }) => pairs.length === attrs.length && pairs.every((pair) => selectable.has(pair)));
  const newSKUResult: SkuResultMap = new Set(stocked.flatMap(({ pairs }) => [pairs, ...combInArray(pairs)].map(keyOf)));
  return {
    newSKUResult,
    newData: new Map(stocked.map(({ sku, pairs }) => [keyOf(pairs), sku])),
    newAttrs: attrs.map(({ name, values }) => ({
      name,
      values: values.map((value): SkuValueState => ({
        value,
        isActive: false,
        notClick: !newSKUResult.has(`${name}:${value}`),
      })),
    })),
    attrText: ['請選擇', ...attrs.map(({ name }) => replaceSpace(name))].join(' '),
  };
}

interface SkuState {
  attrs: readonly SkuAttribute<SkuValueState>[];
  SKUResult: SkuResultMap;
}

/** The selection after a tap on a value: a selected value is deselected, and a disabled one changes nothing. */
export function getSkuResult(attrIndex: number, valueIndex: number, { attrs, SKUResult }: SkuState) {
  const tapped = attrs[attrIndex]!.values[valueIndex]!;
  const chosen = attrs.map(({ values }) => values.find(({ isActive }) => isActive)?.value);
  if (!tapped.notClick) chosen[attrIndex] = tapped.isActive ? undefined : tapped.value;

  const keyOfValues = (selected: typeof chosen) =>
    keyOf(attrs.flatMap(({ name }, index) => (selected[index] === undefined ? [] : `${name}:${selected[index]}`)));
  /** Whether a SKU in stock has this value together with the selected ones of the other attributes. */
  const isInStock = (value: string, attr: number) =>
    SKUResult.has(keyOfValues(chosen.map((own, index) => (index === attr ? value : own))));
  const missing = attrs.filter((_, index) => chosen[index] === undefined).map(({ name }) => replaceSpace(name));
  return {
    itemInfo: attrs.map(({ name, values }, index) => ({
      name,
      values: values.map(({ value }) => ({
        value,
        isActive: chosen[index] === value,
        notClick: !isInStock(value, index),
      })),
    })),
    attrText: missing.length
      ? ['請選擇 ', ...missing].join(' ')
      : `已選:${chosen.map((value) => `"${value}"`).join('')}`,
    attrPair: keyOfValues(chosen),
  };
}
