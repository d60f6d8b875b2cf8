import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { PinnedTile, type Shelf } from '#/features/liveRoom';
import { scalePx, scaleStyle, themeMap } from '#/theme';

interface PinnedStripProps {
  shelf: Shelf;
  isShown: boolean;
  onToggle: () => void;
}

export function PinnedStrip({ shelf: { pinnedIds, productOf, openSheet }, isShown, onToggle }: PinnedStripProps) {
  const hasPins = pinnedIds.length > 0;
  return (
    <View role="group" accessibilityLabel="講解中的商品" pointerEvents="box-none" style={styles.strip}>
      <View style={styles.column}>
        {isShown && pinnedIds.map((id) => <PinnedTile key={id} product={productOf(id)} onPress={openSheet} />)}
        {isShown && !hasPins && (
          <PressView accessibilityLabel="添加商品" style={styles.add} onPress={openSheet}>
            <Icon name="plus" size={scalePx(56)} color={themeMap.$White} />
          </PressView>
        )}
        <PressView hitSlop={8} style={styles.toggle} onPress={onToggle}>
          <Text style={styles.text}>{isShown ? '隱藏' : '顯示'}</Text>
        </PressView>
      </View>
      {isShown && hasPins && (
        <PressView accessibilityLabel="更換" style={styles.column} onPress={openSheet}>
          <Icon name="refresh" size={scalePx(32)} color={themeMap.$White} />
          <Text style={styles.text}>{'更\n換'}</Text>
        </PressView>
      )}
    </View>
  );
}

const styles = scaleStyle({
  strip: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  column: { gap: 10, padding: 10, borderRadius: 10, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  add: {
    width: 140,
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  toggle: { width: 140 },
  text: { textAlign: 'center', fontSize: 24, lineHeight: 34, color: '$White' },
});
