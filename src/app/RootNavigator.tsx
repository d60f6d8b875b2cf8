import { NavigationContainer } from '@react-navigation/native';
import { type StackCardInterpolationProps, TransitionPresets } from '@react-navigation/stack';
import type { PropsWithChildren } from 'react';
import { Platform } from 'react-native';
import { ScreenTitle } from '#/components';
import { hideSplash } from '#/platform/lifecycle/splash';
import { useAppSelector } from '#/store/store';
import { navigationRef } from '#/navigation';
import { InterceptStack } from './InterceptStack';
import { LateBackground } from './LateBackground';
import { publicRoutes } from './routes';
import { screens } from './screens';
import { useBackExit } from './useBackExit';

const slideFromRight = TransitionPresets.SlideFromRightIOS;

// Nobody sees the difference, but a browser would blend the whole screen anew for each frame of scrolling.
const CARD_OPACITY = Platform.OS === 'web' ? 1 : 0.998;

const screenOptions = {
  ...slideFromRight,
  headerShown: false,
  gestureEnabled: true,
  // Keeps a long page as high as the window, so that its list scrolls and not the browser's document.
  cardStyle: { flex: 1 },
  cardStyleInterpolator(props: StackCardInterpolationProps) {
    const style = slideFromRight.cardStyleInterpolator(props);
    return { ...style, cardStyle: [style.cardStyle, { opacity: CARD_OPACITY }] };
  },
};

const cardOf = ({ name, screen, title, gestureEnabled = true }: (typeof screens)[number]) => (
  <InterceptStack.Screen
    key={name}
    name={name}
    component={screen}
    options={{ title, gestureEnabled }}
    layout={({ children }: PropsWithChildren) => <ScreenTitle value={title}>{children}</ScreenTitle>}
  />
);
const publicCards = screens.filter(({ name }) => publicRoutes.has(name)).map(cardOf);
const privateCards = screens.filter(({ name }) => !publicRoutes.has(name)).map(cardOf);

export function RootNavigator() {
  const handleStateChange = useBackExit();
  const login = useAppSelector(({ authReducer: { tokenObj } }) => (tokenObj ? tokenObj.Token : undefined));
  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        documentTitle={{ enabled: false }}
        onReady={hideSplash}
        onStateChange={handleStateChange}
        onUnhandledAction={() => {}}
      >
        <InterceptStack.Navigator initialRouteName="home" screenOptions={screenOptions}>
          {publicCards}
          {/* Another key takes all of them off the stack, so none outlives the login that it was opened under. */}
          <InterceptStack.Group navigationKey={login}>{privateCards}</InterceptStack.Group>
        </InterceptStack.Navigator>
      </NavigationContainer>
      <LateBackground />
    </>
  );
}
