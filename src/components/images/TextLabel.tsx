import type { ReactNode } from 'react';
import { Text, type TextProps, View } from 'react-native';
import { scaleStyle } from '#/utils/theme';

interface TextLabelProps extends TextProps {
  content?: string;
  /** A small picture before the first word. */
  label?: ReactNode;
}

export function TextLabel({ content = '', label, style, ...rest }: TextLabelProps) {
  return (
    <View>
      <Text {...rest} style={[styles.text, style]}>
        {label}
        {label ? ` ${content}` : content}
      </Text>
    </View>
  );
}

const styles = scaleStyle({ text: { fontSize: 28, lineHeight: 33.6 } });
