import { useState } from 'react';
import { Content, FlatList } from '#/components';
import { FansItem } from './FansItem';
import { SearchBar } from './SearchBar';
import { useNotices } from './useNotices';

/** Who has begun to follow the user. */
export default function FansScreen() {
  const [FansName, setFansName] = useState('');
  const fans = useNotices('fans', { pageSize: 20, FansName });
  const search = (name: string) => (name === FansName ? fans.refresh() : setFansName(name));
  // Pulled down, the list of a search gives way to that of all fans.
  const onRefresh = () => (FansName ? setFansName('') : fans.refresh());

  return (
    <Content>
      <SearchBar onSearch={search} />
      <FlatList {...fans.listProps} onRefresh={onRefresh} renderItem={({ item }) => <FansItem notice={item} />} />
    </Content>
  );
}
