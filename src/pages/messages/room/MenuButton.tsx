import { Icon, PressView } from '#/components';
import { moderateScale } from '#/theme';

export const MenuButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressView accessibilityLabel={label} hitSlop={10} onPress={onPress}>
    <Icon name="more" size={moderateScale(24)} />
  </PressView>
);
