import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { watchedText } from '#/features/hall';
import type { VideoHistoryEntry } from '#/net/contract/hall';
import { getResizeImgURL } from '#/utils/files/resizedImages';
import { useStackNavigation } from '#/navigation';
import { moderateScale, scalePx, themeMap } from '#/theme';
import { handleDetail } from '../handleDetail';

const coverOf = ({ Resource: { Preview } }: VideoHistoryEntry) => Preview && getResizeImgURL(Preview, 234, 90);

/** A row of recently watched programmes; pressing one resumes it. */
export function VideoHistory({ list }: { list: readonly VideoHistoryEntry[] }) {
  const navigation = useStackNavigation();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {list.map((record) => (
        <PressView key={record.ID} style={styles.tile} onPress={() => handleDetail(navigation, record)}>
          <View>
            <Image src={coverOf(record)} backgroundColor="#000" style={styles.cover} />
            <Text style={styles.progress}>{watchedText(record)}</Text>
          </View>
          <Text numberOfLines={1} style={styles.title}>
            {record.Resource.Name} 第{record.Video.SerialNO}集
          </Text>
        </PressView>
      ))}
    </ScrollView>
  );
}

const coverWidth = moderateScale(117);

const styles = StyleSheet.create({
  strip: { gap: moderateScale(4), paddingLeft: scalePx(28), paddingRight: moderateScale(5) },
  tile: { width: moderateScale(120), height: moderateScale(84) },
  cover: { width: coverWidth, height: (coverWidth * 9) / 16, borderRadius: scalePx(10), backgroundColor: '#000' },
  progress: {
    position: 'absolute',
    left: scalePx(10),
    bottom: scalePx(8),
    fontSize: moderateScale(9),
    color: themeMap.$White,
    textShadowColor: 'rgba(0, 0, 0, 0.8)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  title: { width: coverWidth, marginTop: scalePx(8), fontSize: moderateScale(10), color: themeMap.$BlackM },
});
