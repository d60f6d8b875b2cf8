import { type StyleProp, Text, type TextStyle } from 'react-native';

export interface MiddleEllipsisTextProps {
  children?: string;
  style?: StyleProp<TextStyle>;
}

/** A name or address on one line; when too long it is shortened in the middle, so that its ending stays visible. */
export const MiddleEllipsisText = ({ children, style }: MiddleEllipsisTextProps) => (
  <Text numberOfLines={1} ellipsizeMode="middle" style={style}>
    {children}
  </Text>
);
