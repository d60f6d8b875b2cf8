import type { SelfProduct, Sku } from '#/net/contract/mall';
import { parseArray } from '#/utils/text/json';

export interface SkuAttribute {
  /** Name of the attribute; may have its position as prefix, as in "1_顏色". */
  name: string;
  values: string[];
}

/** The attributes and SKUs from which a buyer can choose. */
export interface SkuTable {
  attrs: SkuAttribute[];
  /** The SKUs in stock, each with its attributes and values. */
  stocked: { sku: Sku; pairs: string[] }[];
}

/** The selected value of each attribute, in the order of the attributes; empty before the first tap. */
export type SkuChoice = readonly (string | undefined)[];

export interface SkuValueState {
  value: string;
  isActive: boolean;
  /** Whether the value is disabled, because no SKU in stock combines it with the other selected values. */
  notClick: boolean;
}

/** Removes the position from an attribute's name. */
export const replaceSpace = (name: string) => name.replace(/^\d+_/, '');

export function initSku({ attrs, Skus = [] }: Pick<SelfProduct, 'attrs' | 'Skus'>): SkuTable {
  const attributes = parseArray<SkuAttribute>(attrs);
  return {
    // Attributes without values are ignored, as the selection could otherwise never be complete.
    attrs: attributes.every(({ values }) => values) ? attributes : [],
    stocked: Skus.filter(({ stock }) => stock > 0).map((sku) => ({ sku, pairs: sku.attrText?.split(',') ?? [] })),
  };
}

function matching({ attrs, stocked }: SkuTable, choice: SkuChoice) {
  const wanted = attrs.flatMap(({ name }, at) => (choice[at] === undefined ? [] : `${name}:${choice[at]}`));
  return stocked.filter(({ pairs }) => wanted.every((pair) => pairs.includes(pair)));
}

const withValue = ({ attrs }: SkuTable, choice: SkuChoice, attrIndex: number, value: string | undefined) =>
  attrs.map((_, at) => (at === attrIndex ? value : choice[at]));

const canChoose = (table: SkuTable, choice: SkuChoice, attrIndex: number, value: string) =>
  matching(table, withValue(table, choice, attrIndex, value)).length > 0;

/** The selection after a tap on a value: a selected value is deselected, and a disabled one changes nothing. */
export function toggleValue(table: SkuTable, choice: SkuChoice, attrIndex: number, value: string): SkuChoice {
  if (choice[attrIndex] === value) return withValue(table, choice, attrIndex, undefined);
  return canChoose(table, choice, attrIndex, value) ? withValue(table, choice, attrIndex, value) : choice;
}

/** The result of a selection: the state of every value, a summary, and the SKU once the selection is complete. */
export function getSkuResult(table: SkuTable, choice: SkuChoice) {
  const rows = table.attrs.map(({ name, values }, at) => ({
    title: replaceSpace(name),
    values: values.map((value): SkuValueState => ({
      value,
      isActive: choice[at] === value,
      notClick: !canChoose(table, choice, at, value),
    })),
  }));
  const missing = rows.filter((_, at) => choice[at] === undefined).map(({ title }) => title);
  const isComplete = rows.length > 0 && missing.length === 0;
  const text = isComplete
    ? `已選:${choice.map((value) => `"${value}"`).join('')}`
    : [choice.length ? '請選擇 ' : '請選擇', ...missing].join(' ');
  // SKUs with additional attributes are excluded, as the buyer could not choose their values.
  const exact = isComplete ? matching(table, choice).filter(({ pairs }) => pairs.length === rows.length) : [];
  return { rows, text, isComplete, sku: exact.at(-1)?.sku };
}
