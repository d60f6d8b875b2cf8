import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Header, Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scaleStyle, themeMap } from '#/theme';

interface CloudHeaderProps {
  title?: string;
  leftComponent?: () => ReactElement | null;
  rightComponent?: () => ReactElement | null;
  bgColor?: string;
  /** Greys the title and covers the header, so that its buttons cannot be pressed. */
  mask?: boolean;
}

export const CloudHeader = ({
  title = '',
  leftComponent,
  rightComponent,
  bgColor = themeMap.$PageBg,
  mask = false,
}: CloudHeaderProps) => (
  <View>
    <Header
      headerObj={{
        leftComponent: leftComponent ?? <HomePill isGrey={mask} />,
        centerComponent: { text: title, style: [styles.title, mask && styles.greyText] },
        rightComponent,
        backgroundColor: bgColor,
        containerStyle: styles.bar,
      }}
    />
    {mask && <View style={styles.cover} />}
  </View>
);

/** The button that leaves the cloud drive. */
function HomePill({ isGrey }: { isGrey: boolean }) {
  const navigation = useStackNavigation();
  return (
    <PressView style={[styles.pill, isGrey && styles.greyPill]} onPress={() => navigation.popToTop()}>
      <Icon name="left" size={12} color="#555" />
      <Text style={[styles.pillText, isGrey && styles.greyText]}>Kestro</Text>
    </PressView>
  );
}

const styles = scaleStyle({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 },
  bar: { borderBottomWidth: 0 },
  title: { fontSize: 36, fontWeight: '700', color: '#333' },
  greyText: { color: '#999' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingLeft: 8,
    paddingRight: 18,
    borderRadius: 21,
    backgroundColor: '#e6e6e6',
  },
  greyPill: { backgroundColor: '#efefef' },
  pillText: { fontSize: 22, color: '#333' },
});
