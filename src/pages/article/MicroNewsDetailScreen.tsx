import { StyleSheet, View } from 'react-native';
import { PageView } from '#/components';
import { type RootParams, useParams } from '#/navigation';
import { scalePx, themeMap } from '#/theme';
import { CommentedPage } from './components/CommentedPage';
import { HeadlineAuthor } from './headline/HeadlineAuthor';
import { HeadlineContent } from './headline/HeadlineContent';
import { useItemPage } from './useItemPage';

export default function MicroNewsDetailScreen() {
  const params = useParams('microNewsDetail');
  // The key remounts the page when a link or notification opens another headline in the same screen.
  return <Headline key={params.ID} {...params} />;
}

function Headline({ ID, dataItem }: RootParams['microNewsDetail']) {
  const page = useItemPage({ ID, ItemType: 'microNews' }, dataItem);
  const { record, item, actions, comments } = page;
  const menu = { icon: 'more', accessibilityLabel: '更多', onPress: actions.handleShare } as const;

  function refresh() {
    record.reload();
    comments.list.refresh();
  }

  return (
    <PageView isWhite reachesEdge headerObj={{ rightComponent: item && menu }} statusObj={!item && page.status}>
      {item && (
        <CommentedPage page={page} commentsTitle={`評論 ${comments.list.total ?? 0}`} onRefresh={refresh}>
          <View style={styles.headline}>
            <HeadlineAuthor item={item} />
            <HeadlineContent item={item} />
          </View>
        </CommentedPage>
      )}
    </PageView>
  );
}

const styles = StyleSheet.create({
  headline: {
    gap: scalePx(24),
    padding: scalePx(30),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
});
