import { StyleSheet, Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { PERMISSION } from '#/features/episodes';
import type { Resource } from '#/net/contract/hall';
import { cellWidth, moderateScale, themeMap, windowWidth } from '#/theme';
import { CornerBadge } from '../CornerBadge';
import { episodesText, qualityText, wideCoverOf } from '../programmeRules';

const GAP = moderateScale(5);

export const cardRow = { paddingHorizontal: GAP / 2 };

export const textOnPicture = {
  color: '#fff',
  textShadowColor: 'rgba(0, 0, 0, 0.8)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

export function HallItem({ item, onPress }: { item: Resource; onPress: (item: Resource) => void }) {
  const quality = qualityText(item);
  const episodes = episodesText(item);
  return (
    <PressView style={styles.card} onPress={() => onPress(item)}>
      <View>
        <Image src={wideCoverOf(item)} style={styles.cover} />
        {item.Permission === PERMISSION.vip && <CornerBadge text="VIP" />}
        {quality && <CornerBadge isDark text={quality} />}
        {episodes && <Text style={styles.episodes}>{episodes}</Text>}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {item.Name}
      </Text>
    </PressView>
  );
}

const styles = StyleSheet.create({
  card: { width: cellWidth(2, windowWidth - GAP), paddingHorizontal: GAP / 2, paddingBottom: moderateScale(12) },
  cover: { aspectRatio: 16 / 9, borderRadius: moderateScale(6) },
  episodes: {
    ...textOnPicture,
    position: 'absolute',
    left: moderateScale(8),
    bottom: moderateScale(5),
    fontSize: moderateScale(11),
  },
  name: { marginTop: moderateScale(5), marginHorizontal: 1, fontSize: moderateScale(14), color: themeMap.$BlackS },
});
