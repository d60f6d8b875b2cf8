import { NavigationContext, useIsFocused, useNavigation } from '@react-navigation/native';
import { type ComponentProps, isValidElement, type ReactElement, type ReactNode, useContext } from 'react';
import {
  StatusBar,
  type StatusBarProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { IconName } from '#/assets/icons';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { moderateScale, themeMap } from '#/theme';
import { i18n } from '#/utils/i18n';
import { Icon } from '../images/Icon';
import { PressView } from '../pressables/PressView';
import { barText } from './barText';
import { ScreenTitle } from './ScreenTitle';

interface SlotSettings {
  text?: string;
  style?: StyleProp<TextStyle>;
  icon?: IconName;
  color?: string;
  size?: number;
  onPress?: () => void;
  /** Name of the icon for screen readers. */
  accessibilityLabel?: string;
}

/** Content of one slot of the header: settings of a text or an icon, an element, or a function that renders one. */
type Slot = SlotSettings | ReactElement | (() => ReactElement | null) | null;

export interface HeaderSettings {
  leftComponent?: Slot;
  /** Settings without a `text` show the route's title; with an empty one, the title is still loading. */
  centerComponent?: Slot;
  rightComponent?: Slot;
  backgroundColor?: string;
  barStyle?: StatusBarProps['barStyle'];
  statusBarProps?: StatusBarProps;
  containerStyle?: StyleProp<ViewStyle>;
  centerContainerStyle?: StyleProp<ViewStyle>;
}

export interface HeaderProps extends BackButtonProps {
  headerObj?: HeaderSettings;
  /** Hides the header and keeps only the system's status bar. */
  headerHide?: boolean;
  /** Shows the back button. */
  isBack?: boolean;
}

interface BackButtonProps {
  /** Replaces the default action of the back button. */
  onBack?: () => void;
  tintColor?: string;
  arrowStyle?: ViewStyle & { tintColor?: string };
  leftStyle?: StyleProp<ViewStyle>;
}

export function Header({ headerObj = {}, headerHide = false, isBack = false, ...back }: HeaderProps) {
  const { top } = useSafeAreaInsets();
  const title = useContext(ScreenTitle) ?? i18n('mainTitle');
  const {
    leftComponent = isBack ? <BackButton {...back} /> : null,
    centerComponent = {},
    rightComponent = null,
    backgroundColor = '#ffffff',
    barStyle = 'dark-content',
    statusBarProps,
    containerStyle,
    centerContainerStyle,
  } = headerObj;
  const isTitleLoading = !!centerComponent && 'text' in centerComponent && centerComponent.text === '';
  const heading = { ref: useTitleFocus(isTitleLoading), accessibilityRole: 'header' } as const;

  const statusBar = <ScreenStatusBar barStyle={barStyle} {...statusBarProps} />;
  if (headerHide) return statusBar;
  return (
    <View style={[styles.bar, { height: top + moderateScale(44), paddingTop: top, backgroundColor }, containerStyle]}>
      {statusBar}
      <View style={styles.side}>{renderHeaderPart(leftComponent)}</View>
      <View style={[styles.center, centerContainerStyle]}>{renderHeaderPart(centerComponent, title, heading)}</View>
      <View style={[styles.side, styles.right]}>{renderHeaderPart(rightComponent)}</View>
    </View>
  );
}

/** The system applies the status bar that was rendered last, so tabs in the background must not render one. */
function ScreenStatusBar(props: StatusBarProps) {
  const bar = <StatusBar translucent backgroundColor="transparent" {...props} />;
  return useContext(NavigationContext) ? <WhileFocused>{bar}</WhileFocused> : bar;
}

/** A component of its own, since `useIsFocused` throws outside the navigator. */
const WhileFocused = ({ children }: { children: ReactNode }) => useIsFocused() && children;

function renderHeaderPart(slot: Slot, defaultText?: string, textProps?: ComponentProps<typeof Text>) {
  if (typeof slot === 'function') return slot();
  if (!slot || isValidElement(slot)) return slot;
  const { text = defaultText, style, icon, color = themeMap.$BlackS, size = 21, onPress, accessibilityLabel } = slot;
  let content = null;
  if (icon) content = <Icon name={icon} size={size} color={color} />;
  else if (text) {
    content = (
      <Text {...barText} {...textProps} numberOfLines={1} style={[styles.title, style]}>
        {text}
      </Text>
    );
  }
  if (!onPress) return content;
  // A change of text or icon mounts a new button, which ignores the second tap of a double tap.
  return (
    <PressView
      key={icon ?? text}
      bounce={false}
      accessibilityLabel={accessibilityLabel}
      style={styles.press}
      onPress={onPress}
    >
      {content}
    </PressView>
  );
}

function BackButton({ onBack, tintColor = '#333', arrowStyle, leftStyle }: BackButtonProps) {
  const navigation = useNavigation();
  if (!onBack && !navigation.canGoBack()) return null;
  return (
    <PressView
      isBack
      bounce={false}
      accessibilityLabel="返回"
      style={[styles.back, leftStyle]}
      onPress={() => {
        if (onBack) onBack();
        else navigation.goBack();
      }}
    >
      <View style={arrowStyle}>
        <Icon name="back" size={moderateScale(25)} color={arrowStyle?.tintColor ?? tintColor} />
      </View>
    </PressView>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: moderateScale(10),
    zIndex: 1,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ECECEC',
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  center: { flex: 2, alignItems: 'center', justifyContent: 'center' },
  right: { justifyContent: 'flex-end' },
  title: { fontSize: moderateScale(16), color: themeMap.$BlackS },
  // The touch area of a header's button is larger than its icon.
  press: {
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: moderateScale(10),
    marginHorizontal: -moderateScale(10),
  },
  back: { height: '100%', marginLeft: -moderateScale(4), paddingRight: moderateScale(60), justifyContent: 'center' },
});
