import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface FittingTextProps {
  children: ReactNode;
  style?: StyleProp<TextStyle>;
}

/** A figure or an address on one line. It is never cut: a long one is written smaller. */
export const FittingText = ({ children, style }: FittingTextProps) => (
  <Text numberOfLines={1} adjustsFontSizeToFit style={style}>
    {children}
  </Text>
);
