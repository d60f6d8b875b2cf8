import { StyleSheet, View } from 'react-native';
import { PressCard } from '#/components';
import { ArticleItemTwo, isVideo, VideoItemTwo } from '#/features/contentCards';
import type { PageRequest } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { getCollectItems } from '#/net/endpoints/items';
import { scalePx, themeMap } from '#/theme';
import { FavoriteTabList } from './FavoriteTabList';

const fetchPage = async ({ query: { pageNo, pageSize } }: PageRequest) =>
  (await getCollectItems({ body: { Offset: pageNo, Limit: pageSize } })).List;

export function NewsFavorites() {
  const navigation = useStackNavigation();
  const goToArticleDetail = ({ ID }: ContentItem) => navigation.push('ArticleDetail', { ID });
  const goToVideoDetail = ({ ID }: ContentItem) => navigation.navigate('VideoDetail', { ID });
  return (
    <FavoriteTabList
      fetchPage={fetchPage}
      ItemSeparatorComponent={Line}
      renderItem={({ item }) =>
        isVideo(item) ? (
          <VideoItemTwo item={item} goToVideoDetail={goToVideoDetail} />
        ) : (
          <PressCard onPress={() => goToArticleDetail(item)}>
            <ArticleItemTwo item={item} />
          </PressCard>
        )
      }
    />
  );
}

const Line = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: scalePx(30), backgroundColor: themeMap.$Divider },
});
