import { StyleSheet, Text, View } from 'react-native';
import { barText, Icon, LinearGradient, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { Transition } from '#/platform/views/Transition';
import type { MicroVideoTab } from '#/store/slices/microReducer';
import { moderateScale, themeMap } from '#/theme';

export const HEADER_HEIGHT = moderateScale(35, 1);

const linearGradientColors = ['rgba(0, 0, 0, 0.72)', 'rgba(0, 0, 0, 0.5)', 'rgba(0, 0, 0, 0)'] as const;

interface TabsHeaderProps {
  tabs: MicroVideoTab[];
  selectedIndex: number;
  isHidden: boolean;
  /** Whether the page below is white, which requires dark text. */
  isWhite: boolean;
  onSelect: (index: number) => void;
  onPublish: () => void;
}

export function TabsHeader({ tabs, selectedIndex, isHidden, isWhite, onSelect, onPublish }: TabsHeaderProps) {
  const navigation = useStackNavigation();
  const color = isWhite ? '#333' : '#fff';
  return (
    <Transition startsInPlace isThere={!isHidden} away={{ opacity: 0 }} duration={200} style={styles.header}>
      {!isWhite && (
        <LinearGradient pointerEvents="none" colors={linearGradientColors} end={{ x: 0, y: 1 }} style={styles.shade} />
      )}
      <PressView
        accessibilityLabel="搜索"
        style={styles.button}
        onPress={() => navigation.navigate('ShortVideoSearch')}
      >
        <Icon name="search" size={moderateScale(20)} color={color} />
      </PressView>
      <View role="tablist" style={styles.names}>
        {tabs.map(({ categoryKind, name }, index) => (
          <PressView
            key={categoryKind}
            accessibilityRole="tab"
            aria-selected={index === selectedIndex}
            debounceTime={0}
            style={styles.tab}
            onPress={() => onSelect(index)}
          >
            <Text
              {...barText}
              numberOfLines={1}
              style={[styles.name, !isWhite && styles.overVideo, { color }, index === selectedIndex && styles.selected]}
            >
              {name}
            </Text>
            {index === selectedIndex && <View style={styles.underline} />}
          </PressView>
        ))}
      </View>
      <PressView accessibilityLabel="發布" style={styles.button} onPress={onPublish}>
        <Icon name="plus" size={moderateScale(22)} color={color} />
      </PressView>
    </Transition>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, height: HEADER_HEIGHT, flexDirection: 'row' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: HEADER_HEIGHT * 2 },
  button: { width: HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  names: { flex: 1, flexDirection: 'row' },
  tab: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: moderateScale(14), fontWeight: '500' },
  overVideo: { textShadowColor: 'rgba(0, 0, 0, 0.5)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
  selected: { fontWeight: '700', color: themeMap.$Primary },
  underline: {
    position: 'absolute',
    bottom: 3,
    width: moderateScale(18),
    height: 2,
    borderRadius: 1,
    backgroundColor: themeMap.$Primary,
  },
});
