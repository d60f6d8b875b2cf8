import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface MiddleEllipsisTextProps {
  children?: string;
  style?: StyleProp<TextStyle>;
}

/** A name or address on one line. If it is too long, its middle is left out, so that its ending shows. */
export const MiddleEllipsisText = ({ children, style }: MiddleEllipsisTextProps) => (
  <Text numberOfLines={1} ellipsizeMode="middle" style={style}>
    {children}
  </Text>
);
