import { NavigationContainer } from '@react-navigation/native';
import { type StackCardInterpolationProps, TransitionPresets } from '@react-navigation/stack';
import { useEffect } from 'react';
import { lazyScreen } from '#/components';
import HomeTabScreen from './home/HomeTabScreen';
import type { Route } from '#/pages/route';
import { navigationRef } from '#/utils/navigation';
import { InterceptStack } from './InterceptStack';
import { prefetchScreens } from './prefetchScreens';
import { routes } from './routes';
import { upcomingScreen } from './upcomingScreen';
import { useAccount } from './useAccount';
import { useBackExit } from './useBackExit';
import { useBatteryLevel } from './useBatteryLevel';
import { useChat } from './useChat';
import { useLiveTask } from './useLiveTask';
import { useLongAbsence } from './useLongAbsence';
import { useMessagePoll } from './useMessagePoll';
import { usePushMessages } from './usePushMessages';
import { useTabMenus } from './useTabMenus';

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

function componentOf(name: string, { screen, title }: Route) {
  // The app starts with its tabs, so they come with the first code.
  if (name === 'home') return HomeTabScreen;
  return screen ? lazyScreen(screen) : upcomingScreen(title);
}

const screens = Object.entries(routes).map(([name, route]) => (
  <InterceptStack.Screen
    key={name}
    name={name}
    component={componentOf(name, route)}
    options={{ title: route.title, gestureEnabled: route.gestureEnabled ?? true }}
  />
));

export function RootNavigator() {
  useEffect(prefetchScreens, []);
  useLiveTask();
  useAccount();
  useTabMenus();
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
