import { StyleSheet, View } from 'react-native';
import { PressCard } from '#/components';
import {
  ArticleItemOne,
  ArticleItemThree,
  ArticleItemTwo,
  CardMicroNews,
  CardMicroVideo,
  isOwnItem,
  routeOf,
  showOwnItemMenu,
  videoCover,
} from '#/features/contentCards';
import { useStackNavigation } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { useUserInfo } from '#/store/selectors';
import { toArraySection } from '#/utils/lists';
import type { CreatorTab } from './tabs';
import type { Works } from './useWorks';

/** A row holds one article or headline, or several videos. */
type Row = ContentItem | ContentItem[];

const COLUMNS = 3;
const LARGE_EVERY = 5;

export function rowsOf(works: readonly ContentItem[], { shows }: CreatorTab): readonly Row[] {
  return shows === 'videos' ? toArraySection(works, COLUMNS) : works;
}

export const keyOfRow = (row: Row, index: number) =>
  (Array.isArray(row) ? row : [row]).map(({ ID }) => ID ?? `row ${index}`).join();

interface WorkRowProps {
  row: Row;
  index: number;
  tab: CreatorTab;
  request: Works['request'];
  onDeleted: (ID: number) => void;
}

export function WorkRow({ row, index, tab, request, onDeleted }: WorkRowProps) {
  const myID = useUserInfo().ID;

  if (Array.isArray(row)) return <VideoRow videos={row} index={index} request={request} onDeleted={onDeleted} />;
  const own = { isMe: isOwnItem(row, myID), onDeleted: () => onDeleted(row.ID) };
  if (tab.shows === 'articles') return <Article item={row} index={index} {...own} />;
  return <CardMicroNews dataItem={row} isShowCreateNFT showHeaderMenu={false} {...own} />;
}

interface VideoRowProps extends Pick<WorkRowProps, 'index' | 'request' | 'onDeleted'> {
  videos: ContentItem[];
}

function VideoRow({ videos, index, request, onDeleted }: VideoRowProps) {
  const navigation = useStackNavigation();
  const myID = useUserInfo().ID;
  return (
    <View style={styles.videos}>
      {videos.map((video, column) => (
        <CardMicroVideo
          key={video.ID}
          dataItem={video}
          index={index * COLUMNS + column}
          isMe={isOwnItem(video, myID)}
          isShowCreateNFT
          onDeleted={() => onDeleted(video.ID)}
          onClickCallback={(position) =>
            navigation.push('MicroVideoPlayPro', {
              index: position,
              itemId: video.ID,
              body: request,
              userId: video.UserID,
              isRecommend: false,
              poster: videoCover(video),
            })
          }
        />
      ))}
    </View>
  );
}

interface ArticleProps {
  item: ContentItem;
  index: number;
  isMe: boolean;
  onDeleted: () => void;
}

function Article({ item, index, isMe, onDeleted }: ArticleProps) {
  const navigation = useStackNavigation();
  const { ID, Resources } = item;
  const card = { item, isMe, isShowCreateNFT: true, handleClick: () => showOwnItemMenu(ID, onDeleted) };

  return (
    <PressCard onPress={() => navigation.push(...routeOf(item))}>
      {Resources && Resources.length > 2 ? (
        <ArticleItemOne {...card} />
      ) : !Resources || index % LARGE_EVERY === 0 ? (
        <ArticleItemThree {...card} />
      ) : (
        <ArticleItemTwo {...card} showBorderBottom />
      )}
    </PressCard>
  );
}

const styles = StyleSheet.create({ videos: { flexDirection: 'row' } });
