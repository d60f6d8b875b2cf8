import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { PageView, statusOf, StatusView } from '#/components';
import { Browsing } from '#/features/behaviour';
import { CommentList, CommentsHeading } from '#/features/comments';
import type { CommentRecord } from '#/net/contract/comments';
import type { ContentItem } from '#/net/contract/items';
import { getItems } from '#/net/endpoints/items';
import { useParams } from '#/utils/navigation';
import { useRequest } from '#/utils/requests';
import { ItemBar } from './components/ItemBar';
import { othersThan } from './components/RelatedItem';
import { ItemPlayer } from './components/video/ItemPlayer';
import { VideoIntro } from './components/video/VideoIntro';
import { type VideoTab, VideoTabs } from './components/video/VideoTabs';
import type { ArticleParams, ItemParams } from './routes';
import { type ItemPage, useItemPage } from './useItemPage';

export default function VideoDetailScreen() {
  const params = useParams('VideoDetail');
  // A link may bring another video into the same screen.
  return <Video key={params.ID} {...params} />;
}

/** A recommended video, with the list that it came from: both stay on show until the service has answered anew. */
interface Choice {
  item: ContentItem;
  among: ContentItem[];
}

function Video({ progress, ...opened }: ArticleParams['VideoDetail']) {
  const [choice, setChoice] = useState<Choice>();
  const [tab, setTab] = useState<VideoTab>('簡介');
  const { ID, CategoryID } = choice?.item ?? opened;
  const page = useItemPage({ ID, ItemType: 'video' }, choice?.item);
  const recommended = useRecommended({ ID, CategoryID }, choice?.among);
  return (
    <PageView isWhite headerHide headerObj={{ barStyle: 'light-content' }}>
      <ItemPlayer ID={ID} item={page.item} progress={choice ? undefined : progress} />
      <VideoTabs chosen={tab} onChoose={setTab} />
      <View style={styles.below}>
        {!page.item ? (
          <StatusView {...statusOf(page.record)} style={styles.status} />
        ) : tab === '簡介' ? (
          <VideoIntro
            page={page}
            item={page.item}
            recommended={recommended}
            onChoose={(item) => setChoice({ item, among: recommended })}
          />
        ) : (
          <VideoComments page={page} />
        )}
      </View>
      {page.item && <Browsing {...page.subject} />}
    </PageView>
  );
}

const MORE_VIDEOS = { SortType: 3, Status: 2, ItemType: 2, CategoryType: 1, CategoryKind: 4 };

function useRecommended({ ID, CategoryID }: ItemParams, before: ContentItem[] = []) {
  const Conditions = { ...MORE_VIDEOS, CategoryID: Number(CategoryID) || undefined };
  const { value } = useRequest(() => getItems({ body: { Offset: 1, Limit: 10, Conditions } }), { key: ID });
  const others = othersThan(ID, value?.List);
  return others.length ? others : othersThan(ID, before);
}

function VideoComments({ page }: { page: ItemPage }) {
  const list = useRef<FlatList<CommentRecord>>(null);
  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0 });
  return (
    <>
      <CommentList
        ref={list}
        comments={page.comments}
        ListHeaderComponent={<CommentsHeading comments={page.comments} />}
      />
      <ItemBar page={page} onComments={scrollToTop} onPublished={scrollToTop} />
    </>
  );
}

const styles = StyleSheet.create({ below: { flex: 1, overflow: 'hidden' }, status: { minHeight: 0 } });
