import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { PageView } from './PageView';

interface ContentProps extends Pick<ViewProps, 'children' | 'style' | 'onLayout'> {
  title?: string | ReactElement;
  /** Style of the whole page; `style` is that of its body. */
  contentStyle?: StyleProp<ViewStyle>;
  onBack?: () => void;
  rightComponent?: ReactElement | (() => ReactElement);
}

/** A page with a header and a body; the body's background colour also fills the bottom safe area. */
export function Content({ title, contentStyle, onBack, rightComponent, style, ...body }: ContentProps) {
  const backgroundColor = StyleSheet.flatten(style)?.backgroundColor ?? '#fff';
  return (
    <PageView
      style={[{ backgroundColor }, contentStyle]}
      onBack={onBack}
      headerObj={{ centerComponent: typeof title === 'string' ? { text: title } : title, rightComponent }}
    >
      <View {...body} style={[styles.body, style]} />
    </PageView>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
