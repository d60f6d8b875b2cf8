import { useState } from 'react';
import { Animated } from 'react-native';
import { TabBarScrollable, type TabBarScrollableProps } from './TabBarScrollable';

interface TabBarProps extends Omit<TabBarScrollableProps, 'activeTab' | 'goToPage' | 'scrollValue'> {
  initIndex?: number;
  /** Called when the animation to the pressed tab has ended. */
  onChange?: (index: number) => void;
}

/** An uncontrolled tab bar. */
export function TabBar({ initIndex = 0, onChange, ...rest }: TabBarProps) {
  const [activeTab, setActiveTab] = useState(initIndex);
  const [scrollValue] = useState(() => new Animated.Value(initIndex));
  const goToPage = (index: number) => {
    setActiveTab(index);
    const slide = Animated.timing(scrollValue, { toValue: index, duration: 200, useNativeDriver: false });
    slide.start(() => onChange?.(index));
  };
  return <TabBarScrollable {...rest} activeTab={activeTab} goToPage={goToPage} scrollValue={scrollValue} />;
}
