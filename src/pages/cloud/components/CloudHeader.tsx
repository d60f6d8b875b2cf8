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
  /** Disables the header's buttons. */
  mask?: boolean;
}

export const CloudHeader = ({
  title = '',
  leftComponent,
  rightComponent = () => null,
  bgColor = themeMap.$PageBg,
  mask = false,
}: CloudHeaderProps) => (
  <View>
    <Header
      headerObj={{
        leftComponent: leftComponent ?? (() => <HomePill isPale={mask} />),
        centerComponent: { text: title, style: [styles.title, mask && styles.masked] },
        rightComponent,
        backgroundColor: bgColor,
        containerStyle: styles.bar,
      }}
    />
    {mask && <View style={styles.cover} />}
  </View>
);

/** The button that leaves the cloud drive. */
function HomePill({ isPale }: { isPale: boolean }) {
  const navigation = useStackNavigation();
  return (
    <PressView style={[styles.pill, isPale && styles.palePill]} onPress={() => navigation.popToTop()}>
      <Icon name="left" size={12} color="#555" />
      <Text style={[styles.pillText, isPale && styles.masked]}>Kestro</Text>
    </PressView>
  );
}

const styles = scaleStyle({
  // The transparent cover that disables the header.
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 },
  bar: { borderBottomWidth: 0 },
  title: { fontSize: 36, fontWeight: '700', color: '#333' },
  masked: { color: '#999' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingLeft: 8,
    paddingRight: 18,
    borderRadius: 21,
    backgroundColor: '#e6e6e6',
  },
  palePill: { backgroundColor: '#efefef' },
  pillText: { fontSize: 22, color: '#333' },
});
