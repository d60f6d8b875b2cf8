import { View } from 'react-native';
import { Icon } from '#/components';
import type { Sitem } from '#/net/contract/mall';
import { scalePx, scaleStyle, themeMap } from '#/utils/theme';
import { AnchorProductCard } from './AnchorProductCard';

interface PickerProductCardProps {
  item: Sitem;
  isPicked: boolean;
  onToggle: (id: number) => void;
}

export function PickerProductCard({ item, isPicked, onToggle }: PickerProductCardProps) {
  const mark = (
    <View style={styles.mark}>
      <Icon
        name={isPicked ? 'check-circle' : 'radio-button-unchecked'}
        size={scalePx(52)}
        color={isPicked ? themeMap.$Primary : themeMap.$BlackXL}
      />
    </View>
  );
  return (
    <AnchorProductCard
      item={item}
      mark={mark}
      accessibilityRole="checkbox"
      aria-checked={isPicked}
      onPress={() => onToggle(item.id)}
    />
  );
}

const styles = scaleStyle({
  mark: { position: 'absolute', left: 10, bottom: 10, borderRadius: 26, backgroundColor: '$White' },
});
