import { View } from 'react-native';
import { Icon } from '#/components';
import { offerOf } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { AnchorProductCard } from './AnchorProductCard';

interface PickerProductCardProps {
  item: ListedProduct;
  isPicked: boolean;
  onToggle: (id: number) => void;
}

export function PickerProductCard({ item, isPicked, onToggle }: PickerProductCardProps) {
  const mark = (
    <View style={[styles.mark, isPicked && styles.picked]}>
      {isPicked && <Icon name="check" size={scalePx(32)} color={themeMap.$White} />}
    </View>
  );
  return (
    <AnchorProductCard
      item={item}
      mark={mark}
      accessibilityRole="checkbox"
      aria-checked={isPicked}
      onPress={() => onToggle(offerOf(item).id)}
    />
  );
}

const styles = scaleStyle({
  mark: {
    position: 'absolute',
    left: 14,
    bottom: 14,
    width: 45,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: '$BlackXL',
    borderRadius: 23,
    backgroundColor: '$White',
  },
  picked: { width: 40, height: 40, borderColor: '$Primary', backgroundColor: '$Primary' },
});
