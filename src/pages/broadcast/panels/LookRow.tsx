import { useRef, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { Image, type ImageProps, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';

interface LookRowProps {
  looks: { name: string; icon: ImageProps['src'] }[];
  selectedIndex: number | undefined;
  onSelect: (index: number) => void;
}

const LOOK_WIDTH = 138;
const LOOKS_BEFORE_MIDDLE = 2;

/** A row of filters or effects as pictures; it opens scrolled to the selected one. */
export function LookRow({ looks, selectedIndex, onSelect }: LookRowProps) {
  const row = useRef<ScrollView>(null);
  const [startX] = useState(Math.max((selectedIndex ?? 0) - LOOKS_BEFORE_MIDDLE, 0) * scalePx(LOOK_WIDTH));
  return (
    <ScrollView
      ref={row}
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.looks}
      // Browsers ignore `contentOffset`.
      onContentSizeChange={() => row.current?.scrollTo({ x: startX, animated: false })}
    >
      {looks.map(({ name, icon }, index) => (
        <PressView
          key={name}
          accessibilityRole="radio"
          aria-checked={index === selectedIndex}
          style={styles.look}
          onPress={() => onSelect(index)}
        >
          <Image src={icon} style={styles.icon} />
          <Text style={[styles.name, index === selectedIndex && styles.chosen]}>{name}</Text>
        </PressView>
      ))}
    </ScrollView>
  );
}

const styles = scaleStyle({
  row: { flexGrow: 0 },
  looks: { paddingHorizontal: 28 },
  look: { width: LOOK_WIDTH, alignItems: 'center', gap: 14 },
  icon: { width: 112, height: 112, borderRadius: 56 },
  name: { fontSize: 26, color: '$BlackM' },
  chosen: { color: '$Primary' },
});
