import { StyleSheet, Text, View } from 'react-native';
import { Image, PressCard, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import {
  ArticleItemFive,
  ArticleItemOne,
  ArticleItemThree,
  ArticleItemTwo,
  isMicroVideo,
  isOwnItem,
  isVideo,
  routeOf,
  VideoItemThree,
} from '#/features/contentCards';
import { onViewMicroVideoPlay } from '#/features/shortVideo';
import { useStackNavigation } from '#/navigation';
import type { ContentItem, CorissaEntry } from '#/net/contract/items';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { moderateScale, themeMap } from '#/theme';
import { NewsADView } from '../adverts/NewsADView';
import { BlockLive } from './blocks/BlockLive';
import { FollowList } from './blocks/FollowList';
import { MicroVideoList } from './blocks/MicroVideoList';
import { Strip } from './blocks/Strip';
import { articleLayout } from './entries';
import type { FeedRow } from './useFeed';

const RING = moderateScale(55);
const PORTRAIT = moderateScale(50);

/** A row of the beauty pageant's contestants. */
function CorissaList({ source }: { source: CorissaEntry[] }) {
  const navigation = useStackNavigation();
  const open = (ID: number) => navigation.push('webviewXM', { source: { uri: `${buildConfig.XM_PREFIX}?id=${ID}` } });
  return (
    <Strip title="Corissa" contentContainerStyle={styles.entries}>
      {source.map(({ ID, Name, AreaPlayerImage, Rule }, index) => (
        <PressView key={ID || `at-${index}`} style={styles.entry} onPress={() => open(ID)}>
          <View style={styles.ring}>
            <Image src={AreaPlayerImage || Rule} style={styles.portrait} />
          </View>
          <Text numberOfLines={1} style={styles.name}>
            {Name}
          </Text>
        </PressView>
      ))}
    </Strip>
  );
}

/** An entry of the feed: an article, a video, an advert or a block. */
export function FeedCard({ row: { key, entry }, index }: { row: FeedRow; index: number }) {
  const isLogin = useIsLogin();
  if ('isAD' in entry) return <NewsADView item={entry} place={key} />;
  if ('isGiftLive' in entry) return <BlockLive source={entry.data} />;
  if ('isCorissa' in entry) return <CorissaList source={entry.data} />;
  if ('isMicroVideo' in entry) return <MicroVideoList source={entry.data} />;
  if ('isFollowTab' in entry) return <FollowList />;
  if (!isVideo(entry)) return <ArticleCard item={entry} index={index} />;

  const play = () => onViewMicroVideoPlay({ item: entry, isRecommend: true });
  return isMicroVideo(entry) ? (
    <ArticleItemFive item={entry} isLogin={isLogin} onPlayMicroVideo={play} />
  ) : (
    <VideoItemThree item={entry} onPlayMicroVideo={play} />
  );
}

function ArticleCard({ item, index }: { item: ContentItem; index: number }) {
  const navigation = useStackNavigation();
  const isMe = isOwnItem(item, useUserInfo().ID);
  const layout = articleLayout(item, index);
  return (
    <PressCard onPress={() => navigation.push(...routeOf(item))}>
      {layout === 'row' && <ArticleItemOne item={item} isMe={isMe} />}
      {layout === 'side' && <ArticleItemTwo item={item} isMe={isMe} showBorderBottom />}
      {layout === 'large' && <ArticleItemThree item={item} isMe={isMe} />}
    </PressCard>
  );
}

const styles = StyleSheet.create({
  entries: { paddingHorizontal: 2 },
  entry: { width: moderateScale(80), alignItems: 'center', gap: 5 },
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: themeMap.$Primary,
    borderRadius: RING / 2,
  },
  portrait: { width: PORTRAIT, height: PORTRAIT, borderRadius: PORTRAIT / 2 },
  name: { fontSize: moderateScale(12), color: '#222222' },
});
