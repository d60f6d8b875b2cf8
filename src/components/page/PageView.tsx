import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { themeMap } from '#/theme';
import { Header, type HeaderProps } from './Header';
import { StatusView, type StatusViewProps } from './StatusView';

export interface PageViewProps extends HeaderProps {
  /** Replaces the route's title in the header, unless `headerObj` has a `centerComponent`. */
  title?: string;
  /** A loading, empty or error state to show instead of the content. */
  statusObj?: Omit<StatusViewProps, 'children'> | false;
  /** Lets the page fill the whole screen; its content then avoids the system's bottom bar. Defaults to `headerHide`. */
  reachesEdge?: boolean;
  isWhite?: boolean;
  isBlack?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The frame of a screen: the header bar and the content below it. */
export function PageView({
  title,
  headerObj,
  isBack = true,
  statusObj,
  reachesEdge,
  isWhite,
  isBlack,
  style,
  children,
  ...header
}: PageViewProps) {
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = (reachesEdge ?? header.headerHide) ? 0 : bottom;
  return (
    <View style={[styles.page, { paddingBottom }, isWhite && styles.white, isBlack && styles.black, style]}>
      <Header isBack={isBack} headerObj={{ centerComponent: { text: title }, ...headerObj }} {...header} />
      {statusObj ? <StatusView {...statusObj} /> : children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeMap.$PageBg },
  white: { backgroundColor: '#ffffff' },
  black: { backgroundColor: '#000000' },
});
