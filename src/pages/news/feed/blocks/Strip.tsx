import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, Text, View } from 'react-native';
import { scaleStyle } from '#/theme';

interface StripFrameProps {
  title?: string;
  /** A link at the end of the title's row. */
  link?: ReactNode;
  children?: ReactNode;
}

export const SIDEWAYS = { horizontal: true, nestedScrollEnabled: true, showsHorizontalScrollIndicator: false };

/** The frame of a horizontally scrolling block in the feed. */
export const StripFrame = ({ title, link, children }: StripFrameProps) => (
  <View style={styles.block}>
    {title && (
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {link}
      </View>
    )}
    {children}
    <View style={styles.line} />
  </View>
);

/** A horizontally scrolling row of a few tiles in the feed. */
export const Strip = ({ title, link, contentContainerStyle, ...rest }: StripFrameProps & ScrollViewProps) => (
  <StripFrame title={title} link={link}>
    <ScrollView {...SIDEWAYS} contentContainerStyle={[styles.tiles, contentContainerStyle]} {...rest} />
  </StripFrame>
);

const styles = scaleStyle({
  block: { gap: 20, paddingTop: 20 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginHorizontal: 30 },
  title: { fontSize: 30, fontWeight: '600', color: '#222222' },
  tiles: { paddingHorizontal: 30 },
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: 30, backgroundColor: '#ECECEC' },
});
