import type { Ref } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadMoreView, RefreshControl } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';
import type { ItemPage } from '../../useItemPage';
import { ActionRow } from '../ActionRow';
import { AuthorRow } from '../AuthorRow';
import { RelatedArticleItem } from '../RelatedArticleItem';
import { Section } from '../Section';

/** The value of `Originality` for a video that is not the author's own work. */
const NOT_OWN_WORK = 2;

interface VideoIntroProps {
  page: ItemPage;
  item: ContentItem;
  titleRef: Ref<Text>;
  recommended: ContentItem[];
  onChoose: (item: ContentItem) => void;
}

export function VideoIntro({ page, item, titleRef, recommended, onChoose }: VideoIntroProps) {
  const { bottom } = useSafeAreaInsets();
  // A pull reloads the comments, as on the other items' pages, although they are on the other tab.
  const { refreshing, refresh } = page.comments.list;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: bottom }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      <View style={styles.head}>
        {/* New keys make new buttons for another author or video, which ignore the second tap of a double tap. */}
        <AuthorRow key={item.UserID} item={item}>
          {item.Fanscount ?? 0}
          {i18n('fans')}
        </AuthorRow>
        <Text ref={titleRef} accessibilityRole="header" style={styles.title}>
          {item.Title}
        </Text>
        <Text style={styles.plays}>
          {item.Originality !== NOT_OWN_WORK && i18n('original')}
          {item.ReadCount ?? 0}次播放
        </Text>
      </View>
      <ActionRow key={item.ID} page={page} />
      {recommended.length > 0 && (
        <Section title="更多推薦">
          {recommended.map((video) => (
            <RelatedArticleItem key={video.ID} isPictureFirst item={video} onPress={() => onChoose(video)} />
          ))}
          <LoadMoreView isNotMore style={styles.end} />
        </Section>
      )}
    </ScrollView>
  );
}

const styles = scaleStyle({
  head: { paddingTop: 30, paddingHorizontal: 30 },
  title: { marginTop: 24, fontSize: 36, lineHeight: 52, fontWeight: '$Medium', color: '$BlackS' },
  plays: { marginTop: 10, fontSize: 22, color: '$BlackL' },
  end: { marginTop: 20 },
});
