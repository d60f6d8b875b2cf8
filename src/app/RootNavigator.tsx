import { NavigationContainer } from '@react-navigation/native';
import { type StackCardInterpolationProps, TransitionPresets } from '@react-navigation/stack';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { Platform } from 'react-native';
import { PageView, ScreenTitle } from '#/components';
import { useStatusUntilUser } from '#/features/account';
import { navigationRef } from '#/navigation';
import { untilLaunchDecision } from '#/pages/news/adverts/launchDecision';
import { hideSplash } from '#/platform/lifecycle/splash';
import { useViewer } from '#/store/logins';
import { InterceptStack } from './InterceptStack';
import { LateBackground } from './LateBackground';
import { screens } from './screens';
import { useBackExit } from './useBackExit';

/** Delays a screen until the user's record has loaded; without it, members would look like ordinary users. */
function UserGate({ children }: { children: ReactNode }) {
  const status = useStatusUntilUser();
  // Once open, a screen keeps what the user has entered, even if a later answer lacks the record.
  const [isOpen, setIsOpen] = useState(!status);
  if (!status && !isOpen) setIsOpen(true);
  return isOpen ? children : <PageView statusObj={status} />;
}

const slideFromRight = TransitionPresets.SlideFromRightIOS;

/**
 * The opacity of a screen. At full opacity, Android may crash when a screen with a web view slides away. With less,
 * browsers would draw the whole screen anew for each scrolled frame.
 */
const CARD_OPACITY = Platform.OS === 'web' ? 1 : 0.998;

/**
 * The background of all screens. For a colour given as text, the navigator loads a colour library, which would slow down
 * the phones' start; browsers accept only text, and use the navigator's own colour.
 */
const CARD_COLOR = Platform.OS === 'web' ? undefined : { backgroundColor: 0xf2f2f2ff as unknown as string };

const screenOptions = {
  ...slideFromRight,
  headerShown: false,
  // Limits a screen to the window's height, so that its lists scroll, and not the browser's whole document.
  cardStyle: { flex: 1, ...CARD_COLOR },
  cardStyleInterpolator(props: StackCardInterpolationProps) {
    const style = slideFromRight.cardStyleInterpolator(props);
    return { ...style, cardStyle: [style.cardStyle, { opacity: CARD_OPACITY }] };
  },
};

/**
 * Unless linking is explicitly disabled, the navigator makes an address of each screen's params, which fails if a service
 * has cut a name in the middle of an emoji.
 */
const NO_LINKING = { enabled: false, prefixes: [] };

const cardOf = ({ name, screen, title, needsUser, gestureEnabled = true }: (typeof screens)[number]) => (
  <InterceptStack.Screen
    key={name}
    name={name}
    component={screen}
    options={{ gestureEnabled }}
    layout={({ children }: PropsWithChildren) => (
      <ScreenTitle value={title}>{needsUser ? <UserGate>{children}</UserGate> : children}</ScreenTitle>
    )}
  />
);
const publicCards = screens.filter(({ isPublic }) => isPublic).map(cardOf);
const privateCards = screens.filter(({ isPublic }) => !isPublic).map(cardOf);

export function RootNavigator() {
  const handleStateChange = useBackExit();
  const viewer = useViewer();
  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        linking={NO_LINKING}
        documentTitle={{ enabled: false }}
        onReady={() => void untilLaunchDecision().then(hideSplash)}
        onStateChange={handleStateChange}
        // Some public names have no screen, and opening one does nothing.
        onUnhandledAction={() => {}}
      >
        <InterceptStack.Navigator initialRouteName="home" screenOptions={screenOptions}>
          {publicCards}
          {/* A new key removes all private screens, so that none stays open after a logout. It must not be empty. */}
          <InterceptStack.Group navigationKey={viewer || undefined}>{privateCards}</InterceptStack.Group>
        </InterceptStack.Navigator>
      </NavigationContainer>
      <LateBackground />
    </>
  );
}
