import { Icon, PressView } from '#/components';
import { moderateScale } from '#/theme';

/** The menu button of a chat. It is far enough right for a double tap on "完成" in the previous screen to miss it. */
export const MenuButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressView accessibilityLabel={label} hitSlop={10} onPress={onPress}>
    <Icon name="more" size={moderateScale(24)} />
  </PressView>
);
