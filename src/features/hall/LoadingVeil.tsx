import { StyleSheet, View } from 'react-native';
import { DotIndicator } from '#/components';

/** Covers content while it is being replaced, and blocks touches. */
export const LoadingVeil = () => (
  <View style={[StyleSheet.absoluteFill, styles.veil]}>
    <DotIndicator />
  </View>
);

const styles = StyleSheet.create({
  veil: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255, 255, 255, 0.35)' },
});
