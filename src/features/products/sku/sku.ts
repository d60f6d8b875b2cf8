import type { SelfProduct, Sku } from '#/net/contract/mall';
import { parseArray } from '#/utils/text/json';

export interface SkuAttribute {
  /** May begin with its place, as in "1_顏色". */
  name: string;
  values: string[];
}

/** What can be chosen of a product. */
export interface SkuTable {
  attrs: SkuAttribute[];
  /** The SKUs in stock, each with its pairs of attribute and value. */
  stocked: { sku: Sku; pairs: string[] }[];
}

/** The chosen value of each attribute, in the order of the attributes. Empty before the first tap. */
export type SkuChoice = readonly (string | undefined)[];

export interface SkuValueState {
  value: string;
  isActive: boolean;
  /** No SKU in stock has it together with what is chosen of the other attributes. */
  notClick: boolean;
}

/** An attribute's name as buyers read it. */
export const replaceSpace = (name: string) => name.replace(/^\d+_/, '');

export function initSku({ attrs, Skus = [] }: Pick<SelfProduct, 'attrs' | 'Skus'>): SkuTable {
  const attributes = parseArray<SkuAttribute>(attrs);
  return {
    // With an attribute that has no values, no choice could be completed.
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

/** The choice after a tap on a value: the chosen one is let go, one that leads to no stock changes nothing. */
export function toggleValue(table: SkuTable, choice: SkuChoice, attrIndex: number, value: string): SkuChoice {
  if (choice[attrIndex] === value) return withValue(table, choice, attrIndex, undefined);
  return canChoose(table, choice, attrIndex, value) ? withValue(table, choice, attrIndex, value) : choice;
}

/** The result of a choice: the state of every value, the summary line, and the SKU once the choice is complete. */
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
  // SKUs with further attributes, which the buyer was not asked about, do not count.
  const exact = isComplete ? matching(table, choice).filter(({ pairs }) => pairs.length === rows.length) : [];
  return { rows, text, isComplete, sku: exact.at(-1)?.sku };
}
