import { useState } from 'react';
import { Text, View } from 'react-native';
import { DotIndicator, PageView } from '#/components';
import { keyOfProduct, ProductList, ProductListHdk } from '#/features/products';
import { useInfinityList } from '#/loading';
import { useParams } from '#/navigation';
import { getSearchSelfProduct } from '#/net/endpoints/mall';
import { scaleStyle } from '#/theme';
import { toKeyword } from './keyword';
import { SearchField } from './SearchField';

export default function BijiaSearchResultScreen() {
  const { search = '' } = useParams('bijiaSearchResult');
  const [text, setText] = useState(search);
  const [keyword, setKeyword] = useState(search);
  const hits = useInfinityList(({ query }) => getSearchSelfProduct({ query: { ...query, keyword, type: 1 } }), {
    key: keyword,
    keyOf: keyOfProduct,
  });
  return (
    <PageView>
      <SearchField value={text} onChangeText={setText} onSearch={() => setKeyword(toKeyword(text) ?? keyword)} />
      <ProductList
        {...hits.listProps}
        // `Searching` takes the place of the list's own spinner.
        isLoading={false}
        ListEmptyComponent={hits.isLoading ? <Searching /> : undefined}
        renderItem={({ item }) => <ProductListHdk item={item} />}
      />
    </PageView>
  );
}

const Searching = () => (
  <View style={styles.searching}>
    <DotIndicator />
    <Text style={styles.text}>搜索中</Text>
  </View>
);

const styles = scaleStyle({
  searching: { alignItems: 'center', gap: 24, paddingTop: 240 },
  text: { fontSize: 26, color: '$BlackL' },
});
