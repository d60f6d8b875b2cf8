import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { LinearGradient, PressView } from '#/components';
import { moderateScale } from '#/theme';
import { overVideo } from './overVideo';

interface BottomBlockProps {
  userName: string;
  onAuthor: () => void;
  children: ReactNode;
}

export function BottomBlock({ userName, onAuthor, children }: BottomBlockProps) {
  return (
    <View pointerEvents="box-none" style={styles.block}>
      <LinearGradient
        pointerEvents="none"
        colors={['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.45)', 'rgba(0, 0, 0, 0.6)']}
        end={{ x: 0, y: 1 }}
        style={styles.shade}
      />
      {!!userName && (
        <PressView bounce={false} style={styles.author} onPress={onAuthor}>
          <Text numberOfLines={2} style={[overVideo.text, styles.name]}>
            @{userName}
          </Text>
        </PressView>
      )}
      {children}
    </View>
  );
}

export function Title({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) {
  if (!text) return null;
  return (
    <View pointerEvents="none" style={[styles.title, style]}>
      <Text numberOfLines={3} style={overVideo.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: moderateScale(60),
    gap: moderateScale(8),
    padding: moderateScale(15),
    paddingBottom: moderateScale(22),
  },
  // The gradient starts above the name, as its upper end is too light for white text.
  shade: { ...StyleSheet.absoluteFill, top: -moderateScale(40) },
  author: { alignSelf: 'flex-start', maxWidth: '80%' },
  name: { fontSize: moderateScale(16), lineHeight: moderateScale(21), fontWeight: '500' },
  title: { flexShrink: 1 },
});
