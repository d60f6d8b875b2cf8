import { useLayoutEffect, useRef } from 'react';
import { Text } from 'react-native';
import type { FittingTextProps } from './FittingText';

/** Browsers have no `adjustsFontSizeToFit`, so the text is measured after each rendering. */
export function FittingText({ children, style }: FittingTextProps) {
  const content = useRef<Text>(null);
  useLayoutEffect(() => {
    const text = content.current as unknown as HTMLElement;
    const line = text.parentElement!;
    function fit() {
      text.style.fontSize = '1em';
      // Exact widths, unlike `clientWidth`, and 1 % to spare: a text that is a fraction too wide would be cut off.
      const share = line.getBoundingClientRect().width / text.getBoundingClientRect().width;
      if (share < 1) text.style.fontSize = `${share * 0.99}em`;
    }
    fit();
    const observer = new ResizeObserver(fit);
    observer.observe(line);
    return () => observer.disconnect();
  });
  return (
    <Text numberOfLines={1} style={style}>
      <Text ref={content}>{children}</Text>
    </Text>
  );
}
