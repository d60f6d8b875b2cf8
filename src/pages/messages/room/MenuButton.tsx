import { Icon, PressView } from '#/components';
import { moderateScale } from '#/theme';

/** At the right of a room's header, where the second tap on "完成" of a new group would land. */
export const MenuButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressView accessibilityLabel={label} hitSlop={10} onPress={onPress}>
    <Icon name="more" size={moderateScale(24)} />
  </PressView>
);
