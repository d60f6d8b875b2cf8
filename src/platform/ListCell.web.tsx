import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

export const ListCell = ({ style, onLayout, children }: ViewProps) => (
  <View style={[styles.cell, style]} onLayout={onLayout}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Without this promise the browser paints all rows again whenever one comes or goes. The margin is for shadows.
  cell: { contain: 'content', overflowClipMargin: '24px' } as ViewStyle,
});
