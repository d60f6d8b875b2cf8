import { paintNames, paintOf } from '../pictures/product';
import type { ProductStory } from '../pictures/productStory';
import { refuse } from '../service';
import type { World } from '../world';
import { COLOURS, lineOf, wordsOf } from './products';

/** The texts and colours for the pictures on a product's page. */
export function storyOf({ products }: World, wanted: number | undefined): ProductStory {
  const { id, attrs, sendAddress = '' } = products.find((product) => product.id === wanted) ?? refuse(404);
  const { thing, category } = lineOf(id);
  const attributes: { name: string; values: string[] }[] = JSON.parse(attrs ?? '[]');
  const choices = attributes.filter(({ values }) => values.length > 1);
  const colours = choices.find(({ name }) => name === '1_顏色')?.values;
  const { brand, model, merits } = wordsOf(id);
  return {
    id,
    thing,
    brand,
    model,
    merits,
    paints: colours?.map((text) => paintNames.find((paint) => COLOURS[paint] === text)!) ?? [paintOf(id)],
    facts: [
      ['品牌', brand],
      ['類別', category],
      ...choices.map(({ name, values }): [string, string] => [name.replace(/^\d+_/, ''), values.join('　')]),
      ['發貨地', sendAddress],
      ['售後', '收貨七天內可退換'],
    ],
  };
}
