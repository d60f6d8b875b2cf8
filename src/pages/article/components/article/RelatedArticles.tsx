import { getRecommendItems } from '#/net/endpoints/items';
import { useStackNavigation } from '#/navigation';
import type { ItemID } from '#/net/contract/items';
import { useRequest } from '#/loading';
import { routeOf } from '../../openItem';
import { othersThan, RelatedArticleItem } from '../RelatedArticleItem';
import { Section } from '../Section';

const RELATED_NEWS = { Offset: 1, Limit: 10, RecommendKind: 1, RecommendType: 3, CategoryKind: 5 };

/** Recommended articles. Opening one replaces the current screen, so that "back" leaves the articles in one step. */
export function RelatedArticles({ ID }: { ID: ItemID }) {
  const navigation = useStackNavigation();
  const { value } = useRequest(() => getRecommendItems({ body: { ...RELATED_NEWS, ItemID: ID } }), { key: ID });
  const related = othersThan(ID, value?.List);
  if (!related.length) return null;
  return (
    <Section title="相關推薦">
      {related.map((item) => (
        <RelatedArticleItem key={item.ID} item={item} onPress={() => navigation.replace(...routeOf(item))} />
      ))}
    </Section>
  );
}
