import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

const DOUBLE_PRESS_TIME = 500;

/** Calls `onDoublePress` when the current screen's tab in the bottom bar is pressed twice. */
export function useTabDoublePress(onDoublePress: () => void) {
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  // The first press may have opened the screen.
  const [firstDraw] = useState(Date.now);
  const lastPress = useRef(firstDraw);
  const press = useEffectEvent(() => {
    if (Date.now() - lastPress.current <= DOUBLE_PRESS_TIME) onDoublePress();
    lastPress.current = Date.now();
  });
  useEffect(() => navigation.addListener('tabPress', () => press()), [navigation]);
}
