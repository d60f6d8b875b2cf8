import { useState } from 'react';
import { Animated } from 'react-native';
import { TabBarScrollable, type TabBarScrollableProps } from './TabBarScrollable';

interface TabBarProps extends Omit<TabBarScrollableProps, 'activeTab' | 'goToPage' | 'scrollValue'> {
  initIndex?: number;
  onChange?: (index: number) => void;
}

/** An uncontrolled tab bar. */
export function TabBar({ initIndex = 0, onChange, ...rest }: TabBarProps) {
  const [activeTab, setActiveTab] = useState(initIndex);
  const [position] = useState(() => new Animated.Value(initIndex));
  const goToPage = (index: number) => {
    setActiveTab(index);
    Animated.timing(position, { toValue: index, duration: 200, useNativeDriver: false }).start(() => onChange?.(index));
  };
  return <TabBarScrollable {...rest} activeTab={activeTab} goToPage={goToPage} scrollValue={position} />;
}
