import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Image, MayLoadPictures, PressView, Toast } from '#/components';
import { PERMISSION } from '#/features/episodes';
import { CornerBadge, LoadingVeil, TurnButton, wideCoverOf } from '#/features/hall';
import { useStackNavigation } from '#/navigation';
import type { Resource } from '#/net/contract/hall';
import { cellWidth, moderateScale, themeMap } from '#/theme';
import { episodeCount } from './detailRules';
import { SectionTitle } from './headings';
import { onLoginAlert } from './prompts';
import { reportBehaviour } from './reportBehaviour';
import type { Recommendations } from './useRecommendations';

/** Recommended programmes. Pressing one opens it on the current screen. */
export function Recommend({ currentID, recommendations }: { currentID: number; recommendations: Recommendations }) {
  const navigation = useStackNavigation();
  const { bottom } = useSafeAreaInsets();
  const { rows, mayLoadPictures, isLoading, turn } = recommendations;
  const isEmpty = !rows.length && !isLoading && !turn;

  function choose(programme: Resource) {
    const { ID, Permission } = programme;
    function show() {
      navigation.setParams({ CurrentID: ID, poster: wideCoverOf(programme) });
      reportBehaviour(ID, 'click');
    }
    if (ID === currentID) Toast.showWarn('正在播放當前視頻');
    else if (Permission === PERMISSION.vip) onLoginAlert('登錄後觀看更多精彩內容哦', show);
    else show();
  }

  return (
    <View style={{ paddingBottom: bottom + moderateScale(20) }}>
      {!isEmpty && (
        <View style={styles.head}>
          <SectionTitle>為妳推薦</SectionTitle>
        </View>
      )}
      <MayLoadPictures value={mayLoadPictures}>
        <View style={styles.grid}>
          {rows.map((item) => (
            <Cell key={item.ID} item={item} onPress={() => choose(item)} />
          ))}
        </View>
      </MayLoadPictures>
      {turn && <TurnButton onPress={turn} />}
      {isLoading && <LoadingVeil />}
    </View>
  );
}

/** Whether a programme has several episodes, even if only one has been released. */
const isSeries = (item: Resource) => (item.TotalNum || episodeCount(item)) > 1;

const Cell = ({ item, onPress }: { item: Resource; onPress: () => void }) => (
  <PressView style={styles.cell} onPress={onPress}>
    <View>
      <Image src={item.Preview} style={styles.cover} />
      {isSeries(item) && episodeCount(item) > 0 && <Text style={styles.tag}>更新至{episodeCount(item)}集</Text>}
      {item.Permission === PERMISSION.vip && <CornerBadge text="VIP" />}
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {item.Name || '暫無標題'}
    </Text>
    <Text numberOfLines={1} style={styles.description}>
      {item.Describe || item.Name}
    </Text>
  </PressView>
);

const styles = StyleSheet.create({
  head: { padding: moderateScale(10) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: moderateScale(5) },
  cell: { width: `${cellWidth(2, 100)}%`, paddingHorizontal: moderateScale(5), paddingBottom: moderateScale(14) },
  cover: { aspectRatio: 16 / 9, borderRadius: moderateScale(6) },
  tag: {
    position: 'absolute',
    right: moderateScale(5),
    bottom: moderateScale(5),
    overflow: 'hidden',
    paddingHorizontal: moderateScale(5),
    paddingVertical: 1,
    borderRadius: moderateScale(4),
    fontSize: moderateScale(10),
    color: '#fff',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  name: { marginTop: moderateScale(5), fontSize: moderateScale(14), color: themeMap.$BlackS },
  description: { marginTop: moderateScale(2), fontSize: moderateScale(12), color: themeMap.$BlackL },
});
