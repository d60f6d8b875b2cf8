import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageView } from './PageView';

interface ContentProps extends Pick<ViewProps, 'children' | 'style' | 'onLayout'> {
  title?: string;
  /** For the whole page; `style` is the body's. */
  contentStyle?: StyleProp<ViewStyle>;
  onBack?: () => void;
  rightComponent?: ReactElement | (() => ReactElement);
}

/** A simple page whose body keeps clear of the phone's bottom edge, while the body's colour reaches it. */
export function Content({ title, contentStyle, onBack, rightComponent, style, ...body }: ContentProps) {
  const { bottom } = useSafeAreaInsets();
  const backgroundColor = StyleSheet.flatten(style)?.backgroundColor ?? '#fff';
  return (
    <PageView
      isWhite
      style={contentStyle}
      onBack={onBack}
      headerObj={{ centerComponent: { text: title }, rightComponent }}
    >
      <View {...body} style={[styles.body, style]} />
      <View style={{ height: bottom, backgroundColor }} />
    </PageView>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
