import { Text, View } from 'react-native';
import { DotIndicator, Icon, PressCard, PressView } from '#/components';
import {
  ArticleItemFive,
  ArticleItemOne,
  ArticleItemThree,
  ArticleItemTwo,
  isMicroVideo,
  isVideo,
  openItem,
  VideoItemTwo,
} from '#/features/contentCards';
import { onViewMicroVideoPlay } from '#/features/shortVideo';
import { useInfinityList } from '#/loading';
import type { ContentItem } from '#/net/contract/items';
import { getItems } from '#/net/endpoints/items';
import { useIsLogin } from '#/store/logins';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { rowsWith } from '#/utils/lists';
import { sentLength } from '#/utils/text/sentLength';
import { Section } from '../Section';

const LAST_PAGE = 3;
const LARGE_CARD_EVERY = 5;

/** Other items with the same keywords. */
export function RelatedContent({ item: { ID, Keywrods } }: { item: ContentItem }) {
  const { rows, isEnd, isLoadingMore, loadMore } = useInfinityList(
    async ({ query: { pageNo, pageSize } }) => {
      const Conditions = { SortType: 1, Status: 2, CategoryType: 1, Keywrods, NotIDs: [ID] };
      const { List = [] } = await getItems({ body: { Offset: pageNo, Limit: pageSize, Conditions } });
      return { rows: rowsWith(List, 'ID'), isEnd: pageNo >= LAST_PAGE || !sentLength(List) };
    },
    { key: ID, keyOf: (item) => item.ID },
  );
  if (!rows.length) return null;
  return (
    <View style={styles.section}>
      <Section title="相關內容">
        {rows.map((item, index) => (
          <Card key={item.ID} item={item} isLarge={index % LARGE_CARD_EVERY === 0} />
        ))}
        {!isEnd && (
          <PressView bounce={false} style={styles.more} onPress={loadMore}>
            {isLoadingMore ? (
              <DotIndicator />
            ) : (
              <>
                <Text style={styles.moreText}>展開更多</Text>
                <Icon name="down" size={scalePx(30)} color={themeMap.$BlackM} />
              </>
            )}
          </PressView>
        )}
      </Section>
    </View>
  );
}

function Card({ item, isLarge }: { item: ContentItem; isLarge: boolean }) {
  const isLogin = useIsLogin();
  if (isMicroVideo(item)) {
    return <ArticleItemFive item={item} isLogin={isLogin} onPlayMicroVideo={() => onViewMicroVideoPlay({ item })} />;
  }
  if (isVideo(item)) return <VideoItemTwo showBorderBottom item={item} goToVideoDetail={openItem} />;
  return (
    <PressCard onPress={() => openItem(item)}>
      <ArticleCard item={item} isLarge={isLarge} />
    </PressCard>
  );
}

function ArticleCard({ item, isLarge }: { item: ContentItem; isLarge: boolean }) {
  const pictures = item.Resources?.length ?? 0;
  if (pictures > 2) return <ArticleItemOne item={item} />;
  if (pictures > 0 && !isLarge) return <ArticleItemTwo showBorderBottom item={item} />;
  return <ArticleItemThree item={item} />;
}

const styles = scaleStyle({
  section: { marginBottom: 20, borderBottomWidth: 20, borderBottomColor: '$PageBg' },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, height: 90 },
  moreText: { fontSize: 26, color: '$BlackM' },
});
