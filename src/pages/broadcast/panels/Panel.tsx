import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon, PressView, Sheet } from '#/components';
import type { PushProperties } from '#/platform/media/pusher';
import { scalePx, scaleStyle, themeMap } from '#/theme';

export interface PushPanelProps {
  isVisible: boolean;
  properties: PushProperties;
  onChange: (changed: Partial<PushProperties>) => void;
  onClose: () => void;
}

interface PanelProps extends Pick<PushPanelProps, 'isVisible' | 'onClose'> {
  label: string;
  title: ReactNode;
  children: ReactNode;
}

/** A sheet without a backdrop, so that the anchor can see the effect of a setting. */
export function Panel({ label, title, children, ...sheet }: PanelProps) {
  return (
    <Sheet {...sheet} accessibilityLabel={label} backdropOpacity={0}>
      <View style={styles.header}>
        {title}
        <PressView accessibilityLabel="關閉" hitSlop={12} style={styles.close} onPress={sheet.onClose}>
          <Icon name="close-circle" size={scalePx(44)} color={themeMap.$BlackL} />
        </PressView>
      </View>
      {children}
    </Sheet>
  );
}

const styles = scaleStyle({
  header: { height: 100, alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 30 },
});
