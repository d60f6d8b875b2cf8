import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface FittingTextProps {
  children: ReactNode;
  style?: StyleProp<TextStyle>;
}

/** A number or address on one line that shrinks to fit instead of being cut off. */
export const FittingText = ({ children, style }: FittingTextProps) => (
  <Text numberOfLines={1} adjustsFontSizeToFit style={style}>
    {children}
  </Text>
);
