import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { LinearGradient, type ListHandle, PageView, PressView, StatusView } from '#/components';
import { Browsing } from '#/features/behaviour';
import { CommentList, CommentsHeading } from '#/features/comments';
import { useFullScreen } from '#/features/player';
import { useRequest } from '#/loading';
import { type RootParams, useParams } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { getItems } from '#/net/endpoints/items';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scaleStyle } from '#/theme';
import { ItemBar } from './components/ItemBar';
import { othersThan } from './components/RelatedArticleItem';
import { ItemPlayer } from './components/video/ItemPlayer';
import { VideoIntro } from './components/video/VideoIntro';
import type { ItemParams } from './routes';
import { useItemPage } from './useItemPage';

const TABS = ['簡介', '評論'] as const;

type VideoTab = (typeof TABS)[number];

const VideoTabs = ({ chosen, onChoose }: { chosen: VideoTab; onChoose: (tab: VideoTab) => void }) => (
  <View role="tablist" style={styles.row}>
    {TABS.map((tab) => (
      <PressView
        key={tab}
        accessibilityRole="tab"
        aria-selected={tab === chosen}
        bounce={false}
        debounceTime={0}
        style={styles.tab}
        onPress={() => onChoose(tab)}
      >
        <View style={[styles.label, tab === chosen && styles.underlined]}>
          <Text style={[styles.text, tab === chosen && styles.chosen]}>{tab}</Text>
        </View>
      </PressView>
    ))}
    <LinearGradient
      pointerEvents="none"
      colors={['rgba(0, 0, 0, 0.05)', 'rgba(0, 0, 0, 0)']}
      end={{ x: 0, y: 1 }}
      style={styles.shadow}
    />
  </View>
);

export default function VideoDetailScreen() {
  const params = useParams('VideoDetail');
  // The key remounts the page when a link opens another video in the same screen.
  return <Video key={params.ID} {...params} />;
}

function Video(params: RootParams['VideoDetail']) {
  /** The recommended video that the user opened, and its list; both stay visible until the new ones have loaded. */
  const [choice, setChoice] = useState<{ item: ContentItem; recommended: ContentItem[] }>();
  const [tab, setTab] = useState<VideoTab>('簡介');
  const commentList = useRef<ListHandle>(null);
  const scrollToTop = () => commentList.current?.scrollToOffset({ offset: 0 });
  const { ID, CategoryID } = choice?.item ?? params;
  const isFull = useFullScreen();
  const page = useItemPage({ ID, ItemType: 'video' }, { initData: choice?.item });
  const recommended = useRecommended({ ID, CategoryID }, choice?.recommended);
  const showsComments = !!page.item && tab === '評論';
  // Not in `VideoIntro`, where each return to its tab would move the screen reader to the title again.
  const titleRef = useTitleFocus(!page.item);
  return (
    <PageView isWhite headerHide headerObj={{ barStyle: 'light-content' }}>
      <ItemPlayer ID={ID} item={page.item} isFull={isFull} progress={choice ? undefined : params.progress} />
      <View aria-hidden={isFull} style={styles.rest}>
        <VideoTabs chosen={tab} onChoose={setTab} />
        <View style={styles.below}>
          {showsComments ? (
            <CommentList
              ref={commentList}
              comments={page.comments}
              ListHeaderComponent={<CommentsHeading comments={page.comments} />}
            />
          ) : page.item ? (
            <VideoIntro
              page={page}
              item={page.item}
              titleRef={titleRef}
              recommended={recommended}
              onChoose={(item) => setChoice({ item, recommended })}
            />
          ) : (
            <StatusView {...page.status} style={styles.status} />
          )}
          {/* The comment bar is hidden, not unmounted, on the other tab, so that an unfinished comment is kept. */}
          <View style={!showsComments && styles.hidden}>
            <ItemBar key={ID} page={page} onComments={scrollToTop} onPublished={scrollToTop} />
          </View>
        </View>
      </View>
      {page.item && <Browsing {...page.subject} />}
    </PageView>
  );
}

const MORE_VIDEOS = { SortType: 3, Status: 2, ItemType: 2, CategoryType: 1, CategoryKind: 4 };

function useRecommended({ ID, CategoryID }: ItemParams, earlier: ContentItem[] = []) {
  const Conditions = { ...MORE_VIDEOS, CategoryID: Number(CategoryID) || undefined };
  const { value } = useRequest(() => getItems({ body: { Offset: 1, Limit: 10, Conditions } }), { key: ID });
  const others = othersThan(ID, value?.List);
  return others.length ? others : othersThan(ID, earlier);
}

const styles = scaleStyle({
  rest: { flex: 1 },
  below: { flex: 1, overflow: 'hidden' },
  status: { minHeight: 0 },
  hidden: { display: 'none' },
  row: { flexDirection: 'row', zIndex: 1 },
  tab: { paddingHorizontal: 30 },
  label: { justifyContent: 'center', height: 80, borderBottomWidth: 4, borderBottomColor: '$White' },
  underlined: { borderBottomColor: '$Primary' },
  text: { fontSize: 28, color: '$BlackL' },
  chosen: { fontWeight: '$Medium', color: '$Primary' },
  shadow: { position: 'absolute', top: '100%', left: 0, right: 0, height: 32 },
});
