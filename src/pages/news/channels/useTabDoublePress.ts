import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDoublePress } from '#/utils/hooks/useDoublePress';

/** Calls `onDoublePress` when the current screen's tab in the bottom bar is pressed twice. */
export function useTabDoublePress(onDoublePress: () => void) {
  const navigation = useNavigation<BottomTabNavigationProp<ParamListBase>>();
  const isDoublePress = useDoublePress();
  const press = useEffectEvent(() => isDoublePress() && onDoublePress());
  useEffect(() => navigation.addListener('tabPress', () => press()), [navigation]);
}
