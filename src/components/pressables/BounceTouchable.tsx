import { type Ref, useImperativeHandle, useRef } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import { Touchable, type TouchableProps } from '#/platform/views/Touchable';
import { useDebounced } from './useDebounced';

export interface BounceTouchableHandle {
  /** The largest width that the view has had so far. */
  readonly width: number;
}

export interface BounceTouchableProps extends Omit<TouchableProps, 'feedback' | 'keepsFocus'> {
  bounce?: boolean;
  debounceTime?: number;
  disabled?: boolean;
  ref?: Ref<BounceTouchableHandle>;
}

export function BounceTouchable({
  bounce = true,
  debounceTime = 100,
  disabled = false,
  onPress,
  onPressOut,
  onLayout,
  ref,
  ...rest
}: BounceTouchableProps) {
  const widest = useRef(0);
  useImperativeHandle(ref, () => ({
    get width() {
      return widest.current;
    },
  }));
  const press = useDebounced((event) => requestAnimationFrame(() => onPress?.(event)), debounceTime);
  const release = useDebounced((event) => requestAnimationFrame(() => onPressOut?.(event)), debounceTime);
  const measure = (event: LayoutChangeEvent) => {
    widest.current = Math.max(widest.current, event.nativeEvent.layout.width);
    onLayout?.(event);
  };

  if (disabled) return <View accessibilityRole="button" aria-disabled {...rest} onLayout={measure} />;
  return (
    <Touchable
      accessibilityRole="button"
      feedback={bounce ? 'bounce' : 'dim'}
      keepsFocus
      {...rest}
      onLayout={measure}
      onPress={press}
      onPressOut={release}
    />
  );
}
