import { paintNames, paintOf } from '../pictures/product';
import type { ProductStory } from '../pictures/productStory';
import { refuse } from '../service';
import type { World } from '../world';
import { COLOUR_ATTRIBUTE, COLOURS, lineOf, wordsOf } from './products';
import { plainAttributes } from './stock';

/** The texts and colours for the pictures on a product's page. */
export function storyOf({ products }: World, productId: number): ProductStory {
  const { id, attrs, sendAddress = '' } = products.find((product) => product.id === productId) ?? refuse(404);
  const { thing, category } = lineOf(id);
  const attributes: { name: string; values: string[] }[] = JSON.parse(attrs ?? '[]');
  const choices = attributes.filter(({ values }) => values.length > 1);
  const colours = choices.find(({ name }) => name === COLOUR_ATTRIBUTE)?.values;
  const words = wordsOf(id);
  return {
    id,
    thing,
    ...words,
    paints: colours?.map((text) => paintNames.find((paint) => COLOURS[paint] === text)!) ?? [paintOf(id)],
    facts: [
      ['品牌', words.brand],
      ['類別', category],
      ...choices.map(({ name, values }): [string, string] => [plainAttributes(name), values.join('　')]),
      ['發貨地', sendAddress],
      ['售後', '收貨七天內可退換'],
    ],
  };
}
