import { StyleSheet, View } from 'react-native';
import { DotIndicator } from '#/components';

/** Covers content that is being replaced, and takes its touches. */
export const LoadingVeil = () => (
  <View style={[StyleSheet.absoluteFill, styles.veil]}>
    <DotIndicator />
  </View>
);

const styles = StyleSheet.create({
  veil: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255, 255, 255, 0.35)' },
});
