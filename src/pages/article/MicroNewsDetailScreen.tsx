import { StyleSheet, Text, View } from 'react-native';
import { Button, ImageGroup, PageView, PressView, Toast } from '#/components';
import { useAuthRouter } from '#/features/account';
import {
  isSelfMedia,
  isUnderReview,
  isVideo,
  PostHeader,
  selfMediaBlocks,
  SelfMediaContent,
  VideoPoster,
} from '#/features/contentCards';
import { useFollow } from '#/features/marks';
import { useTrans } from '#/features/sysConfig';
import { pushOrReturn, type RootParams, toPush, useParams } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { useIsLogin } from '#/store/logins';
import { scaleStyle } from '#/theme';
import { textOf } from '#/utils/text/json';
import { CommentedPage } from './components/CommentedPage';
import { useItemPage } from './useItemPage';

const MOST_PICTURES = 21;

function HeadlineContent({ item }: { item: ContentItem }) {
  if (isVideo(item)) return <HeadlineVideo item={item} />;
  // Blocks that cannot be parsed are shown as the text that was sent.
  const contentList = isSelfMedia(item.Content) && selfMediaBlocks(item.Content);
  if (contentList) return <SelfMediaContent isShowTitle mediaInfo={{ mediaTitle: item.Title, contentList }} />;
  return (
    <View style={styles.post}>
      <Words text={textOf(item.Content) || item.Title} />
      <ImageGroup isDetailImg images={item.Resources} maxCount={MOST_PICTURES} />
    </View>
  );
}

const Words = ({ text }: { text: string }) => <Text style={styles.text}>{useTrans(text)}</Text>;

function HeadlineVideo({ item: { Title, CoverURL, Content = '' } }: { item: ContentItem }) {
  const open = useAuthRouter();
  const play = () => open('ShortVideoPreview', { videoUrl: Content });
  return (
    <View style={styles.post}>
      <Words text={Title} />
      <PressView accessibilityLabel="播放視頻" style={styles.video} onPress={play}>
        <VideoPoster picture={CoverURL} style={styles.cover} />
      </PressView>
    </View>
  );
}

function HeadlineAuthor({ item }: { item: ContentItem }) {
  const isLogin = useIsLogin();
  // Guests have to sign in here, although the author's page is public.
  const openAuthor = () => (isLogin ? pushOrReturn('SelfMedia', { ID: item.UserID }, 'ID') : toPush('Login'));
  const { isFollowed, mayFollow, toggleFollow } = useFollow(item.UserID, {
    attentionStatus: item.AttentionStatus,
    onDone: (follow) => follow && Toast.showInfo('關註成功'),
  });

  return (
    <PostHeader
      item={item}
      facts={`${item.Fanscount ?? 0}粉絲`}
      isUnderReview={isUnderReview(item)}
      onPortraitPress={item.UserID ? openAuthor : undefined}
    >
      {mayFollow && (
        <Button
          title={isFollowed ? '已關註' : '關註'}
          hitSlop={8}
          style={[styles.follow, isFollowed && styles.followed]}
          textStyle={[styles.label, isFollowed && styles.followedLabel]}
          onPress={toggleFollow}
        />
      )}
    </PostHeader>
  );
}

export default function MicroNewsDetailScreen() {
  const params = useParams('microNewsDetail');
  // The key remounts the page when a link or notification opens another headline in the same screen.
  return <Headline key={params.ID} {...params} />;
}

function Headline({ ID, dataItem }: RootParams['microNewsDetail']) {
  const page = useItemPage({ ID, ItemType: 'microNews' }, { initData: dataItem });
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

const styles = scaleStyle({
  headline: { gap: 24, padding: 30, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$Divider' },
  follow: { width: 128, height: 56, paddingHorizontal: 0 },
  followed: { backgroundColor: '$BlackXL' },
  label: { fontSize: 26 },
  // White text would be hard to read on the light grey button.
  followedLabel: { color: '$BlackM' },
  post: { gap: 10 },
  text: { fontSize: 32, lineHeight: 52, color: '$BlackS' },
  video: { alignSelf: 'flex-start' },
  cover: { width: 460, height: 690 },
});
