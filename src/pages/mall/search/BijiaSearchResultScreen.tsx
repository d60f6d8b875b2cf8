import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageView, Toast } from '#/components';
import { keyOfProduct, ProductList, ProductListHdk } from '#/features/products';
import { getSearchSelfProduct } from '#/net/endpoints/mall';
import { useInfinityList } from '#/utils/loading/requests';
import { useParams } from '#/utils/navigation';
import { toKeyword } from './keyword';
import { SearchField } from './SearchField';

export default function BijiaSearchResultScreen() {
  const { search } = useParams('bijiaSearchResult');
  const [text, setText] = useState(search);
  const [keyword, setKeyword] = useState(search);
  const hits = useInfinityList(({ query }) => getSearchSelfProduct({ query: { ...query, keyword, type: 1 } }), {
    key: keyword,
    keyOf: keyOfProduct,
  });

  const { bottom } = useSafeAreaInsets();

  const { isLoading } = hits;
  useEffect(() => {
    if (isLoading) return Toast.showLoading('搜索中').destroy;
  }, [isLoading]);

  return (
    <PageView title="搜索結果" style={{ paddingBottom: bottom }}>
      <SearchField value={text} onChangeText={setText} onSearch={() => setKeyword(toKeyword(text) ?? keyword)} />
      <ProductList {...hits.listProps} renderItem={({ item }) => <ProductListHdk item={item} />} />
    </PageView>
  );
}
