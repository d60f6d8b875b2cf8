import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import type { Resource } from '#/net/contract/hall';
import { moderateScale, themeMap } from '#/theme';
import { descriptionLine, episodeCount } from './detailRules';

interface HeadingProps {
  resource: Resource;
  onPress: () => void;
}

export const SectionTitle = ({ ref, children }: { ref?: Ref<Text>; children: string }) => (
  <Text ref={ref} role="heading" numberOfLines={2} style={styles.title}>
    {children}
  </Text>
);

const Arrow = () => <Icon name="right" size={moderateScale(13)} color={themeMap.$BlackL} />;

export const Headline = ({ titleRef, resource, onPress }: HeadingProps & { titleRef: Ref<Text> }) => (
  <View style={styles.headline}>
    <SectionTitle ref={titleRef}>{resource.Name}</SectionTitle>
    <PressView bounce={false} style={styles.row} onPress={onPress}>
      <Text numberOfLines={1} style={[styles.grey, styles.description]}>
        {descriptionLine(resource)}
      </Text>
      <Text style={styles.grey}>簡介</Text>
      <Arrow />
    </PressView>
  </View>
);

export const EpisodesHeading = ({ resource, onPress }: HeadingProps) => (
  <View style={[styles.row, styles.episodes]}>
    <SectionTitle>選集</SectionTitle>
    <PressView bounce={false} style={styles.row} onPress={onPress}>
      <Text style={styles.grey}>{episodeCount(resource)}集全</Text>
      <Arrow />
    </PressView>
  </View>
);

const styles = StyleSheet.create({
  title: { fontSize: moderateScale(16), fontWeight: '500', color: themeMap.$BlackS },
  headline: { paddingHorizontal: moderateScale(10), paddingTop: moderateScale(12) },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: moderateScale(5) },
  episodes: { justifyContent: 'space-between', paddingHorizontal: moderateScale(10) },
  grey: { fontSize: moderateScale(13), color: themeMap.$BlackL },
  description: { flex: 1, marginRight: moderateScale(12) },
});
