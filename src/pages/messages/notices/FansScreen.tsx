import { useState } from 'react';
import { Content, FlatList } from '#/components';
import { FansItem } from './FansItem';
import { SearchBar } from './SearchBar';
import { useNotices } from './useNotices';

/** The notices about new fans. */
export default function FansScreen() {
  const [FansName, setFansName] = useState('');
  const fans = useNotices('fans', { pageSize: 20, FansName });
  const handleSearch = (name: string) => (name === FansName ? fans.refresh() : setFansName(name));
  // Pull-to-refresh during a search clears the search and shows all fans.
  const onRefresh = () => (FansName ? setFansName('') : fans.refresh());

  return (
    <Content>
      <SearchBar onSearch={handleSearch} />
      <FlatList
        {...fans.listProps}
        endsWhenEmpty
        onRefresh={onRefresh}
        renderItem={({ item }) => <FansItem notice={item} />}
      />
    </Content>
  );
}
