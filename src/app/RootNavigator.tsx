import { NavigationContainer } from '@react-navigation/native';
import { type StackCardInterpolationProps, TransitionPresets } from '@react-navigation/stack';
import { useEffect } from 'react';
import { lazyScreen } from '#/components/page/lazyScreen';
import HomeTabScreen from '#/pages/home/HomeTabScreen';
import { navigationRef } from '#/utils/navigation';
import { InterceptStack } from './InterceptStack';
import { prefetchScreens } from './prefetchScreens';
import { routes } from './routes';
import { useBackExit } from './useBackExit';
import { useBatteryLevel } from './useBatteryLevel';
import { useChat } from './useChat';
import { useLiveTask } from './useLiveTask';
import { useLongAbsence } from './useLongAbsence';
import { useMessagePoll } from './useMessagePoll';
import { usePushMessages } from './usePushMessages';
import { useStartSync } from './useStartSync';

const slideFromRight = TransitionPresets.SlideFromRightIOS;

const screenOptions = {
  ...slideFromRight,
  headerShown: false,
  gestureEnabled: true,
  // Keeps a long page as high as the window, so that its list scrolls and not the browser's document.
  cardStyle: { flex: 1 },
  cardStyleInterpolator(props: StackCardInterpolationProps) {
    const style = slideFromRight.cardStyleInterpolator(props);
    return { ...style, cardStyle: [style.cardStyle, { opacity: 0.998 }] };
  },
};

// The app starts with its tabs, so they come with the first code.
const screens = Object.entries(routes).map(([name, route]) => (
  <InterceptStack.Screen
    key={name}
    name={name}
    component={name === 'home' ? HomeTabScreen : lazyScreen(route.screen)}
    options={{ title: route.title, gestureEnabled: route.gestureEnabled ?? true }}
  />
));

export function RootNavigator() {
  useEffect(prefetchScreens, []);
  useLiveTask();
  useStartSync();
  useBatteryLevel();
  usePushMessages();
  useChat();
  useMessagePoll();
  useLongAbsence();
  const handleStateChange = useBackExit();
  return (
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ enabled: false }}
      onStateChange={handleStateChange}
      onUnhandledAction={() => {}}
    >
      <InterceptStack.Navigator initialRouteName="home" screenOptions={screenOptions}>
        {screens}
      </InterceptStack.Navigator>
    </NavigationContainer>
  );
}
