import { useEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Header, PageView, PressView, StateError, StateLoad, StatusView } from '#/components';
import { isSelfMedia, routeOf, selfMediaBlocks, SelfMediaContent } from '#/features/contentCards';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { getRecommendItems } from '#/net/endpoints/items';
import { openAddress } from '#/platform/connections/links';
import { reportError } from '#/platform/reportError';
import { dialogColors, scaleStyle } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { i18n } from '#/utils/i18n';
import { formatHtml } from '#/utils/text/formatHtml';
import { textOf } from '#/utils/text/json';
import { dealTime } from '#/utils/time/time';
import { ActionRow } from './components/ActionRow';
import { ArticleBody } from './components/article/ArticleBody';
import { AuthorRow } from './components/AuthorRow';
import { CommentedPage } from './components/CommentedPage';
import { othersThan, RelatedArticleItem } from './components/RelatedArticleItem';
import { Section } from './components/Section';
import { useItemPage } from './useItemPage';

const RELATED_NEWS = { Offset: 1, Limit: 10, RecommendKind: 1, RecommendType: 3, CategoryKind: 5 };

/** Recommended articles. Opening one replaces the current screen, so that "back" leaves the articles in one step. */
function RelatedArticles({ ID }: { ID: ItemID }) {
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

function ArticleSource({ item: { Source, SourceURL = '' } }: { item: ContentItem }) {
  if (!Source && !SourceURL) return null;
  return (
    <View style={styles.sourceLines}>
      <Text style={styles.source}>来源: {Source || SourceURL}</Text>
      {/^https?:\/\//i.test(SourceURL) && (
        <PressView accessibilityRole="link" hitSlop={8} onPress={() => openAddress(SourceURL).catch(reportError)}>
          <Text style={styles.link}>{'>>查看原文'}</Text>
        </PressView>
      )}
    </View>
  );
}

/** The title bar with the app's name, or with the author of the given item. */
const ArticleTitleBar = ({ authorOf }: { authorOf?: ContentItem }) => (
  <Header
    isBack
    headerObj={
      authorOf
        ? { centerComponent: <AuthorRow isInBar item={authorOf} />, centerContainerStyle: styles.barAuthor }
        : { centerComponent: { text: 'Kestrovia' } }
    }
  />
);

export default function ArticleDetailScreen() {
  const { ID } = useParams('ArticleDetail');
  // The key remounts the page when a link or notification opens another article in the same screen.
  return <Article key={ID} ID={ID} />;
}

const isArticle = (item: ContentItem) => routeOf(item)[0] === 'ArticleDetail';

function Article({ ID }: { ID: ItemID }) {
  const navigation = useStackNavigation();
  const page = useItemPage({ ID, ItemType: 'news' }, { isShown: isArticle });
  const { item } = page;
  // Notifications open this page for every kind of item, but videos and headlines have pages of their own.
  const hasOtherPage = !!item && !isArticle(item);
  useEffect(() => {
    if (hasOtherPage) navigation.replace(...routeOf(item));
  }, [hasOtherPage, item, navigation]);
  const headHeight = useRef(Infinity);
  const [isPastAuthor, setIsPastAuthor] = useState(false);
  return (
    <PageView isWhite headerHide>
      <ArticleTitleBar authorOf={isPastAuthor ? item : undefined} />
      {item && !hasOtherPage ? (
        <CommentedPage page={page} onScroll={(offset) => setIsPastAuthor(offset >= headHeight.current)}>
          <View style={styles.head} onLayout={({ nativeEvent }) => (headHeight.current = nativeEvent.layout.height)}>
            <Text accessibilityRole="header" style={styles.title}>
              {item.Title}
            </Text>
            <AuthorRow item={item}>
              <Facts item={item} />
            </AuthorRow>
          </View>
          <View role="article" style={styles.body}>
            <Body content={item.Content} />
            <ArticleSource item={item} />
          </View>
          <ActionRow page={page} />
          <RelatedArticles ID={ID} />
        </CommentedPage>
      ) : (
        // `page.status` is false while another page takes over.
        <StatusView status={StateLoad} {...page.status} />
      )}
    </PageView>
  );
}

const factsOf = ({ isOriginal, PublishTime }: ContentItem) =>
  [isOriginal === 1 && i18n('original'), PublishTime && dealTime(PublishTime)].filter(Boolean).join(' · ');

const Facts = ({ item }: { item: ContentItem }) => useClockText(factsOf, item);

function Body({ content }: { content?: string }) {
  if (!isSelfMedia(content)) return <ArticleBody content={formatHtml(textOf(content))} />;
  const contentList = selfMediaBlocks(content);
  if (!contentList) return <StatusView status={StateError} tips="內容無法顯示" style={styles.unreadable} />;
  return <SelfMediaContent mediaInfo={{ contentList }} />;
}

const styles = scaleStyle({
  head: { gap: 20, paddingTop: 20, paddingHorizontal: 20 },
  title: { fontSize: 36, lineHeight: 52, fontWeight: '600', color: '$BlackS' },
  body: { paddingTop: 20, paddingHorizontal: 20 },
  unreadable: { minHeight: 500 },
  barAuthor: { flex: 0, flexBasis: 'auto', width: 570, marginLeft: 30, alignItems: 'stretch' },
  sourceLines: { alignItems: 'flex-start', gap: 16, marginTop: 20 },
  source: { maxWidth: '100%', fontSize: 26, color: '$BlackL' },
  link: { fontSize: 26, color: dialogColors.themeBlueColor },
});
