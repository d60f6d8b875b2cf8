import type { ReactNode } from 'react';
import { Text, type TextProps, View } from 'react-native';
import { scaleStyle } from '#/theme';

interface TextLabelProps extends TextProps {
  content?: string;
  /** A small picture before the first word. */
  label?: ReactNode;
  /** Number of spaces between the label and the text. */
  spaceNum?: number;
}

export function TextLabel({ content = '', label, spaceNum = 1, style, ...rest }: TextLabelProps) {
  return (
    <View>
      <Text {...rest} style={[styles.text, style]}>
        {label}
        {label ? ' '.repeat(spaceNum) + content : content}
      </Text>
    </View>
  );
}

const styles = scaleStyle({ text: { fontSize: 28, lineHeight: 33.6 } });
